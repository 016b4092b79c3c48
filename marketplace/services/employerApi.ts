import { Hono } from 'hono';
import { type SignedIn, signedIn } from '../answers';
import type { Marketplace } from '../marketplace';
import { jobPostsOf, rejections } from '../records/jobPosts';

/** The employer micro-service. */
export const employerApi = (marketplace: Marketplace) =>
  new Hono<SignedIn>()
    .use(signedIn(marketplace))
    .post('/notification/v1/save-notification-registration', async (c) => {
      marketplace.state.pushTokens.set(c.get('employer').userId, await c.req.json());
      return c.json({});
    })
    // Nothing newer than the running app.
    .get('/app/v1/jobposts/update/dialog/:build', (c) => c.json({}))
    .get('/app/v1/jobposts/crud/state/:id', (c) => {
      const id = Number(c.req.param('id'));
      const job = jobPostsOf(marketplace.state.jobPosts, c.get('employer')).find((known) => known.id === id);
      if (!job) return c.json({ error: 'There is no such job post' }, 404);
      return c.json({
        id,
        job_post_state: job.state.replaceAll('_', ' '),
        rejection_reason: job.rejection,
        rejection_reason_text: rejections[job.rejection] ?? '',
      });
    })
    .post('/app/v1/jobposts/posting/configuration/confirm-details/:id', async (c) => {
      const { data } = await c.req.json<{ data: unknown }>();
      return c.json(data as object);
    });
