import { randomUUID } from 'node:crypto';
import { type Context, Hono } from 'hono';
import { type SignedIn, signedIn } from '../answers';
import type { Marketplace } from '../marketplace';
import { type CompanyProfile, emptyProfile } from '../records/companyProfile';

/** The company profile of the payments API. */
export function companyProfileService(marketplace: Marketplace) {
  const profileOf = (c: Context<SignedIn>) => {
    const employer = c.get('employer');
    employer.profile ??= emptyProfile(employer);
    return employer.profile;
  };

  return new Hono<SignedIn>()
    .use(signedIn(marketplace))
    .get('/', (c) => c.json(profileOf(c)))
    .post('/', async (c) => {
      const changes = await c.req.json<Partial<CompanyProfile>>();
      Object.assign(profileOf(c), changes);
      if (changes.company_name) c.get('employer').companyName = changes.company_name;
      return c.json(profileOf(c));
    })
    .post('/perk', async (c) => {
      const { perk } = await c.req.json<{ perk: string }>();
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
      const id = Math.max(0, ...profile.media.map((medium) => medium.id)) + 1;
      profile.media.push({ id, url: media_url });
      return c.json({ id });
    });
}

/** Where pictures are uploaded to: first an address is asked for, then the bytes go there. */
export const uploadService = (marketplace: Marketplace) =>
  new Hono()
    .post('/generic_s3_presigned_url_generator_1', async (c) => {
      const { filename } = await c.req.json<{ filename: string }>();
      const name = `${randomUUID()}-${filename.replace(/[^\w.-]/g, '_')}`;
      marketplace.state.uploads.set(name, null);
      return c.json({ signedUrl: `${new URL(c.req.url).origin}/uploads/${name}?signature=${randomUUID()}` });
    })
    .put('/uploads/:name', async (c) => {
      const name = c.req.param('name');
      if (!marketplace.state.uploads.has(name)) return c.json({ error: 'This address is not valid' }, 403);
      marketplace.state.uploads.set(name, new Uint8Array(await c.req.arrayBuffer()));
      return c.body(null, 200);
    })
    .get('/uploads/:name', (c) => {
      const picture = marketplace.state.uploads.get(c.req.param('name'));
      return picture ? c.body(picture, 200, { 'Content-Type': 'image/jpeg' }) : c.notFound();
    });
