import { parseArgs } from 'node:util';
import { loadSettings } from './loadSettings';
import { employerLines, TEST_PASSWORD } from './records/employers';
import { startMarketplace } from './server';

/** The marketplace alone, for an app that runs elsewhere. */
async function main() {
  loadSettings();
  const { values } = parseArgs({ options: { port: { type: 'string' } } });
  const port = values.port === undefined ? undefined : Number(values.port);
  const { address } = await startMarketplace({ port });
  console.log(`The marketplace answers at ${address}`);
  console.log(`Sign in with one of these numbers and the password ${TEST_PASSWORD}:`);
  for (const line of employerLines()) console.log(`  ${line}`);
  console.log('Any other number of ten digits is new.');
}

main().catch((error: Error) => {
  console.error(`The marketplace could not start: ${error.message}`);
  process.exitCode = 1;
});
