/*
 * Stores comments for signed-in employers and lists those of one element, page by page. Both
 * routes work on the same list in the marketplace state, newest first.
 */
import { Hono } from 'hono';
import { type SignedIn, requireSignIn } from '../answers';
import type { Marketplace } from '../marketplace';
import type { TipComment } from '../records/tipComments';
import { pageOf } from './listPage';

/** The learning service, which stores comments on the hiring tips. */
export const helpService = (marketplace: Marketplace) =>
  new Hono<SignedIn>()
    .use(requireSignIn(marketplace))
    .post('/elements/action', async (c) => {
      const comment = await c.req.json<Omit<TipComment, 'created_at'>>();
      // `created_at` comes after the spread, so the server's time wins over one in the body.
      marketplace.state.comments.unshift({ ...comment, created_at: new Date().toISOString() });
      return c.json({}, 201);
    })
    .get('/elements/comment', (c) => {
      const { element_id, ...paging } = c.req.query();
      // Query values are text, hence `String`. Without an `element_id` nothing matches and the
      // page is empty.
      const all = marketplace.state.comments.filter((comment) => String(comment.element_id) === element_id);
      const { result, next } = pageOf(all, paging);
      return c.json({ result, next: next ?? '' });
    });
