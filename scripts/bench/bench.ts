import type { Browser, BrowserContext, CDPSession, Page } from 'playwright-core';

/** A built web app that is being served. */
export interface ServedApp {
  address: string;
}

export interface Bench {
  browser: Browser;
  app: ServedApp;
  /** The same libraries without our screens: what a start costs at least. */
  emptyApp: ServedApp;
}

/** One line of the result. With a reference, the ratio of both is shown too. */
export interface Row {
  what: string;
  unit: string;
  value: number;
  reference?: number;
  /** Milliseconds from a tap to a screen with an answer: beside it stands what the empty app takes for one. */
  isOpening?: boolean;
}

/** A measure is a file `NAME.measure.ts` beside this one, whose default export is such a function. */
export type Measure = (bench: Bench) => Promise<Row[]>;

export function median(values: number[]): number {
  const sorted = values.toSorted((a, b) => a - b);
  const middle = sorted.length >> 1;
  return sorted.length % 2 ? sorted[middle]! : (sorted[middle - 1]! + sorted[middle]!) / 2;
}

/** Bits in a second as the browser wants them: bytes. */
const bits = (count: number) => count / 8;
/** What many employers have in their shops. */
const SLOW_LINE = { offline: false, latency: 150, downloadThroughput: bits(1.6e6), uploadThroughput: bits(0.75e6) };

/** A page of phone size, on a phone's processor and a slow line. */
export async function openPhonePage(context: BrowserContext): Promise<{ page: Page; tools: CDPSession }> {
  const page = await context.newPage();
  const tools = await context.newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await tools.send('Network.emulateNetworkConditions', SLOW_LINE);
  return { page, tools };
}

/** A browser that knows nothing of the app yet. */
export async function withPhone<T>(browser: Browser, visit: (context: BrowserContext) => Promise<T>): Promise<T> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, isMobile: true, hasTouch: true });
  try {
    return await visit(context);
  } finally {
    await context.close();
  }
}

export const withPhonePage = <T>(browser: Browser, visit: (page: Page, context: BrowserContext) => Promise<T>) =>
  withPhone(browser, async (context) => visit((await openPhonePage(context)).page, context));

/** Milliseconds from a tap until what it leads to can be used. */
export async function waitAfter(tap: Promise<void>, result: Promise<void>): Promise<number> {
  await tap;
  const begin = performance.now();
  await result;
  return performance.now() - begin;
}
