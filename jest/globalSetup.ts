import { existsSync } from 'node:fs';
import { createServer } from 'node:net';
import type { Config } from 'jest';

const isFree = (port: number) =>
  new Promise<boolean>((resolve) => {
    const server = createServer();
    server.once('error', () => resolve(false));
    server.listen(port, '127.0.0.1', () => server.close(() => resolve(true)));
  });

/** Below the range from which the system hands out ports by itself, so that one stays free once found. */
const candidate = () => 10_000 + Math.floor(Math.random() * 20_000);

/** Finds a port for the marketplace of each worker and reads the settings that every build has. */
export default async function globalSetup({ maxWorkers }: Config & { maxWorkers: number }) {
  const ports = new Set<number>();
  while (ports.size < maxWorkers) {
    const port = candidate();
    if (await isFree(port)) ports.add(port);
  }
  process.env.TEST_MARKETPLACE_PORTS = [...ports].join(',');
  if (existsSync('.env')) process.loadEnvFile('.env');
}
