import { readdirSync } from 'node:fs';
import { mkdir, writeFile } from 'node:fs/promises';
import { run } from 'node:test';
import { spec } from 'node:test/reporters';
import { parseArgs } from 'node:util';
import { exportTestedApp, TESTED_BUILD } from '../scripts/exportApp';
import { testEnvironment } from '../scripts/testEnvironment';

/**
 * Builds the web app and runs all flows, or those whose file names contain one of the given words. `--built` reuses the
 * last build.
 */
async function main() {
  const { values, positionals } = parseArgs({ allowPositionals: true, options: { built: { type: 'boolean' } } });
  const files = readdirSync(__dirname)
    .filter((name) => name.endsWith('.flow.ts'))
    .filter((name) => !positionals.length || positionals.some((word) => name.includes(word)))
    .map((name) => `${__dirname}/${name}`);
  if (!files.length) throw new Error(`No flow has a file name with ${positionals.join(' or ')}.`);
  // The marketplace checks some API keys, which have to be the same as in the build.
  Object.assign(process.env, testEnvironment());
  if (!values.built) await exportTestedApp('web', TESTED_BUILD);

  const count = { passed: 0, failed: 0 };
  const results = run({ files, concurrency: 4 });
  results.on('test:pass', () => count.passed++);
  results.on('test:fail', () => count.failed++);
  results.compose(new spec()).pipe(process.stdout);
  await new Promise((resolve) => results.once('end', resolve));
  await mkdir('dist/results', { recursive: true });
  await writeFile('dist/results/flows.json', JSON.stringify(count));
  if (count.failed || !count.passed) process.exitCode = 1;
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exitCode = 1;
});
