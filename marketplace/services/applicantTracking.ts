/*
 * Serves the applicant list of an employer, its dashboard counts and the interview times. No list
 * row is stored: each request builds the rows again from the employer's job posts and their
 * responders, joined with the contact statuses and interview times in the marketplace state. The
 * key for that join is one number made of the job post id and the person id. The routes that
 * change something take this number apart and find the candidate again before they write, so the
 * next list shows the change.
 */
import { Hono } from 'hono';
import { type SignedIn, requireSignIn } from '../answers';
import type { Marketplace } from '../marketplace';
import { respondersOf } from '../records/audience';
import { contactOf } from '../records/candidates';
import { isoDay } from '../records/dates';
import type { Employer } from '../records/employers';
import type { JobPost } from '../records/jobPosts';
import { findJobPost, jobPostsOf } from '../records/reviews';
import type { Person } from '../records/people';
import { pageOf } from './listPage';

/** Applicant statuses by their codes: the name in this service, and the status in the candidate records. */
const statuses: Record<string, [name: string, status: string]> = {
  7: ['UNLOCKED', 'unlocked'],
  1: ['TALKED', 'talked'],
  6: ['CALLED FOR INTERVIEW', 'called_for_interview'],
  3: ['INTERVIEWED', 'interviewed'],
  5: ['HIRED', 'hired'],
  4: ['REJECTED', 'rejected'],
  2: ['HAVE NOT TALKED', 'have_not_talked'],
};

/** The `ecs_id` of a candidate at a job post. `partsOf` takes it apart again. */
const ecsIdOf = (job: JobPost, person: Person) => job.id * 100_000 + person.id;
/**
 * Holds for person ids below 100,000. Job post 12 and person 345 give 1,200,345, from which the
 * division gives 12 and the remainder 345. A value that isn't a number gives NaN for both parts.
 */
const partsOf = (ecsId: unknown) => ({ jobId: Math.floor(Number(ecsId) / 100_000), personId: Number(ecsId) % 100_000 });

/** The applicant-tracking service: everybody who responded to a job post, with their statuses and interviews. */
export function trackingService(marketplace: Marketplace) {
  const jobsOf = (employer: Employer) => jobPostsOf(marketplace.state, employer);
  // Only reads: a responder without a contact record counts as talked, and no record is added for
  // it here.
  const statusOf = (job: JobPost, person: Person) =>
    marketplace.state.contacts.find(({ jobId, personId }) => jobId === job.id && personId === person.id)?.status ??
    'talked';

  // Gives one row for each pair of job post and responder, so a person who responded to two posts
  // appears twice, with different ids. The code stays outside the entry because it is only needed
  // for filtering and isn't sent.
  const entriesOf = (employer: Employer) =>
    jobsOf(employer).flatMap((job) =>
      respondersOf(job).map((person) => {
        const status = statusOf(job, person);
        // Looks the code up backwards, from the recorded status: 'hired' gives code 5 and HIRED.
        // The candidate service records statuses as the app sends them, so one that isn't in the
        // table is possible, and is listed as TALKED.
        const [code, [name]] = Object.entries(statuses).find(([, [, known]]) => known === status) ?? ['1', ['TALKED']];
        const ecs_id = ecsIdOf(job, person);
        // Both other ids add a last digit to ecs_id: 1,200,345 becomes 12,003,451 and 12,003,452.
        // They can't collide with each other, and stay the same from request to request.
        return {
          code,
          entry: {
            id: ecs_id * 10 + 1,
            ecs_id,
            ecsh_id: ecs_id * 10 + 2,
            employer: employer.userId,
            candidate: person.id,
            job_id: job.id,
            job_title: job.form.job_title,
            candidate_name: person.name,
            mobile_no: person.phone,
            current_status: name,
            interview_timing: marketplace.state.interviews.get(ecs_id) ?? null,
          },
        };
      }),
    );

  // Undefined unless the employer's job post is found and the person is among its responders. The
  // order matters: contactOf is reached only for a pair that passed both checks.
  const contactWith = (employer: Employer, ecsId: unknown) => {
    const { jobId, personId } = partsOf(ecsId);
    const job = findJobPost(marketplace.state, employer, jobId);
    return job && respondersOf(job).some(({ id }) => id === personId)
      ? contactOf(marketplace.state, job, personId)
      : undefined;
  };

  return new Hono<SignedIn>()
    .use(requireSignIn(marketplace))
    .get('/ecs', (c) => {
      const { jobs = '', status = '', interview_date_range = '', ...paging } = c.req.query();
      // An empty list lets everything through. Values are compared as text, since the parts of a
      // query are strings and job ids are numbers.
      const matches = (list: string, value: unknown) => !list || list.split(',').includes(String(value));
      // A single day serves as both ends of the range, and without a parameter there is no filter
      // by day.
      const [from, to = from] = interview_date_range.split(',');
      const found = entriesOf(c.get('employer'))
        .filter(({ code, entry }) => matches(jobs, entry.job_id) && matches(status, code))
        .filter(({ entry }) => {
          // Both ends of the range are included, and days are compared as text. Once a range is
          // given, entries without an interview drop out.
          const day = entry.interview_timing && isoDay(new Date(entry.interview_timing));
          return !from || (day && day >= from && day <= (to ?? from));
        });
      // The count covers all matches, not just the page that is returned.
      return c.json({ count: found.length, results: pageOf(found, paging).result.map(({ entry }) => entry) });
    })
    .get('/dashboard', (c) => {
      const jobs = jobsOf(c.get('employer'));
      const entries = entriesOf(c.get('employer'));
      // The names passed in have to be spelled as in the statuses table, or the count stays 0.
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
      const { current_status, ecs_id } = await c.req.json<{ current_status: string; ecs_id: number }>();
      const contact = contactWith(c.get('employer'), ecs_id);
      // The request holds a code here, although the list returns a name in the field of the same
      // name: '5' is recorded as 'hired'.
      const status = statuses[current_status]?.[1];
      if (!contact || !status) return c.json({ error: 'There is no such candidate or status' }, 404);
      contact.status = status;
      return c.json({});
    })
    .post('/ecsf', (c) => c.json({}))
    .post('/eci', async (c) => {
      const { ecs_id, interview_timing } = await c.req.json<{ ecs_id: number; interview_timing: string }>();
      if (!contactWith(c.get('employer'), ecs_id)) return c.json({ error: 'There is no such candidate' }, 404);
      // The key must be the same number that entriesOf computes, or the list won't find the time.
      // A later request for the same candidate replaces the earlier time.
      marketplace.state.interviews.set(ecs_id, interview_timing);
      return c.json({}, 201);
    });
}
