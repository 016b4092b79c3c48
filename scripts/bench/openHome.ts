import type { Page } from 'playwright-core';
import { signIn, startHiring } from '../../e2e/harness/signIn';
import type { ServedApp } from './bench';
import { prepareClock } from './untilSeen';

/** Opens the app for the first time, signs in, and closes the dialog that covers the home. */
export async function openHome(page: Page, app: ServedApp, phone?: string): Promise<void> {
  await prepareClock(page);
  await page.goto(app.address);
  await startHiring(page);
  await signIn(page, phone);
  await page.getByRole('button', { name: 'Dismiss' }).click();
}
