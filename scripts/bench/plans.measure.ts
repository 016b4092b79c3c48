import type { Page } from 'playwright-core';
import { signIn, startHiring } from '../../e2e/harness/signIn';
import { type Measure, median, withPhonePage } from './bench';

const ROUNDS = 5;

/** Milliseconds from the tap on the tab to the first plan. */
async function openPlans(page: Page): Promise<number> {
  const tab = page.getByRole('tab', { name: 'RECHARGE' });
  const begin = performance.now();
  await tab.click();
  await page.getByRole('button', { name: 'Buy Now: Starter' }).waitFor();
  return performance.now() - begin;
}

const measurePlans: Measure = ({ browser, app }) =>
  withPhonePage(browser, async (page) => {
    await page.goto(app.address);
    await startHiring(page);
    await signIn(page);
    await page.getByRole('button', { name: 'Dismiss' }).click();
    const first = await openPlans(page);
    const later: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      await page.getByRole('tab', { name: 'JOBS' }).click();
      later.push(await openPlans(page));
    }
    return [
      { what: 'Plans: first opened', unit: 'ms', value: first },
      { what: 'Plans: opened again', unit: 'ms', value: median(later) },
    ];
  });

export default measurePlans;
