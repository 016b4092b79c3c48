import type { Page } from 'playwright-core';
import { signIn, startHiring } from '../../e2e/harness/signIn';
import { type Measure, median, withPhonePage } from './bench';

const ROUNDS = 5;
/** Until the home has done what it does when it opens. */
const REST = 2000;

/** Milliseconds from the tap on the tab to the first plan, by the page's own clock. */
const openPlans = (page: Page): Promise<number> =>
  page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const begin = performance.now();
        const look = () => {
          const plan = document.querySelector('[aria-label="Buy Now: Starter"]');
          if (plan?.checkVisibility()) resolve(performance.now() - begin);
          else requestAnimationFrame(look);
        };
        document.querySelector<HTMLElement>('[role="tab"][aria-label="RECHARGE"]')?.click();
        look();
      }),
  );

const measurePlans: Measure = ({ browser, app }) =>
  withPhonePage(browser, async (page) => {
    // The function above is compiled for Node, with calls that keep its names.
    await page.addInitScript('globalThis.__name = (named) => named');
    await page.goto(app.address);
    await startHiring(page);
    await signIn(page);
    await page.getByRole('button', { name: 'Dismiss' }).click();
    await page.waitForTimeout(REST);
    const first = await openPlans(page);
    const later: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      await page.getByRole('tab', { name: 'JOBS' }).click();
      await page.waitForTimeout(REST);
      later.push(await openPlans(page));
    }
    return [
      { what: 'Plans: first opened', unit: 'ms', value: first },
      { what: 'Plans: opened again', unit: 'ms', value: median(later) },
    ];
  });

export default measurePlans;
