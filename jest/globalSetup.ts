import { freePort } from '../scripts/freePort';
import { makeLeafletText } from '../scripts/leafletText';
import { makePublishedIcons } from '../scripts/publishedIcons';
import { testEnvironment } from '../scripts/testEnvironment';

/** A random port, so that simultaneous runs rarely use the same one. It is below the range that the system assigns. */
const randomPort = () => 10_000 + Math.floor(Math.random() * 20_000);

/** Generates the files that a build needs, finds a port for each worker's marketplace, and sets the tests' settings. */
export default async function globalSetup({ maxWorkers }: { maxWorkers: number }) {
  makePublishedIcons();
  makeLeafletText();
  const ports = new Set<number>();
  while (ports.size < maxWorkers) ports.add(await freePort(randomPort()));
  process.env = { ...testEnvironment(), TEST_MARKETPLACE_PORTS: [...ports].join(',') };
}
