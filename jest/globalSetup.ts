import { freePort } from '../scripts/freePort';
import { makeLeafletText } from '../scripts/leafletText';
import { makePublishedIcons } from '../scripts/publishedIcons';
import { testEnvironment } from '../scripts/testEnvironment';

/** Below the range from which the system hands out ports by itself, and rarely the same for two runs at once. */
const somewhere = () => 10_000 + Math.floor(Math.random() * 20_000);

/** Makes what every build makes, finds a port for the marketplace of each worker and sets the settings of tests. */
export default async function globalSetup({ maxWorkers }: { maxWorkers: number }) {
  makePublishedIcons();
  makeLeafletText();
  const ports = new Set<number>();
  while (ports.size < maxWorkers) ports.add(await freePort(somewhere()));
  process.env = { ...testEnvironment(), TEST_MARKETPLACE_PORTS: [...ports].join(',') };
}
