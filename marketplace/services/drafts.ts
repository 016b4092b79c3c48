/*
 * Keeps drafts for the signed-in employer, in one list in the marketplace state that is shared by
 * all employers. Routes reach an existing draft through find, which also compares the owner, so
 * somebody else's draft looks like a missing one.
 */
import { Hono } from 'hono';
import { type SignedIn, requireSignIn } from '../answers';
import type { Marketplace } from '../marketplace';
import type { Draft } from '../records/drafts';

export function draftService(marketplace: Marketplace) {
  // The id comes as text from a query, or as any JSON value from a body, so it is converted before
  // the comparison.
  const find = (userId: number, id: unknown) =>
    marketplace.state.drafts.find((draft) => draft.employerId === userId && draft.id === Number(id));

  return new Hono<SignedIn>()
    .use(requireSignIn(marketplace))
    .get('/get', (c) => {
      const draft = find(c.get('employer').userId, c.req.query('draft_id'));
      return draft ? c.json(draft.data) : c.json({ error: 'There is no such draft' }, 404);
    })
    .post('/new', async (c) => {
      const { prefill_data = {} } = await c.req.json<{ prefill_data?: Draft['data'] }>();
      // Taken from a counter and not from the length of the list, so deleting a draft doesn't free
      // its id for another.
      const id = ++marketplace.state.lastDraftId;
      // New drafts go to the front, which keeps the list newest first.
      marketplace.state.drafts.unshift({ id, employerId: c.get('employer').userId, data: prefill_data });
      return c.json({ draft_id: id });
    })
    .put('/save', async (c) => {
      const { draft_id, draft_data } = await c.req.json<{ draft_id: unknown; draft_data: Draft['data'] }>();
      const draft = find(c.get('employer').userId, draft_id);
      if (!draft) return c.json({ error: 'There is no such draft' }, 404);
      // Replaces the data as a whole: a field missing from the request is gone from the draft.
      draft.data = draft_data;
      return c.json({});
    })
    .put('/delete', async (c) => {
      const { draft_id } = await c.req.json<{ draft_id: unknown }>();
      const draft = find(c.get('employer').userId, draft_id);
      // If no draft was found, the filter removes nothing, so deleting the same draft twice still
      // succeeds.
      marketplace.state.drafts = marketplace.state.drafts.filter((known) => known !== draft);
      return c.json({});
    });
}
