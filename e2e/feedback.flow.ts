import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { flow } from './harness/flow';
import { signIn, startHiring } from './harness/signIn';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const tick = (page: Page, name: string) => page.getByRole('checkbox', { name }).click();

flow('An employer deactivates a job post, answers the survey and requests a call', async ({ page, marketplace }) => {
  await startHiring(page);
  await signIn(page);
  await press(page, 'Dismiss');
  await page.getByRole('button', { name: 'Deactivate', exact: true }).first().click();
  await press(page, 'YES');
  await press(page, 'Bad');
  await tick(page, 'Candidates do not fit');
  await page.getByRole('textbox', { name: 'Your feedback' }).fill('They live too far away');
  await page.getByRole('radio', { name: 'Yes' }).click();
  await press(page, 'Submit');
  await page.getByText('What does not fit?').waitFor();
  await tick(page, 'Distance');
  await press(page, 'Submit');
  await page.getByText('Would you post a job here again?').waitFor();
  await press(page, 'Yes');
  await page.getByText('Thank you for your feedback!').waitFor();
  await page.getByText('Thank you for your feedback!').waitFor({ state: 'detached' });
  assert.deepEqual(marketplace.state.feedback[1], { feedback: 'They live too far away', job_post_id: 1001 });
});

flow('An employer rates the candidate database and the app', async ({ page, marketplace }) => {
  await startHiring(page);
  await signIn(page, '9876543212');
  await press(page, 'FEEDBACK');
  await press(page, 'Good');
  await tick(page, 'Quick calls');
  await press(page, 'Submit');
  await page.getByText('Thank you for your feedback!').waitFor();
  await page.getByText('Thank you for your feedback!').waitFor({ state: 'detached' });
  assert.equal(await page.getByRole('button', { name: 'FEEDBACK' }).count(), 0);
  assert.equal(marketplace.state.feedback.length, 1);

  await press(page, 'Menu');
  await page.getByRole('menuitem', { name: 'Rate Us' }).click();
  await press(page, 'Love it!');
  await page.getByText('Please rate us on Play Store?').waitFor();
  await press(page, 'Maybe Later');
  await page.getByText('Thank you for the feedback').waitFor();
});
