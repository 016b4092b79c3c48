/*
 * Tells a signed-in employer how many boosts are left, and uses them up one at a time. Both routes
 * work on the same counter, so availability turns false once the last boost is spent.
 */
import { Hono } from 'hono';
import { type SignedIn, requireSignIn } from '../answers';
import type { Marketplace } from '../marketplace';

/** Boosts, which show a job post to more candidates. */
export const servicingService = (marketplace: Marketplace) =>
  new Hono<SignedIn>()
    .use(requireSignIn(marketplace))
    .get('/boost/availability', (c) => {
      const { boostsLeft } = c.get('employer');
      return c.json({ is_allowed: boostsLeft > 0, boosts_left: boostsLeft });
    })
    .post('/boost/:id', (c) => {
      const employer = c.get('employer');
      if (employer.boostsLeft < 1) return c.json({ error: 'No boost is left' });
      employer.boostsLeft -= 1;
      return c.json({});
    });
