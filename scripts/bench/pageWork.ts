import type { BrowserContext, Page } from 'playwright-core';
import { median, rounds } from './bench';

/** Pause (ms) after which the page has finished the work that a step causes. */
const REST = 800;

const ROUNDS = rounds(5);

/** Returns a function that measures how long (ms) a step keeps the page busy, beyond what an idle page does anyway. */
export async function measureWork(page: Page, context: BrowserContext) {
  const tools = await context.newCDPSession(page);
  await tools.send('Performance.enable');
  const total = async () => {
    const { metrics } = await tools.send('Performance.getMetrics');
    return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? NaN);
  };
  const workOf = async (step: () => Promise<unknown>) => {
    const values: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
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
