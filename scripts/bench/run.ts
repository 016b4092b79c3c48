/*
 * Builds the tested app and the empty one, serves both against one local marketplace, and runs the
 * chosen measures on them. Each measure gets a browser of its own and returns rows, which are
 * printed once the measure is done. Rows that time an opening are compared to the same kind of
 * opening in the empty app.
 */
import { readdirSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { startMarketplace } from '@marketplace/server';
import { startBrowser } from '../../e2e/harness/browser';
import { serveBuild } from '../../e2e/harness/serveBuild';
import { exportTestedApp } from '../exportApp';
import { testEnvironment } from '../testEnvironment';
import { isTrial, type Measure, type Row } from './bench';
import { measureOpening } from './measureOpening';

const BUILD = 'dist/bench/app';
const EMPTY_BUILD = 'dist/bench/empty';

/**
 * Values below 100 get one decimal. For 250 ms and a reference of 100 ms, the line ends in "×
 * 2.50"; without a reference, that part is left out.
 */
function print({ what, unit, value, reference }: Row): void {
  const amount = (number: number) => `${number.toFixed(number < 100 ? 1 : 0)} ${unit}`.padStart(10);
  const compared = reference ? `${amount(reference)} reference   × ${(value / reference).toFixed(2)}` : '';
  console.log(`${what.padEnd(26)}${amount(value)}   ${compared}`);
}

/** Builds the app and runs all measures, or those whose file names contain one of the given words. */
async function main() {
  const { positionals } = parseArgs({ allowPositionals: true, options: { once: { type: 'boolean' } } });
  // The word "job" picks both `jobForm` and `jobList`; without any words, all measures run.
  const measures = readdirSync(__dirname)
    .filter((name) => name.endsWith('.measure.ts'))
    .filter((name) => !positionals.length || positionals.some((word) => name.includes(word)));

  // The marketplace checks some of the settings that the app is built with.
  Object.assign(process.env, testEnvironment());
  await exportTestedApp('web', BUILD);
  await exportTestedApp('web', EMPTY_BUILD, 'scripts/bench/emptyApp');
  const marketplace = await startMarketplace({ port: 0 });
  const app = await serveBuild(BUILD, marketplace.address);
  const emptyApp = await serveBuild(EMPTY_BUILD, marketplace.address);
  const take = async (name: string) => {
    const browser = await startBrowser();
    try {
      const { default: measure } = (await import(`./${name}`)) as { default: Measure };
      const rows = await measure({ browser, app, emptyApp });
      if (isTrial) return console.log(`${name} runs`);
      // Measured in the same browser right after the rows, and only if one of them needs it. Other
      // rows keep the reference that their measure gave, if any.
      const floor = rows.some(({ isOpening }) => isOpening) ? await measureOpening(browser, emptyApp) : undefined;
      for (const row of rows) print(row.isOpening ? { ...row, reference: floor } : row);
    } catch (error) {
      // Adds the name of the measure, since only the message is printed in the end.
      throw new Error(`${name} has failed: ${(error as Error).message}`, { cause: error });
    } finally {
      await browser.close();
    }
  };
  try {
    // A trial yields no figures, so its measures may run at once. Otherwise they would slow each
    // other down and spoil the times.
    if (isTrial) await Promise.all(measures.map(take));
    else for (const name of measures) await take(name);
  } finally {
    app.close();
    emptyApp.close();
    await marketplace.close();
  }
}

main().catch((error: Error) => {
  console.error(error.message);
  // Sets the code instead of calling `process.exit`, so that pending output is still written.
  process.exitCode = 1;
});
