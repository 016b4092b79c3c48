import type { Browser } from 'playwright-core';
import { type Measure, median, rounds, type ServedApp, withPhonePage } from './bench';

const ROUNDS = rounds(7);
const REST = 3000;

interface Start {
  /** Time (ms) from the request for the page until something is drawn. */
  splash: number;
  /** Time (ms) until the first choice, that of the language, is shown. The empty app has none. */
  firstChoice: number;
  /** Size of the scripts that are loaded when the first choice is shown. */
  scriptBytes: number;
  memory: number;
}

const readSplash = () =>
  new Promise<number>((resolve) => {
    new PerformanceObserver((list, observer) => {
      const paint = list.getEntriesByName('first-contentful-paint')[0];
      if (!paint) return;
      observer.disconnect();
      resolve(paint.startTime);
    }).observe({ type: 'paint', buffered: true });
  });

/** Runs in the page and waits for a text. Playwright's own search would add code and so change the measured memory. */
async function whenShown(text = ''): Promise<Pick<Start, 'firstChoice' | 'scriptBytes'>> {
  while (!document.body.textContent.includes(text)) await new Promise(requestAnimationFrame);
  const resources = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
  const scripts = resources.filter(({ name }) => name.endsWith('.js'));
  return {
    firstChoice: performance.now(),
    scriptBytes: scripts.reduce((sum, entry) => sum + entry.decodedBodySize, 0),
  };
}

const start = (browser: Browser, app: ServedApp, choice?: string): Promise<Start> =>
  withPhonePage(browser, async (page, context) => {
    await page.goto(app.address);
    const splash = await page.evaluate(readSplash);
    const shown = await page.evaluate(whenShown, choice);
    // The memory is measured after a pause, when the start is over.
    await page.waitForTimeout(REST);
    const tools = await context.newCDPSession(page);
    await tools.send('HeapProfiler.collectGarbage');
    const { usedSize } = await tools.send('Runtime.getHeapUsage');
    return { splash, ...shown, memory: usedSize };
  });

/** Starts the app and the empty app in turns, so that a busy machine slows down both. */
const measureStart: Measure = async ({ browser, app, emptyApp }) => {
  const ours: Start[] = [];
  const empty: Start[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    ours.push(await start(browser, app, 'Select language'));
    empty.push(await start(browser, emptyApp));
  }
  const row = (what: string, unit: string, key: keyof Start, divisor = 1) => ({
    what,
    unit,
    value: median(ours.map((one) => one[key])) / divisor,
    reference: median(empty.map((one) => one[key])) / divisor,
  });
  return [
    row('Start: first paint', 'ms', 'splash'),
    { what: 'Start: language choice', unit: 'ms', value: median(ours.map(({ firstChoice }) => firstChoice)) },
    row('Start: size of scripts', 'KB', 'scriptBytes', 1000),
    row('Start: memory', 'MB', 'memory', 1e6),
  ];
};

export default measureStart;
