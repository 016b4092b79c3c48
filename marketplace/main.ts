/*
 * Command-line entry that loads the settings, starts the marketplace server and prints its address
 * with the numbers for signing in.
 */
import { parseArgs } from 'node:util';
import { loadSettings } from './loadSettings';
import { employerLines, TEST_PASSWORD } from './records/employers';
import { startMarketplace } from './server';

/** Starts the local marketplace without the app. */
async function main() {
  loadSettings();
  const { values } = parseArgs({ options: { port: { type: 'string' } } });
  // Without `--port` this stays undefined, which leaves the choice of port to `startMarketplace`.
  const port = values.port === undefined ? undefined : Number(values.port);
  const { address } = await startMarketplace({ port });
  console.log(`The marketplace is running at ${address}`);
  console.log(`Sign in with one of these numbers and the password ${TEST_PASSWORD}:`);
  for (const line of employerLines()) console.log(`  ${line}`);
  console.log('Any other ten-digit number registers a new employer.');
}

main().catch((error: Error) => {
  console.error(`The marketplace could not start: ${error.message}`);
  // Sets the exit code instead of calling `process.exit`, so that pending output is still written.
  process.exitCode = 1;
});
