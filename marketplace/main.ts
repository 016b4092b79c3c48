import { existsSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { employerLines, TEST_PASSWORD } from './records/employers';
import { startMarketplace } from './server';

// The settings that the app is built with; a variable that is set already stays.
for (const file of ['.env.local', '.env']) if (existsSync(file)) process.loadEnvFile(file);

async function main() {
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
