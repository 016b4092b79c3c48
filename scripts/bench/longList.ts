import type { Browser, BrowserContext, Page } from 'playwright-core';
import { isTrial } from './bench';

/** Time (ms) between two frames. */
const FRAME = 1000 / 60;
/** Pause (ms) after which the app has finished the work that a load or a change causes. */
export const REST = 2000;

/** Runs in the page. Records which cards of a list are redrawn, from what React reports to its developer tools. */
function noteCards() {
  interface Fiber {
    alternate: Fiber | null;
    child: Fiber | null;
    sibling: Fiber | null;
    flags: number;
    memoizedProps: { homeStore?: object; taps?: object; item?: { id?: number } } | null;
  }
  const PERFORMED_WORK = 1;
  const redrawn = new Set<number | undefined>();
  const visit = (fiber: Fiber) => {
    const former = fiber.alternate;
    const { homeStore, taps, item } = fiber.memoizedProps ?? {};
    if (former && (homeStore || taps) && item && fiber.flags & PERFORMED_WORK) redrawn.add(item.id);
    // React keeps the object of a subtree in which nothing was redrawn.
    if (fiber.child === former?.child) return;
    for (let child = fiber.child; child; child = child.sibling) visit(child);
  };
  Object.assign(window, {
    redrawn,
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot: (_: number, root: { current: Fiber }) => visit(root.current),
      onCommitFiberUnmount: () => {},
    },
  });
}

/** Call this before the page opens. */
export async function noteRedrawnCards(page: Page): Promise<void> {
  // The compiled `noteCards` calls a function `__name`, which the page doesn't have.
  await page.addInitScript('globalThis.__name = (named) => named');
  await page.addInitScript(noteCards);
}

/** Number of cards that were redrawn since the last call. */
export const redrawnCards = (page: Page) =>
  page.evaluate(() => {
    const { redrawn } = window as unknown as { redrawn: Set<number> };
    const count = redrawn.size;
    redrawn.clear();
    return count;
  });

/** Scrolls to the end of a list until its last page has loaded. */
export async function loadAll(page: Page, context: BrowserContext, list: string, lastPage: string): Promise<void> {
  const tools = await context.newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  for (let isLast = false; !isLast;) {
    const answer = page.waitForResponse((response) => response.url().includes(list));
    const scroll = setInterval(() => void page.mouse.wheel(0, 100_000).catch(() => {}), 450);
    isLast = (await answer).url().includes(lastPage) || isTrial;
    clearInterval(scroll);
  }
  await page.waitForTimeout(REST);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
}

/** Scrolls the list as a finger does, and yields the share of frames that were dropped. */
export async function fling(page: Page, context: BrowserContext, browser: Browser): Promise<number> {
  const tools = await context.newCDPSession(page);
  await browser.startTracing(page, {
    categories: ['disabled-by-default-devtools.timeline.frame', 'devtools.timeline.frame'],
  });
  await tools.send('Input.synthesizeScrollGesture', { x: 195, y: 400, yDistance: 9000, speed: 3000 });
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString()) as {
    traceEvents: { name: string; ts: number }[];
  };
  const frames = traceEvents.filter(({ name }) => name === 'DrawFrame').map(({ ts }) => ts / 1000);
  // The first frames belong to the touch, and the last one comes after the scroll has ended.
  const drawn = frames.sort((one, other) => one - other).slice(3, -1);
  const due = ((drawn.at(-1) ?? NaN) - (drawn[0] ?? NaN)) / FRAME;
  return Math.max(0, 1 - (drawn.length - 1) / due);
}
