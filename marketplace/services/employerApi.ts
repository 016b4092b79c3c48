/*
 * Builds a router in which the sign-in check runs before each route, so handlers can take the
 * employer from the request context. Lookups of job posts start from that employer and the shared
 * marketplace state, and counts are worked out anew at each request. Two routes write to the
 * state: the push registration and the employer's feedback.
 */
import { Hono } from 'hono';
import { noJobPost, type SignedIn, requireSignIn } from '../answers';
import type { Marketplace } from '../marketplace';
import { respondersOf } from '../records/audience';
import { unlockedOf } from '../records/candidates';
import { matchedCountOf } from '../records/candidateSearch';
import { rejections } from '../records/jobPosts';
import { findJobPost, jobPostsOf } from '../records/reviews';

/** The employer micro-service, except for its hiring statistics, which are in `analytics.ts`. */
export const employerApi = (marketplace: Marketplace) =>
  new Hono<SignedIn>()
    .use(requireSignIn(marketplace))
    .post('/notification/v1/save-notification-registration', async (c) => {
      // The map is keyed by user id, so a new registration replaces the employer's earlier one.
      marketplace.state.pushTokens.set(c.get('employer').userId, await c.req.json());
      return c.json({});
    })
    // An empty answer means that there is no newer version of the app.
    .get('/app/v1/jobposts/update/dialog/:build', (c) => c.json({}))
    .get('/app/v1/jobposts/crud/state/:id', (c) => {
      const job = findJobPost(marketplace.state, c.get('employer'), c.req.param('id'));
      if (!job) return noJobPost(c);
      // `replaceAll` turns `not_active` into `not active` and also covers states with several
      // underscores. A rejection without an entry in `rejections` gets an empty text.
      return c.json({
        id: job.id,
        job_post_state: job.state.replaceAll('_', ' '),
        rejection_reason: job.rejection,
        rejection_reason_text: rejections[job.rejection] ?? '',
      });
    })
    .post('/app/v1/jobposts/posting/configuration/confirm-details/:id', async (c) => {
      const { data } = await c.req.json<{ data: object }>();
      return c.json(data);
    })
    .post('/app/v1/jobposts/view-candidates-count/list', async (c) => {
      const { jp_ids } = await c.req.json<{ jp_ids: string[] }>();
      // Ids are compared as text because the request sends strings. Unknown ids are left out, and
      // the answer follows the order of the employer's posts, not of the request.
      const jobs = jobPostsOf(marketplace.state, c.get('employer')).filter(({ id }) => jp_ids.includes(String(id)));
      return c.json(
        jobs.map((job) => ({
          jobpost_id: job.id,
          matched_count: matchedCountOf(marketplace.state, c.get('employer'), job),
          responses_count: respondersOf(job).length,
          unlock_count: unlockedOf(marketplace.state, job).length,
        })),
      );
    })
    .post('/jobpost/action/employer_feedback/:id', async (c) => {
      marketplace.state.feedback.push(await c.req.json());
      // The id is the list's length after the push, so the first entry gets 1. `feedback.ts` adds
      // to the same list, so the numbers are shared.
      return c.json({ feedback_id: marketplace.state.feedback.length });
    });
