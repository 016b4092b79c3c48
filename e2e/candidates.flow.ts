import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { flow } from './harness/flow';
import { signIn, startHiring } from './harness/signIn';

/** An employer who keeps the screen with one job post's candidates. */
const PHONE = '9876543212';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first().click();

/** Who is listed in the tab in front, in order. */
const names = async (page: Page) => {
  const labels = await page
    .getByRole('button', { name: /^Whatsapp, / })
    .evaluateAll((buttons) =>
      buttons.filter((button) => button.checkVisibility()).map((button) => button.getAttribute('aria-label') ?? ''),
    );
  return labels.map((label) => label.replace('Whatsapp, ', ''));
};

flow('An employer works through a job’s candidates', async ({ page, marketplace }) => {
  await page.context().route(/whatsapp/, (route) => route.fulfill({ body: '' }));
  await startHiring(page);
  await signIn(page, PHONE);
  await press(page, 'Unlock Database');
  await page.getByText('Hiring using database').waitFor();
  await press(page, 'Close');
  await page.getByRole('tab', { name: 'Unlocked' }).click();
  await page.getByText('No candidates are available for this job right now').waitFor();
  await page.getByRole('tab', { name: 'Database' }).click();

  await page.getByRole('button', { name: 'Filter' }).filter({ visible: true }).last().click();
  await page.getByRole('checkbox', { name: 'Female', exact: true }).click();
  await press(page, 'APPLY');
  await page.getByRole('button', { name: 'Filter, applied' }).waitFor();
  const [first = ''] = await names(page);
  assert.equal(await page.getByText('Male', { exact: true }).count(), 0);

  const chat = page.waitForEvent('popup');
  await press(page, `Whatsapp, ${first}`);
  const { searchParams } = new URL((await chat).url());
  assert.match(searchParams.get('phone') ?? '', /^91\d{10}$/);
  assert.match(searchParams.get('text') ?? '', new RegExp(`^Hello ${first},\n`));
  assert.equal(marketplace.state.contacts.filter(({ unlockedAt }) => unlockedAt).length, 1);

  await page.getByRole('tab', { name: 'Unlocked' }).click();
  await press(page, `Status of ${first}: Unlocked`);
  await press(page, 'Rejected');
  await page.getByRole('checkbox', { name: 'Candidate not relevant' }).click();
  await press(page, 'Submit');
  await page.getByText('Updated Status successfully').first().waitFor();
  await page.getByRole('button', { name: `Status of ${first}: Rejected` }).waitFor();

  await press(page, 'Back');
  await page.getByRole('tab', { name: 'JOBS' }).waitFor();
});
