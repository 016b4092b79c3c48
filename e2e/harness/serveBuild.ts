import { readdirSync, readFileSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';
import { gzipSync } from 'node:zlib';
import { MARKETPLACE_PLACEHOLDER } from '../../scripts/exportApp';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
};

/** Types of files that can contain the placeholder for the marketplace's URL. */
const withPlaceholder = new Set(['.html', '.js']);
/** Types of files that are sent with gzip. PNG and WebP images are compressed already. */
const compressed = new Set(['.html', '.js', '.json', '.svg', '.ttf', '.wasm']);

/** Paths that browsers may cache for good, because the file names contain a hash of the content. */
const immutable = /^\/(_expo\/static|assets)\//;

/**
 * Serves a built web app that uses the given marketplace, with compression and caching like a public web host. Paths
 * without a file are routes of the app, and get its page. All files are read at the start, so that a later build can't
 * change them.
 */
export async function serveBuild(folder: string, marketplaceUrl: string) {
  const files = new Map<string, Buffer>();
  for (const name of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
    const file = path.join(folder, name);
    if (!statSync(file).isFile()) continue;
    const content = readFileSync(file);
    const served = withPlaceholder.has(path.extname(name))
      ? Buffer.from(content.toString().replaceAll(MARKETPLACE_PLACEHOLDER, marketplaceUrl))
      : content;
    files.set(`/${name.split(path.sep).join('/')}`, served);
  }

  const gzipped = new Map<string, Buffer>();
  const gzip = (name: string) => {
    const content = gzipped.get(name) ?? gzipSync(files.get(name)!);
    gzipped.set(name, content);
    return content;
  };

  const server = createServer((request, response) => {
    const requested = decodeURIComponent(new URL(request.url ?? '/', 'http://localhost').pathname);
    const name = files.has(requested) ? requested : '/index.html';
    const type = path.extname(name);
    const isGzipped = compressed.has(type);
    response.writeHead(200, {
      'Content-Type': types[type] ?? 'application/octet-stream',
      'Cache-Control': immutable.test(name) ? 'public, max-age=31536000, immutable' : 'no-cache',
      ...(isGzipped && { 'Content-Encoding': 'gzip' }),
    });
    response.end(isGzipped ? gzip(name) : files.get(name));
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    close: () => {
      server.close();
      server.closeAllConnections();
    },
  };
}
