import type { Page } from 'playwright-core';

/** The functions below are compiled for Node, with calls that keep their names. Before the page opens. */
export const prepareClock = (page: Page) => page.addInitScript('globalThis.__name = (named) => named');

/** Milliseconds from a tap on one element until another is seen, by the page's own clock. Both as CSS selectors. */
export const timeUntilSeen = (page: Page, tapped: string, awaited: string): Promise<number> =>
  page.evaluate(
    ([button = '', result = '']) =>
      new Promise<number>((resolve) => {
        const begin = performance.now();
        const look = () => {
          if (document.querySelector(result)?.checkVisibility({ visibilityProperty: true }))
            resolve(performance.now() - begin);
          else requestAnimationFrame(look);
        };
        document.querySelector<HTMLElement>(button)?.click();
        look();
      }),
    [tapped, awaited],
  );
