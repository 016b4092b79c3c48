import { flow } from './harness/flow';
import { enterPassword, enterPhoneNumber, signIn } from './harness/signIn';

const TABS = ['JOBS', 'RECHARGE', 'POST JOB', 'ANALYTICS', 'SUPPORT'];

flow('An employer signs in, stays signed in and logs out', async ({ page }) => {
  await page.getByLabel('Quenvar').waitFor();
  await enterPhoneNumber(page);
  await enterPassword(page, 'not the password');
  await page.getByText('Invalid password').waitFor();

  await enterPassword(page);
  for (const name of TABS) await page.getByRole('tab', { name }).waitFor();

  await page.reload();
  for (const name of TABS) await page.getByRole('tab', { name }).waitFor();

  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByText('Blue River Foods').waitFor();
  await page.getByRole('menuitem', { name: 'Logout' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await page.getByLabel('Mobile Number').waitFor();

  await page.reload();
  await page.getByLabel('Mobile Number').waitFor();
});

flow('Sign-in says that the marketplace is away, and works once it is back', async (way) => {
  const { page } = way;
  await page.getByLabel('Mobile Number').waitFor();
  await way.stopMarketplace();
  await enterPhoneNumber(page);
  await page.getByText('Network Error').waitFor();

  await way.startMarketplace();
  await signIn(page);
});
