import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { type Context, Hono } from 'hono';
import { respondWithUrls } from '../answers';
import { experiments } from '../records/experiments';

const CONTENT_FOLDER = join(__dirname, '..', 'content');
const types: Record<string, string> = { svg: 'image/svg+xml', png: 'image/png', json: 'application/json' };

/** Responds with a file from the content folder. The routes accept no slashes, so a request can't leave the folder. */
async function file(c: Context, ...segments: string[]) {
  try {
    const content = await readFile(join(CONTENT_FOLDER, ...segments));
    const type = types[segments.at(-1)?.split('.').at(-1) ?? ''] ?? 'application/octet-stream';
    if (type === types.json) return respondWithUrls(c, content.toString());
    return c.body(new Uint8Array(content), 200, { 'Content-Type': type });
  } catch {
    return c.json({ error: 'There is no such file' }, 404);
  }
}

export const staticContent = () =>
  new Hono()
    .get('/assets/img/:name{[\\w.-]+}', (c) => file(c, 'img', c.req.param('name')))
    .get('/config/content/:name{[\\w.-]+\\.json}', (c) => file(c, c.req.param('name')))
    .get('/config/:name{[\\w.-]+\\.json}', (c) => {
      const experiment = experiments[c.req.param('name')];
      return experiment ? c.json(experiment) : file(c, c.req.param('name'));
    });

/** Icons of banks and wallets. The app requests one for each name, but here all banks and all wallets look the same. */
export const paymentIcons = () =>
  new Hono()
    .get('/banks/:name', (c) => file(c, 'img', 'bank.png'))
    .get('/wallets/:name', (c) => file(c, 'img', 'wallet.png'));
