import { createServer } from 'node:net';

const isFree = (port: number, host?: string) =>
  new Promise<boolean>((resolve) => {
    const server = createServer();
    server.once('error', () => resolve(false));
    server.listen({ port, host }, () => server.close(() => resolve(true)));
  });

/** The wanted port, or the next one that nothing listens on. */
export async function freePort(wanted: number): Promise<number> {
  for (let port = wanted; port < wanted + 1000; port++) {
    // A server may listen on 127.0.0.1 alone or on all addresses, so the port has to be free for both.
    if ((await isFree(port, '127.0.0.1')) && (await isFree(port))) return port;
  }
  throw new Error(`No port is free between ${wanted} and ${wanted + 1000}`);
}
