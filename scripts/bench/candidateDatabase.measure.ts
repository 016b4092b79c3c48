import type { CDPSession, Page } from 'playwright-core';
import { signIn, startHiring } from '../../e2e/harness/signIn';
import { type Measure, median, withPhonePage } from './bench';

/** Milliseconds until what a tap has set going is over. */
const REST = 800;

/** For how many milliseconds a step keeps the page busy. */
async function work(page: Page, tools: CDPSession, step: () => Promise<unknown>): Promise<number> {
  const total = async () => {
    const { metrics } = await tools.send('Performance.getMetrics');
    return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? NaN);
  };
  await page.waitForTimeout(REST);
  const before = await total();
  await step();
  await page.waitForTimeout(REST);
  return (await total()) - before;
}

async function medianOf(times: number, measure: () => Promise<number>): Promise<number> {
  const values: number[] = [];
  for (let time = 0; time < times; time++) values.push(await measure());
  return median(values);
}

const measureCandidateDatabase: Measure = ({ browser, app }) =>
  withPhonePage(browser, async (page, context) => {
    const tools = await context.newCDPSession(page);
    await tools.send('Performance.enable');
    await page.goto(app.address);
    await startHiring(page);
    await signIn(page);
    await page.getByRole('button', { name: 'Dismiss' }).click();
    await page.getByRole('button', { name: 'Unlock Database' }).first().click();
    await page.getByRole('button', { name: 'Close' }).click();

    const drawPage = () => page.getByRole('tab', { name: /^Database/ }).click();
    const boxes = page.getByRole('checkbox', { name: /^Select (?!all)/ });
    const tick = () => boxes.nth(1).click();
    const search = page.getByLabel('Search candidates');
    const rest = await medianOf(5, () => work(page, tools, async () => {}));
    const list = await medianOf(5, () => work(page, tools, drawPage));
    // The bar for several candidates comes with the first tick.
    await boxes.first().click();
    const ticked = await medianOf(5, () => work(page, tools, tick));
    const typed = await medianOf(5, () => work(page, tools, () => search.press('x')));
    return [
      { what: 'A page of 10 candidates', unit: 'ms', value: list - rest },
      { what: 'A tick on a candidate', unit: 'ms', value: ticked - rest },
      { what: 'A key in their search box', unit: 'ms', value: typed - rest },
    ];
  });

export default measureCandidateDatabase;
