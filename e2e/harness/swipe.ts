import type { Page } from 'playwright-core';

/** Swipes up or down with one finger, from one height on the page to another (px). */
export async function swipe(page: Page, { x, from, to }: { x: number; from: number; to: number }): Promise<void> {
  const tools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    tools.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', { x, y: from });
  for (let step = 1; step <= 8; step++) await touch('touchMove', { x, y: from + ((to - from) * step) / 8 });
  await touch('touchEnd');
}
