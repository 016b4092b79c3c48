import type { BrowserContext } from 'playwright-core';
import { type Measure, median, openPhonePage, rounds, type Row, type ServedApp, withPhone } from './bench';
import { openHome } from './openHome';
import { prepareClock } from './untilSeen';

const ROUNDS = rounds(5);
/** Pause (ms) after which a visit has also preloaded code, so that the next visit finds it in the cache. */
const REST = 5000;

interface Visited {
  app: ServedApp;
  /** CSS selectors of an element that can be tapped once the app is usable, and of what the tap opens. */
  tapped: string;
  opened: string;
}

/** Runs in the page. Taps the element once nothing covers it, and yields the time (ms) when the result is seen. */
async function whenUsable([tapped = '', opened = '']: string[]): Promise<number> {
  const isOnTop = (element: Element) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    return element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
  };
  const frame = () => new Promise(requestAnimationFrame);
  let button: HTMLElement | null;
  while (!(button = document.querySelector<HTMLElement>(tapped)) || !isOnTop(button)) await frame();
  button.click();
  while (!document.querySelector(opened)?.checkVisibility()) await frame();
  return performance.now();
}

/** Time (ms) from the request for the page until the app is usable. A first visit begins with an empty cache. */
async function visit(context: BrowserContext, { app, tapped, opened }: Visited, isFirst: boolean): Promise<number> {
  const { page, tools } = await openPhonePage(context);
  await prepareClock(page);
  if (isFirst) await tools.send('Network.clearBrowserCache');
  await page.goto(app.address, { waitUntil: 'commit' });
  const usable = await page.evaluate(whenUsable, [tapped, opened]);
  await page.waitForTimeout(REST);
  await page.close();
  return usable;
}

/** Opens the app for a signed-in employer. The app and the empty one take turns, so that a busy machine slows both. */
const measureHome: Measure = ({ browser, app, emptyApp }) =>
  withPhone(browser, async (context) => {
    const { page } = await openPhonePage(context);
    await openHome(page, app);
    await page.waitForTimeout(REST);
    await page.close();

    const home = { app, tapped: '[role="button"][aria-label="More options"]', opened: '[aria-modal="true"]' };
    const empty = { app: emptyApp, tapped: '[role="button"]', opened: '[role="heading"]' };
    const times = { first: [], firstOfEmpty: [], next: [], nextOfEmpty: [] } as Record<string, number[]>;
    for (let round = 0; round < ROUNDS; round++) {
      times.first!.push(await visit(context, home, true));
      times.next!.push(await visit(context, home, false));
      times.firstOfEmpty!.push(await visit(context, empty, true));
      times.nextOfEmpty!.push(await visit(context, empty, false));
    }
    const row = (what: string, values: number[], reference: number[]): Row => ({
      what,
      unit: 'ms',
      value: median(values),
      reference: median(reference),
    });
    return [
      row('Home usable, first visit', times.first!, times.firstOfEmpty!),
      row('Home usable, on return', times.next!, times.nextOfEmpty!),
    ];
  });

export default measureHome;
