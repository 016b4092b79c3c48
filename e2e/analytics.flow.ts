/*
 * Takes the analytics tab from a failed first load to an empty result for a narrow filter. The
 * simulated marketplace supplies the failure and records the requests, so the flow can check both
 * what the page shows and which filter it sent. The steps share one page and build on each other:
 * the job post chosen halfway is still expected in the last request.
 */
import assert from 'node:assert/strict';
import { flow } from './harness/flow';
import { signIn, startHiring } from './harness/signIn';
import { tapTwice } from './harness/tapTwice';

flow('An employer filters the hiring analytics by job post and date', async ({ page, marketplace }) => {
  const path = '/api/emp-ms/jobpost/analytics/jobpost-performance';
  // Set before the sign-in, so that the tab's first request already meets the failure and the
  // Retry button has to appear.
  marketplace.failures.fail(path);
  await startHiring(page);
  await signIn(page);
  await page.getByRole('tab', { name: 'ANALYTICS' }).click();
  const retry = page.getByRole('button', { name: 'Retry' });
  await retry.waitFor();
  await page.getByRole('button', { name: 'Job post: All Jobs' }).waitFor();
  marketplace.failures.recover();
  await retry.click();
  await page.getByRole('heading', { name: 'Age Group' }).waitFor();

  // The page is still open on the next day.
  const dates = await page.getByRole('button', { name: 'Dates' }).getAttribute('aria-label');
  // Moves the clock by 24 × 60 × 60 × 1000 ms, one day. Opening the tab again must then replace
  // the old range of dates.
  await page.clock.setSystemTime(Date.now() + 86_400_000);
  await page.getByRole('tab', { name: 'JOBS' }).click();
  await page.getByRole('tab', { name: 'ANALYTICS' }).click();
  await page.getByRole('button', { name: dates!, exact: true }).waitFor({ state: 'detached' });
  await page.getByRole('heading', { name: 'Age Group' }).waitFor();

  await page.getByRole('button', { name: 'Job post: All Jobs' }).click();
  await page.getByRole('button', { name: 'Accountant' }).first().click();
  await page.getByRole('button', { name: 'Job post: Accountant' }).waitFor();
  await page.getByRole('heading', { name: 'Age Group' }).waitFor();

  // Two months ago there were no calls yet.
  await page.getByRole('button', { name: 'Dates' }).click();
  for (let month = 0; month < 2; month++) await page.getByRole('button', { name: 'Previous month' }).click();
  // A day that is tapped twice is a complete range, so the next tap starts a new one.
  await tapTwice(page.getByRole('button', { name: /\b14\b/ }));
  await page.getByRole('button', { name: /\b15\b/ }).click();
  await page.getByRole('button', { name: 'Apply' }).click();
  await page.getByText('No calls for this filter, please try other filter.').waitFor();
  const request = marketplace.requests.findLast((received) => received.path.startsWith(path))?.body;
  const { job_post_name, start_date, end_date } = request as Record<string, string>;
  // slice(8) leaves the day of a date, so 2024-05-15 would give 15. Equal start and end dates show
  // that a single tap followed by Apply counts as a range of one day.
  assert.deepEqual([job_post_name, start_date?.slice(8), end_date], ['Accountant', '15', start_date]);
});
