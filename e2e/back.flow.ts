/*
 * Checks that going back in the browser closes first a sheet and then a screen, and leaves the
 * home with its tabs in front.
 */
import assert from 'node:assert/strict';
import { flow } from './harness/flow';
import { signIn, startHiring } from './harness/signIn';

flow('The browser’s Back does what the phone’s back key does', async ({ page }) => {
  await startHiring(page);
  await signIn(page);
  await page.getByRole('button', { name: 'Dismiss' }).click();
  const jobs = page.getByRole('tab', { name: 'JOBS' });

  await page.getByRole('button', { name: 'Filter' }).click();
  const sheet = page.getByRole('dialog');
  await sheet.waitFor();
  await page.goBack();
  await sheet.waitFor({ state: 'detached' });

  await page.getByRole('button', { name: 'Notifications' }).click();
  const history = page.getByText('Once you receive a new notification');
  await history.waitFor();
  await page.goBack();
  await history.waitFor({ state: 'detached' });
  // isVisible() answers at once without waiting, so it has to come after the history is gone.
  assert(await jobs.isVisible());
});
