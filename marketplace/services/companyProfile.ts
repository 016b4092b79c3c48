/*
 * Reads and changes the company profile of the signed-in employer. The profile is part of the
 * employer record, and each route gets it through profileOf and changes that same object, so later
 * requests see the result.
 */
import { type Context, Hono } from 'hono';
import { type SignedIn, requireSignIn } from '../answers';
import type { Marketplace } from '../marketplace';
import { type CompanyProfile, emptyProfile } from '../records/companyProfile';

export function companyProfileService(marketplace: Marketplace) {
  const profileOf = (c: Context<SignedIn>) => {
    const employer = c.get('employer');
    // Created on first use only. An existing profile is kept, with its changes.
    employer.profile ??= emptyProfile(employer);
    return employer.profile;
  };

  return new Hono<SignedIn>()
    .use(requireSignIn(marketplace))
    .get('/', (c) => c.json(profileOf(c)))
    .post('/', async (c) => {
      const changes = await c.req.json<Partial<CompanyProfile>>();
      // Fields in the request replace the old ones whole, lists included, and the others stay.
      Object.assign(profileOf(c), changes);
      // The name is held in the employer record too, so both have to change together. An empty
      // name doesn't reach the employer record.
      if (changes.company_name) c.get('employer').companyName = changes.company_name;
      return c.json(profileOf(c));
    })
    .post('/perk', async (c) => {
      const { perk } = await c.req.json<{ perk: string }>();
      // Holds one perk at a time: a new one replaces the last.
      profileOf(c).perks = [{ id: c.get('employer').userId, perk, job_titles: [] }];
      return c.json({});
    })
    .post('/media', async (c) => {
      const { action_type, media_id, media_url } = await c.req.json<{
        action_type: 'add' | 'delete';
        media_id: number;
        media_url: string;
      }>();
      const profile = profileOf(c);
      if (action_type === 'delete') {
        profile.media = profile.media.filter(({ id }) => id !== media_id);
        return c.json({});
      }
      // The counter is shared by all employers and never goes down here, so the id of a deleted
      // photo isn't used again.
      const id = ++marketplace.state.lastPhotoId;
      profile.media.push({ id, url: media_url });
      return c.json({ id });
    });
}
