import type { Browser, BrowserContext, Page } from 'playwright-core';
import { signIn, startHiring } from '../../e2e/harness/signIn';
import { type Measure, withPhonePage } from './bench';

/** The employer with 500 job posts. */
const PHONE = '9876543216';
const LAST_PAGE = 'offset=490';
/** Milliseconds. */
const FRAME = 1000 / 60;
/** Until what follows a load or a change has come, too. */
const REST = 2000;

/** Takes React's own report of each commit to note for which job posts a card was drawn anew. */
function noteRedrawnCards() {
  interface Fiber {
    alternate: Fiber | null;
    child: Fiber | null;
    sibling: Fiber | null;
    flags: number;
    memoizedProps: { homeStore?: object; item?: { id?: number } } | null;
  }
  const PERFORMED_WORK = 1;
  const redrawn = new Set<number | undefined>();
  const visit = (fiber: Fiber) => {
    const former = fiber.alternate;
    const { homeStore, item } = fiber.memoizedProps ?? {};
    if (former && homeStore && item && fiber.flags & PERFORMED_WORK) redrawn.add(item.id);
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

const redrawnCards = (page: Page) =>
  page.evaluate(() => {
    const { redrawn } = window as unknown as { redrawn: Set<number> };
    const count = redrawn.size;
    redrawn.clear();
    return count;
  });

/** Reaches the end of the list again and again, each time in a gesture of its own. */
async function loadAll(page: Page, context: BrowserContext): Promise<void> {
  const tools = await context.newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  for (let isLast = false; !isLast;) {
    const answer = page.waitForResponse((response) => response.url().includes('/jobposts?'));
    const scroll = setInterval(() => void page.mouse.wheel(0, 100_000).catch(() => {}), 450);
    isLast = (await answer).url().includes(LAST_PAGE);
    clearInterval(scroll);
  }
  await page.waitForTimeout(REST);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
}

/** Moves the list as a finger does, and yields the share of frames that weren't drawn in time. */
async function fling(page: Page, context: BrowserContext, browser: Browser): Promise<number> {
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

const measureJobList: Measure = ({ browser, app }) =>
  withPhonePage(browser, async (page, context) => {
    // The functions below are compiled for Node, with calls that keep their names.
    await page.addInitScript('globalThis.__name = (named) => named');
    await page.addInitScript(noteRedrawnCards);
    await page.goto(app.address);
    await startHiring(page);
    await signIn(page, PHONE);
    await page.getByRole('button', { name: 'Dismiss' }).click();
    await page.mouse.move(195, 400);
    await loadAll(page, context);
    const dropped = await fling(page, context, browser);
    await redrawnCards(page);
    await page.getByRole('button', { name: 'Deactivate' }).first().click();
    await page.getByRole('button', { name: 'YES' }).click();
    await page.getByText('Under Review').first().waitFor();
    await page.waitForTimeout(REST);
    return [
      { what: '500 jobs: frames dropped', unit: '%', value: dropped * 100 },
      { what: 'Cards redrawn by a change', unit: '', value: await redrawnCards(page) },
    ];
  });

export default measureJobList;
