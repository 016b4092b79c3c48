import { existsSync } from 'node:fs';
import { freePort } from '../scripts/freePort';

/** Below the range from which the system hands out ports by itself, and rarely the same for two runs at once. */
const somewhere = () => 10_000 + Math.floor(Math.random() * 20_000);

/** Finds a port for the marketplace of each worker and reads the settings that every build has. */
export default async function globalSetup({ maxWorkers }: { maxWorkers: number }) {
  const ports = new Set<number>();
  while (ports.size < maxWorkers) ports.add(await freePort(somewhere()));
  process.env.TEST_MARKETPLACE_PORTS = [...ports].join(',');
  if (existsSync('.env')) process.loadEnvFile('.env');
}
