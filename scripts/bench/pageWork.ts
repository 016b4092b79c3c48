import type { BrowserContext, Page } from 'playwright-core';
import { median } from './bench';

/** Milliseconds until what a tap has set going is over. */
const REST = 800;

const TIMES = 5;

/** Tells for how many milliseconds a step keeps the page busy, beyond what it does while nothing happens. */
export async function measureWork(page: Page, context: BrowserContext) {
  const tools = await context.newCDPSession(page);
  await tools.send('Performance.enable');
  const total = async () => {
    const { metrics } = await tools.send('Performance.getMetrics');
    return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? NaN);
  };
  const workOf = async (step: () => Promise<unknown>) => {
    const values: number[] = [];
    for (let time = 0; time < TIMES; time++) {
      await page.waitForTimeout(REST);
      const before = await total();
      await step();
      await page.waitForTimeout(REST);
      values.push((await total()) - before);
    }
    return median(values);
  };
  const atRest = await workOf(async () => {});
  return async (step: () => Promise<unknown>) => (await workOf(step)) - atRest;
}
