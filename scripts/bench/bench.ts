import type { Browser, BrowserContext, CDPSession, Page } from 'playwright-core';

/** A built web app that is being served. */
export interface ServedApp {
  address: string;
}

export interface Bench {
  browser: Browser;
  app: ServedApp;
  /** An app with the same libraries, but without our screens. Its times are the least that ours can reach. */
  emptyApp: ServedApp;
}

/** One line of the result. With a reference value, the ratio of the two is printed as well. */
export interface Row {
  what: string;
  unit: string;
  value: number;
  reference?: number;
  /** Whether the value is the time to open a screen that shows a service's answer. Its reference is the empty app. */
  isOpening?: boolean;
}

/** The default export of each `NAME.measure.ts` in this folder. */
export type Measure = (bench: Bench) => Promise<Row[]>;

/** Whether to run every measure only once, to check that it still works. The figures mean nothing then. */
export const isTrial = process.argv.includes('--once');

export const rounds = (usual: number): number => (isTrial ? 1 : usual);

export function median(values: number[]): number {
  const sorted = values.toSorted((a, b) => a - b);
  const middle = sorted.length >> 1;
  return sorted.length % 2 ? sorted[middle]! : (sorted[middle - 1]! + sorted[middle]!) / 2;
}

/** Converts bits per second to bytes per second, which the browser expects. */
const bits = (count: number) => count / 8;
/** The connection that many employers have in their shops. */
const SLOW_LINE = { offline: false, latency: 150, downloadThroughput: bits(1.6e6), uploadThroughput: bits(0.75e6) };

/** Opens a page that is as slow as a cheap phone on a slow line. */
export async function openPhonePage(context: BrowserContext): Promise<{ page: Page; tools: CDPSession }> {
  const page = await context.newPage();
  const tools = await context.newCDPSession(page);
  if (isTrial) return { page, tools };
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await tools.send('Network.emulateNetworkConditions', SLOW_LINE);
  return { page, tools };
}

/** Runs `visit` in a phone-sized browser with an empty cache and storage. */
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

/** Time (ms) from the end of a tap until its result is visible. */
export async function waitAfter(tap: Promise<void>, result: Promise<void>): Promise<number> {
  await tap;
  const begin = performance.now();
  await result;
  return performance.now() - begin;
}
