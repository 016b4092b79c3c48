import type { Browser } from 'playwright-core';
import { median, type ServedApp, withPhonePage } from './bench';
import { prepareClock, timeUntilSeen } from './untilSeen';

const TIMES = 5;

/** Milliseconds from a tap in the empty app to a screen with one answer: no screen of ours can open sooner. */
export const measureOpening = (browser: Browser, emptyApp: ServedApp): Promise<number> =>
  withPhonePage(browser, async (page) => {
    await prepareClock(page);
    const times: number[] = [];
    for (let time = 0; time < TIMES; time++) {
      await page.goto(emptyApp.address);
      await page.getByRole('button').waitFor();
      times.push(await timeUntilSeen(page, '[role="button"]', '[role="status"]'));
    }
    return median(times);
  });
