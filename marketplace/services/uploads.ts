/*
 * Takes pictures in steps that share `state.uploads`: POST reserves a random name, PUT stores the
 * bytes under it, and GET returns them. PUT refuses a name that wasn't reserved.
 */
import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import type { Marketplace } from '../marketplace';

/** Picture uploads. The app first requests a URL, and then sends the picture there. */
export const uploadService = (marketplace: Marketplace) =>
  new Hono()
    .post('/generic_s3_presigned_url_generator_1', async (c) => {
      const { filename } = await c.req.json<{ filename: string }>();
      // Other characters become underscores, so the name stays a single path segment: `my
      // photo.png` ends in `my_photo.png`.
      const name = `${randomUUID()}-${filename.replace(/[^\w.-]/g, '_')}`;
      // Null marks a reserved name: PUT accepts it, but GET finds no picture yet.
      marketplace.state.uploads.set(name, null);
      return c.json({ signedUrl: `${new URL(c.req.url).origin}/uploads/${name}?signature=${randomUUID()}` });
    })
    .put('/uploads/:name', async (c) => {
      const name = c.req.param('name');
      if (!marketplace.state.uploads.has(name)) return c.json({ error: 'This upload URL is not valid' }, 403);
      marketplace.state.uploads.set(name, new Uint8Array(await c.req.arrayBuffer()));
      return c.body(null, 200);
    })
    .get('/uploads/:name', (c) => {
      const picture = marketplace.state.uploads.get(c.req.param('name'));
      return picture ? c.body(picture, 200, { 'Content-Type': 'image/jpeg' }) : c.notFound();
    });
