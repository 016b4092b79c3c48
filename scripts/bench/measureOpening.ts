import type { Browser } from 'playwright-core';
import { median, rounds, type ServedApp, withPhonePage } from './bench';
import { prepareClock, timeUntilSeen } from './untilSeen';

const ROUNDS = rounds(5);

/** Time (ms) in which the empty app opens a screen that shows a service's answer. Our screens can't be faster. */
export const measureOpening = (browser: Browser, emptyApp: ServedApp): Promise<number> =>
  withPhonePage(browser, async (page) => {
    await prepareClock(page);
    const times: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      await page.goto(emptyApp.address);
      await page.getByRole('button').waitFor();
      times.push(await timeUntilSeen(page, '[role="button"]', '[role="status"]'));
    }
    return median(times);
  });
