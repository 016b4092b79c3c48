import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { flow } from './harness/flow';
import { signIn, startHiring } from './harness/signIn';

/** Card of a job post: the innermost element that contains both the title and the button. */
const cardOf = (page: Page, title: string) =>
  page
    .locator('div')
    .filter({ has: page.getByText(title, { exact: true }) })
    .filter({ has: page.getByRole('button', { name: 'Unlock Database' }) })
    .last();

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

flow('An employer activates, hides and filters job posts', async ({ page, marketplace }) => {
  marketplace.state.reviewTime = 1000;
  await startHiring(page);
  await signIn(page);
  await page.getByText('Recharge now to unlock database').waitFor();
  await press(page, 'Dismiss');

  const telecaller = cardOf(page, 'Telecaller');
  await telecaller.getByText('Not Active').waitFor();
  await telecaller.getByRole('button', { name: 'Activate' }).click();
  await press(page, 'YES');
  await page.getByText('Your job post has been sent for Activation').waitFor();
  await press(page, 'OK');
  await telecaller.getByText('Under Review').waitFor();
  await telecaller.getByText('Active', { exact: true }).waitFor();

  await telecaller.getByRole('button', { name: 'More options' }).click();
  await page.getByText('Hide Job').click();
  await press(page, 'YES');
  await page.getByText('Telecaller job is now hidden').waitFor();
  // Hiding an active job post opens a survey.
  await press(page, 'Close');
  assert.equal(await page.getByText('Telecaller', { exact: true }).count(), 0);

  await press(page, 'Filter');
  await page.getByText('Hidden Jobs').click();
  await cardOf(page, 'Telecaller').waitFor();
  await press(page, 'Filter, applied');
  await page.getByText('Reset').click();

  await cardOf(page, 'Delivery Boy').hover();
  assert.equal(await page.getByText('Maid', { exact: true }).count(), 0);
  const lastPage = cardOf(page, 'Maid');
  // Cards are drawn during the scrolling, which moves the end of the list away.
  for (let turns = 0; turns < 50 && !(await lastPage.isVisible()); turns++) {
    await page.mouse.wheel(0, 10_000);
    await page.waitForTimeout(200);
  }
  await lastPage.waitFor();
});
