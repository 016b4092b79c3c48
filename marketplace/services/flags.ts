/*
 * Answers flag requests from a fixed table of flags, combined with the traits stored for an
 * identity. Posting traits changes the shared state first and then builds the same answer as a
 * read, so the caller sees the effect of its own traits at once.
 */
import { Hono } from 'hono';
import type { Marketplace } from '../marketplace';
import { flags } from '../records/flags';

interface Trait {
  trait_key: string;
  trait_value: unknown;
}

/** All flags for an identity. A boolean trait with the name of a flag overrides it. */
const flagsFor = (traits: Record<string, unknown>) =>
  Object.entries(flags).map(([name, { enabled, value }], index) => ({
    enabled: typeof traits[name] === 'boolean' ? traits[name] : enabled,
    feature_state_value: value ? JSON.stringify(value) : null,
    feature: { id: index + 1, name, type: 'STANDARD' },
  }));

/** The feature-flag service, with the endpoints that its client library calls. */
export function flagService(marketplace: Marketplace) {
  const answer = (identifier: string) => {
    // An unknown identifier isn't an error: it has no traits, so all its flags keep their
    // defaults.
    const traits = marketplace.state.traits.get(identifier) ?? {};
    return {
      identifier,
      flags: flagsFor(traits),
      traits: Object.entries(traits).map(([trait_key, trait_value]): Trait => ({ trait_key, trait_value })),
    };
  };

  return new Hono()
    .use(async (c, next) =>
      c.req.header('X-Environment-Key') ? next() : c.json({ detail: 'The environment key is missing' }, 401),
    )
    .get('/flags', (c) => c.json(flagsFor({})))
    .get('/identities', (c) => c.json(answer(c.req.query('identifier') ?? '')))
    .post('/identities', async (c) => {
      const { identifier = '', traits = [] } = await c.req.json<{ identifier?: string; traits?: Trait[] }>();
      // If a trait key occurs twice in the request, the later value wins.
      const changes = Object.fromEntries(traits.map(({ trait_key, trait_value }) => [trait_key, trait_value]));
      // Merges instead of replacing: stored traits that the request doesn't mention stay, and
      // those it does mention are overwritten. For a new identifier the first spread adds nothing.
      marketplace.state.traits.set(identifier, { ...marketplace.state.traits.get(identifier), ...changes });
      return c.json(answer(identifier));
    })
    .post('/analytics/flags', (c) => c.json({}));
}
