import type { Page } from 'playwright-core';
import { signIn, startHiring } from '../../e2e/harness/signIn';
import type { ServedApp } from './bench';
import { prepareClock } from './untilSeen';

/** From the first start of a phone to the home, with nothing laid over it. */
export async function openHome(page: Page, app: ServedApp, phone?: string): Promise<void> {
  await prepareClock(page);
  await page.goto(app.address);
  await startHiring(page);
  await signIn(page, phone);
  await page.getByRole('button', { name: 'Dismiss' }).click();
}
