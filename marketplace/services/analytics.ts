/*
 * Lists the job posts of the signed-in employer and computes their hiring statistics anew for each
 * request. The performance route picks one job post or all, collects the people who called about
 * them in the period and the contacts that belong to them, and counts both. `countBy` turns the
 * callers into the sorted pairs of name and value for each breakdown.
 */
import { Hono } from 'hono';
import { type SignedIn, requireSignIn } from '../answers';
import type { Marketplace } from '../marketplace';
import { activeDaysAgo, matchedOf, respondersOf, skillsOf } from '../records/audience';
import { DAY } from '../records/dates';
import type { JobPost } from '../records/jobPosts';
import { jobPostsOf } from '../records/reviews';
import type { Person } from '../records/people';

const ages = ['18 - 25', '26 - 35', '36 - 45', '46+'];
/**
 * The upper bounds are inclusive: 25 falls into '18 - 25' and 26 into '26 - 35'. The index is
 * always 0 to 3, so the empty string only satisfies the type.
 */
const ageGroup = ({ age }: Person) => ages[age <= 25 ? 0 : age <= 35 ? 1 : age <= 45 ? 2 : 3] ?? '';

/**
 * Only names that occur get an entry, so an empty list gives an empty result. The largest count
 * comes first, and equal counts keep the order in which their names first appeared: a, b, b, c
 * gives b 2, a 1, c 1.
 */
function countBy<T>(entries: T[], nameOf: (entry: T) => string) {
  const counts = new Map<string, number>();
  for (const entry of entries) counts.set(nameOf(entry), (counts.get(nameOf(entry)) ?? 0) + 1);
  return [...counts].map(([name, value]) => ({ name, value })).sort((one, other) => other.value - one.value);
}

/** Returns a function that checks whether a time (ms) is in a period, from its first to its last day in India. */
function periodCheck(start_date: string, end_date: string) {
  // Both days begin at midnight in India, 5.5 hours ahead of UTC. Adding a day to the end and
  // excluding that moment includes the whole last day, so equal dates cover 24 hours. A date that
  // can't be parsed gives NaN, and then no time is in the period.
  const from = Date.parse(`${start_date}T00:00+05:30`);
  const until = Date.parse(`${end_date}T00:00+05:30`) + DAY;
  return (time: number) => from <= time && time < until;
}

/** The hiring statistics of the employer micro-service. */
export const analyticsService = (marketplace: Marketplace) =>
  new Hono<SignedIn>()
    .use(requireSignIn(marketplace))
    .get('/dashboard/list', (c) => {
      // Any other value of `f`, or none, lists the job posts in all other states.
      const isActive = c.req.query('f') === 'active';
      const jobs = jobPostsOf(marketplace.state, c.get('employer')).filter(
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
      const { job_post_id, start_date, end_date } = await c.req.json<{
        job_post_id?: number;
        start_date: string;
        end_date: string;
      }>();
      const { state } = marketplace;
      // A missing id or 0 selects all job posts, and `Number` lets an id sent as text match. An id
      // that isn't among the employer's job posts leaves no jobs, so the counts are 0 and the
      // lists empty.
      const jobs = jobPostsOf(state, c.get('employer')).filter(({ id }) => !job_post_id || id === Number(job_post_id));
      const isInPeriod = periodCheck(start_date, end_date);
      // The time of a call is derived by counting back from now: 2 days ago means 48 hours before
      // this request. Someone who called about two jobs counts twice.
      const calls = jobs.flatMap((job) =>
        respondersOf(job)
          .filter((person) => isInPeriod(Date.now() - activeDaysAgo(job, person) * DAY))
          .map((person) => ({ job, person })),
      );
      const people = calls.map(({ person }) => person);
      const sum = (count: (job: JobPost) => number) => jobs.reduce((total, job) => total + count(job), 0);
      const contacts = state.contacts.filter(({ jobId }) => jobs.some(({ id }) => id === jobId));
      // A contact without a status counts as an empty string, which matches none of the statuses
      // asked for.
      const withStatus = (...statuses: string[]) =>
        contacts.filter(({ status = '' }) => statuses.includes(status)).length;
      // Views are derived, not recorded: three for each matched person, so two jobs with 4 and 6
      // matches give 30. Each skill of a caller counts separately, so the skill counts can add up
      // to more than the calls.
      return c.json({
        calls_count: people.length,
        views_count: sum((job) => 3 * matchedOf(job).length),
        unlock_count: contacts.filter(({ unlockedAt }) => unlockedAt && isInPeriod(unlockedAt)).length,
        interview_count: withStatus('called_for_interview', 'interviewed'),
        hired_count: withStatus('hired'),
        age_count: countBy(people, ageGroup),
        gender_count: countBy(people, ({ gender }) => gender),
        experience_count: countBy(people, ({ experience }) => (experience === 'fresher' ? 'Fresher' : 'Experienced')),
        location_count: countBy(people, ({ location }) => location),
        qualification_count: countBy(people, ({ qualification }) => qualification),
        skill_count: countBy(
          calls.flatMap(({ job, person }) => skillsOf(job, person)),
          (skill) => skill,
        ),
      });
    });
