import type { Page } from 'playwright-core';

/** Call this before the page opens. The compiled `timeUntilSeen` calls a function `__name`, which the page lacks. */
export const prepareClock = (page: Page) => page.addInitScript('globalThis.__name = (named) => named');

/** Time (ms) from a tap on one element until another one is seen. Both are given as CSS selectors. */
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
