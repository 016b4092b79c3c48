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

const withAddress = new Set(['.html', '.js']);
/** Pictures are compressed by themselves. */
const compressed = new Set(['.html', '.js', '.json', '.svg', '.ttf', '.wasm']);

/** The name of each holds the hash of its content. */
const lasting = /^\/(_expo\/static|assets)\//;

/**
 * Serves a built web app that talks to the given marketplace, compressed and to be kept by the browser as a host of
 * web apps does it. A path without a file is one of the app's own and gets its page. The files are read once: a later
 * build doesn't disturb this one.
 */
export async function serveBuild(folder: string, marketplaceUrl: string) {
  const files = new Map<string, Buffer>();
  for (const name of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
    const file = path.join(folder, name);
    if (!statSync(file).isFile()) continue;
    const content = readFileSync(file);
    const served = withAddress.has(path.extname(name))
      ? Buffer.from(content.toString().replaceAll(MARKETPLACE_PLACEHOLDER, marketplaceUrl))
      : content;
    files.set(`/${name.split(path.sep).join('/')}`, served);
  }

  const packed = new Map<string, Buffer>();
  const pack = (name: string) => {
    const content = packed.get(name) ?? gzipSync(files.get(name)!);
    packed.set(name, content);
    return content;
  };

  const server = createServer((request, response) => {
    const wanted = decodeURIComponent(new URL(request.url ?? '/', 'http://localhost').pathname);
    const name = files.has(wanted) ? wanted : '/index.html';
    const type = path.extname(name);
    const isPacked = compressed.has(type);
    response.writeHead(200, {
      'Content-Type': types[type] ?? 'application/octet-stream',
      'Cache-Control': lasting.test(name) ? 'public, max-age=31536000, immutable' : 'no-cache',
      ...(isPacked && { 'Content-Encoding': 'gzip' }),
    });
    response.end(isPacked ? pack(name) : files.get(name));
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
