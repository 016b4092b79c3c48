/*
 * Times how long the recharge tab takes to show its first plan. The first opening is reported
 * apart from the later ones, for which the app returns to the jobs tab each time.
 */
import type { Page } from 'playwright-core';
import { type Measure, median, rounds, withPhonePage } from './bench';
import { openHome } from './openHome';
import { timeUntilSeen } from './untilSeen';

const ROUNDS = rounds(5);
/** Pause (ms) after which the home has finished its background work. */
const REST = 2000;

/** Time (ms) until the first plan is seen. */
const openPlans = (page: Page): Promise<number> =>
  timeUntilSeen(page, '[role="tab"][aria-label="RECHARGE"]', '[aria-label^="Buy Now: Starter"]');

const measurePlans: Measure = ({ browser, app }) =>
  withPhonePage(browser, async (page) => {
    await openHome(page, app);
    await page.waitForTimeout(REST);
    const first = await openPlans(page);
    const later: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      // Leaves the plans, so that the next tap has to show them again. The pause keeps the work of
      // this switch out of the time.
      await page.getByRole('tab', { name: 'JOBS' }).click();
      await page.waitForTimeout(REST);
      later.push(await openPlans(page));
    }
    // The median ignores a single slow round: 90, 95, 100, 120 and 300 ms give 100.
    return [
      { what: 'Plans: first opened', unit: 'ms', value: first, isOpening: true },
      { what: 'Plans: opened again', unit: 'ms', value: median(later) },
    ];
  });

export default measurePlans;
