import { Hono } from 'hono';
import { type SignedIn, signedIn } from '../answers';
import type { Marketplace } from '../marketplace';
import { matchedOf, respondersOf, unlockedOf } from '../records/candidates';
import { findTitle } from '../records/jobCatalogue';
import { type JobPost, jobPostsOf } from '../records/jobPosts';
import type { Person } from '../records/people';

const ages = ['18 - 25', '26 - 35', '36 - 45', '46+'];
const ageGroup = ({ age }: Person) => ages[age <= 25 ? 0 : age <= 35 ? 1 : age <= 45 ? 2 : 3] ?? '';

function countBy(people: Person[], nameOf: (person: Person) => string) {
  const counts = new Map<string, number>();
  for (const person of people) counts.set(nameOf(person), (counts.get(nameOf(person)) ?? 0) + 1);
  return [...counts].map(([name, value]) => ({ name, value }));
}

/** The hiring analytics of the employer micro-service. */
export const analyticsService = (marketplace: Marketplace) =>
  new Hono<SignedIn>()
    .use(signedIn(marketplace))
    .get('/dashboard/list', (c) => {
      const isActive = c.req.query('f') === 'active';
      const jobs = jobPostsOf(marketplace.state.jobPosts, c.get('employer')).filter(
        ({ state }) => (state === 'active') === isActive,
      );
      return c.json({
        job_posts: {
          count: jobs.length,
          data: jobs.map(({ id, form }) => ({
            id,
            job_title: form.job_title,
            verification_status: { label: isActive ? 'Live' : 'Not Active' },
          })),
        },
      });
    })
    .post('/analytics/jobpost-performance', async (c) => {
      const { job_post_id } = await c.req.json<{ job_post_id?: number }>();
      const { state } = marketplace;
      const jobs = jobPostsOf(state.jobPosts, c.get('employer')).filter(
        ({ id }) => !job_post_id || id === Number(job_post_id),
      );
      const people = jobs.flatMap(respondersOf);
      const sum = (count: (job: JobPost) => number) => jobs.reduce((total, job) => total + count(job), 0);
      const withStatus = (status: string) =>
        state.contacts.filter((contact) => contact.status === status && jobs.some(({ id }) => id === contact.jobId))
          .length;
      return c.json({
        calls_count: people.length,
        views_count: sum((job) => 3 * matchedOf(job).length),
        unlock_count: sum((job) => unlockedOf(state, job).length),
        interview_count: withStatus('interviewed'),
        hired_count: withStatus('hired'),
        age_count: countBy(people, ageGroup),
        gender_count: countBy(people, ({ gender }) => gender),
        experience_count: countBy(people, ({ experience }) => (experience === 'fresher' ? 'Fresher' : 'Experienced')),
        location_count: countBy(people, ({ location }) => location),
        qualification_count: countBy(people, ({ qualification }) => qualification),
        skill_count: jobs
          .flatMap(({ form }) => findTitle(form.job_title)?.skills.slice(0, 1) ?? [])
          .slice(0, 5)
          .map((name, index) => ({ name, value: 5 - index })),
      });
    });
