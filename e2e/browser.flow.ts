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
  assert(await jobs.isVisible());
});

flow('Pulling the list of job posts down loads it anew', async ({ page, marketplace }) => {
  await startHiring(page);
  await signIn(page);
  await page.getByRole('button', { name: 'Dismiss' }).click();
  await page.getByText('Delivery Boy').waitFor();
  for (const { form } of marketplace.state.jobPosts) if (form.job_title === 'Delivery Boy') form.job_title = 'Courier';

  const tools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    tools.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', { x: 200, y: 350 });
  for (let y = 360; y <= 500; y += 20) await touch('touchMove', { x: 200, y });
  await touch('touchEnd');
  await page.getByText('Courier').waitFor();
});
