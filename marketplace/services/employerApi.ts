import { Hono } from 'hono';
import { type SignedIn, signedIn } from '../answers';
import type { Marketplace } from '../marketplace';

/** The employer micro-service. */
export const employerApi = (marketplace: Marketplace) =>
  new Hono<SignedIn>().use(signedIn(marketplace)).post('/notification/v1/save-notification-registration', async (c) => {
    marketplace.state.pushTokens.set(c.get('employer').userId, await c.req.json());
    return c.json({});
  });
