/*
 * Appends events from callers that pass the API key check to the shared state, dropping the oldest
 * one whenever the list grows beyond 5000.
 */
import { Hono } from 'hono';
import { requireApiKey } from '../answers';
import type { Marketplace } from '../marketplace';

export const eventCollector = (marketplace: Marketplace) =>
  new Hono().post('/log_event', requireApiKey, async (c) => {
    const { events } = marketplace.state;
    events.push(await c.req.json());
    if (events.length > 5000) events.shift();
    return c.json({});
  });
