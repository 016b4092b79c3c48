import type { Browser, BrowserContext, Page } from 'playwright-core';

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
}

/** A measure is a file `NAME.measure.ts` beside this one, whose default export is such a function. */
export type Measure = (bench: Bench) => Promise<Row[]>;

export function median(values: number[]): number {
  const sorted = values.toSorted((a, b) => a - b);
  const middle = sorted.length >> 1;
  return sorted.length % 2 ? sorted[middle]! : (sorted[middle - 1]! + sorted[middle]!) / 2;
}

/** A page of phone size in a browser that knows nothing of the app yet, on a processor that is a phone's. */
export async function withPhonePage<T>(browser: Browser, visit: (page: Page, context: BrowserContext) => Promise<T>) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, isMobile: true, hasTouch: true });
  try {
    const page = await context.newPage();
    const tools = await context.newCDPSession(page);
    await tools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    return await visit(page, context);
  } finally {
    await context.close();
  }
}

/** Seconds from a tap until what it leads to can be used. */
export async function waitAfter(tap: Promise<void>, result: Promise<void>): Promise<number> {
  await tap;
  const begin = performance.now();
  await result;
  return (performance.now() - begin) / 1000;
}
