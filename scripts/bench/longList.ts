import type { Browser, BrowserContext, Page } from 'playwright-core';

/** Milliseconds. */
const FRAME = 1000 / 60;
/** Until what follows a load or a change has come, too. */
export const REST = 2000;

/** Takes React's own report of each commit to note for which records a card was drawn anew. */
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
    // What React has left alone is shared with the former tree.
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

/** From the next page on. */
export async function noteRedrawnCards(page: Page): Promise<void> {
  // The function is compiled for Node, with calls that keep names.
  await page.addInitScript('globalThis.__name = (named) => named');
  await page.addInitScript(noteCards);
}

/** How many cards were drawn anew since the last question. */
export const redrawnCards = (page: Page) =>
  page.evaluate(() => {
    const { redrawn } = window as unknown as { redrawn: Set<number> };
    const count = redrawn.size;
    redrawn.clear();
    return count;
  });

/** Reaches the end of a list again and again, each time in a gesture of its own. */
export async function loadAll(page: Page, context: BrowserContext, list: string, lastPage: string): Promise<void> {
  const tools = await context.newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  for (let isLast = false; !isLast;) {
    const answer = page.waitForResponse((response) => response.url().includes(list));
    const scroll = setInterval(() => void page.mouse.wheel(0, 100_000).catch(() => {}), 450);
    isLast = (await answer).url().includes(lastPage);
    clearInterval(scroll);
  }
  await page.waitForTimeout(REST);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
}

/** Moves the list as a finger does, and yields the share of frames that weren't drawn in time. */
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
  // The first ones answer the touch, and the last one comes when the list rests.
  const drawn = frames.sort((one, other) => one - other).slice(3, -1);
  const due = ((drawn.at(-1) ?? NaN) - (drawn[0] ?? NaN)) / FRAME;
  return Math.max(0, 1 - (drawn.length - 1) / due);
}
