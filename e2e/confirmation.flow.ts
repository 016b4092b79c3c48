import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { flow } from './harness/flow';
import { signIn, startHiring } from './harness/signIn';

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click();
const choose = (page: Page, name: string) => page.getByRole('radio', { name, exact: true }).click();

/** Posts a delivery job with an unusually low salary. */
async function postJob(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'POST JOB' }).click();
  await page.getByLabel('I Want To Hire A').fill('deliv');
  await press(page, 'Delivery Boy');
  await page.getByLabel('No Of Staff I Need').fill('1');
  await page.getByLabel('Minimum salary').fill('10000');
  await page.getByLabel('Maximum salary').fill('12000');
  await press(page, 'Next');
  await page.getByText('2/3').waitFor();
  await press(page, /^Minimum Experience/);
  await press(page, '1 year');
  await press(page, '3 years');
  await page.getByLabel('Type to search for skills').fill('Route');
  await press(page, 'Route knowledge');
  await page.getByRole('checkbox', { name: '2 wheeler' }).click();
  await choose(page, 'No');
  await choose(page, 'Everyday');
  await press(page, 'Next');
  await page.getByText('3/3').waitFor();
  await press(page, 'Submit');
  await press(page, 'Skip');
}

flow('After posting a job, an employer raises the salary, adds details and sees the plans', async (fixture) => {
  const { page, marketplace } = fixture;
  await startHiring(page);
  await signIn(page);
  await press(page, 'Dismiss');
  await postJob(page);

  await page.getByText('Your job post has been sent').waitFor();
  await page.getByText('Suggestions for your job').waitFor();
  await page.getByLabel('Maximum salary').fill('20000');
  await press(page, 'Update Salary');
  await page.getByText('Salary updated sucessfully').waitFor();
  await page.getByLabel('Delivery details Parcels a day').fill('40');
  await choose(page, 'Own bike');
  await press(page, 'Update');
  await page
    .getByRole('button', { name: /^Buy Now/ })
    .first()
    .waitFor();
  const { form } = marketplace.state.jobPosts[0]!;
  assert.deepEqual([form.min_salary, form.max_salary, form.parcels_per_day, form.vehicle], [14000, 20000, '40', 'own']);
});

flow('An employer applies the suggested requirements to a job post', async ({ page, marketplace }) => {
  await startHiring(page);
  await signIn(page);
  await press(page, 'Dismiss');
  await page.getByText('Check Our Suggestions').first().click();
  await page.getByText('1) Salary').waitFor();
  await page
    .getByRole('radio', { name: /^Current selection/ })
    .first()
    .click();
  await page.getByLabel('Minimum salary').fill('12000');
  await press(page, 'Update');
  await page.getByText('Entered salary is lesser than the previous salary').waitFor();
  await press(page, 'Continue');
  await page.getByRole('tab', { name: 'JOBS' }).waitFor();
  const { form } = marketplace.state.jobPosts[0]!;
  assert.deepEqual([form.min_salary, form.qualification, form.max_distance_allowed_in_km], ['12000', 'tenth', 999]);
});
