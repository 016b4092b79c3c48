import { Hono } from 'hono';
import { type SignedIn, signedIn } from '../answers';
import type { Marketplace } from '../marketplace';
import { contactOf, respondersOf } from '../records/candidates';
import type { Employer } from '../records/employers';
import { findJobPost, type JobPost, jobPostsOf } from '../records/jobPosts';
import type { Person } from '../records/people';
import { pageOf } from './listPage';

/** By their codes. */
const statuses: Record<string, [name: string, status: string]> = {
  7: ['UNLOCKED', 'unlocked'],
  1: ['TALKED', 'talked'],
  6: ['CALLED FOR INTERVIEW', 'called_for_interview'],
  3: ['INTERVIEWED', 'interviewed'],
  5: ['HIRED', 'hired'],
  4: ['REJECTED', 'rejected'],
  2: ['HAVE NOT TALKED', 'have_not_talked'],
};

/** The applicant-tracking service: everybody who answered a job post, with where they stand. */
export function trackingService(marketplace: Marketplace) {
  const jobsOf = (employer: Employer) => jobPostsOf(marketplace.state.jobPosts, employer);
  const statusOf = (job: JobPost, person: Person) =>
    marketplace.state.contacts.find(({ jobId, personId }) => jobId === job.id && personId === person.id)?.status ??
    'talked';

  const entriesOf = (employer: Employer) =>
    jobsOf(employer).flatMap((job) =>
      respondersOf(job).map((person) => {
        const status = statusOf(job, person);
        const [code, [name]] = Object.entries(statuses).find(([, [, known]]) => known === status) ?? ['1', ['TALKED']];
        const id = `${job.id}-${person.id}`;
        return {
          code,
          entry: {
            id,
            ecs_id: id,
            ecsh_id: id,
            employer: employer.userId,
            candidate: person.id,
            job_id: job.id,
            job_title: job.form.job_title,
            candidate_name: person.name,
            mobile_no: person.phone,
            current_status: name,
            interview_timing: marketplace.state.interviews.get(id) ?? null,
          },
        };
      }),
    );

  return new Hono<SignedIn>()
    .use(signedIn(marketplace))
    .get('/ecs', (c) => {
      const { jobs = '', status = '', interview_date_range = '', ...paging } = c.req.query();
      const chosen = (list: string, value: unknown) => !list || list.split(',').includes(String(value));
      const [from, to = from] = interview_date_range.split(',');
      const found = entriesOf(c.get('employer'))
        .filter(({ code, entry }) => chosen(jobs, entry.job_id) && chosen(status, code))
        .filter(({ entry }) => {
          const day = entry.interview_timing?.slice(0, 10);
          return !from || (day !== undefined && day >= from && day <= (to ?? from));
        });
      return c.json({ count: found.length, results: pageOf(found, paging).result.map(({ entry }) => entry) });
    })
    .get('/dashboard', (c) => {
      const jobs = jobsOf(c.get('employer'));
      const entries = entriesOf(c.get('employer'));
      const count = (name: string) => entries.filter(({ entry }) => entry.current_status === name).length;
      return c.json({
        jobpost_count: jobs.length,
        candidates_count: entries.length,
        interviewed_count: count('INTERVIEWED'),
        hired_count: count('HIRED'),
      });
    })
    .get('/job', (c) =>
      c.json({ results: jobsOf(c.get('employer')).map(({ id, form }) => ({ id, job_title: form.job_title })) }),
    )
    .post('/ecs/update_ecs', async (c) => {
      const { current_status, ecs_id } = await c.req.json<{ current_status: string; ecs_id: string }>();
      const [jobId, personId] = ecs_id.split('-').map(Number);
      const job = findJobPost(marketplace.state.jobPosts, c.get('employer'), jobId);
      if (!job || !personId) return c.json({ error: 'There is no such candidate' }, 404);
      contactOf(marketplace.state, job, personId).status = statuses[current_status]?.[1];
      return c.json({});
    })
    .post('/ecsf', (c) => c.json({}))
    .post('/eci', async (c) => {
      const { ecs_id, interview_timing } = await c.req.json<{ ecs_id: string; interview_timing: string }>();
      marketplace.state.interviews.set(ecs_id, interview_timing);
      return c.json({});
    });
}
