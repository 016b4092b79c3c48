import { readdirSync, readFileSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';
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

/**
 * Serves a built web app that talks to the given marketplace. A path without a file is one of the
 * app's own and gets its page. The files are read once: a later build doesn't disturb this one.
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

  const server = createServer((request, response) => {
    const wanted = decodeURIComponent(new URL(request.url ?? '/', 'http://localhost').pathname);
    const name = files.has(wanted) ? wanted : '/index.html';
    response.writeHead(200, { 'Content-Type': types[path.extname(name)] ?? 'application/octet-stream' });
    response.end(files.get(name));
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
