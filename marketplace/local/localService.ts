/*
 * Maps requests to the marketplace's state, phone and simulated failures. The handlers keep
 * nothing themselves, so a change made by one request is visible to the app and to later requests.
 */
import { Hono } from 'hono';
import type { Marketplace } from '../marketplace';
import { settleOrder } from '../records/orders';
import { answerTo } from '../records/supportDesk';
import type { Failure } from './failures';
import type { PhoneMessage } from './phone';
import { startPage } from './startPage';

/** Controls of the local marketplace, for people and tests. Simulated failures don't affect these paths. */
export const localService = (marketplace: Marketplace) =>
  new Hono()
    .get('/', (c) => c.html(startPage(new URL(c.req.url).origin, marketplace.state.employers)))
    .get('/local/sms', (c) => c.json(marketplace.state.messages.toReversed()))
    .get('/local/phone', (c) => marketplace.phone.listen(c))
    .post('/local/phone', async (c) => c.json({ listeners: marketplace.phone.send(await c.req.json<PhoneMessage>()) }))
    .post('/local/orders/:id', async (c) => {
      const { status } = await c.req.json<{ status: 'success' | 'failure' }>();
      const order = settleOrder(marketplace.state, c.req.param('id'), status);
      // An id without an order gives a 404 response.
      return order ? c.json(order) : c.notFound();
    })
    .get('/local/support/:user', (c) => c.json(marketplace.state.conversations.get(c.req.param('user')) ?? []))
    .post('/local/support/:user', async (c) => {
      const { text } = await c.req.json<{ text: string }>();
      const { conversations } = marketplace.state;
      const before = conversations.get(c.req.param('user')) ?? [];
      // Builds a new list, with the employer's text before the answer to it. The first message
      // starts from an empty list.
      const conversation = [...before, { from: 'employer' as const, text }, answerTo(text)];
      conversations.set(c.req.param('user'), conversation);
      return c.json(conversation);
    })
    .post('/local/fail', async (c) => {
      // Without a path, "*" matches every request. The body must also say how to fail, since the
      // default status of `fail` applies only when no failure is passed.
      const { path = '*', ...failure } = await c.req.json<Failure & { path?: string }>();
      marketplace.failures.fail(path, failure);
      return c.body(null, 204);
    })
    .delete('/local/fail', (c) => {
      // Without a `path` in the query, this is undefined, which ends all failures.
      marketplace.failures.recover(c.req.query('path'));
      return c.body(null, 204);
    });
