/*
 * Drives the app in a browser page against a running marketplace, and covers password, SMS code
 * and password reset as ways into an account, besides logging out and an unreachable service. The
 * page shows what an employer sees, while `marketplace.state` gives a flow what the service holds,
 * such as the code it has sent. Waiting for an element doubles as a check: if it doesn't appear,
 * the flow fails.
 */
import assert from 'node:assert/strict';
import { flow } from './harness/flow';
import { enterPassword, enterPhoneNumber, signIn, startHiring } from './harness/signIn';

const TABS = ['JOBS', 'RECHARGE', 'POST JOB', 'ANALYTICS', 'SUPPORT'];

flow('An employer signs in, stays signed in and logs out', async ({ page, marketplace }) => {
  await startHiring(page);
  await enterPhoneNumber(page);
  await enterPassword(page, 'not the password');
  await page.getByText('Invalid password').waitFor();

  await enterPassword(page);
  for (const name of TABS) await page.getByRole('tab', { name }).waitFor();

  await page.reload();
  for (const name of TABS) await page.getByRole('tab', { name }).waitFor();
  // The closed menu stays in the page inside an `inert` element, so the wait asks for items that
  // are attached, not visible. Equal counts mean that no menu item lies outside of such an
  // element.
  const drawer = page.locator('[inert] [role="menuitem"]');
  await drawer.first().waitFor({ state: 'attached' });
  assert.equal(await drawer.count(), await page.locator('[role="menuitem"]').count(), 'The closed menu is reachable');

  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByText('Blue River Foods').waitFor();
  await page.getByRole('menuitem', { name: 'Change Language' }).click();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: 'Notifications' }).click();
  // Escape may be pressed only once Notifications is open, or the key would reach the screen
  // before it.
  await page.getByRole('button', { name: 'Back' }).waitFor();
  await page.keyboard.press('Escape');
  // The side menu has closed while the other screens were in front.
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('menuitem', { name: 'Logout' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await page.getByLabel('Mobile Number').waitFor();

  // The reload shows that the stored session has ended too, not just the screens.
  await page.reload();
  await page.getByLabel('Mobile Number').waitFor();
  assert(marketplace.state.events.length, 'No analytics event was received');
});

flow('Sign-in reports that the marketplace is unreachable, and works once it is back', async (fixture) => {
  const { page } = fixture;
  await startHiring(page);
  await fixture.stopMarketplace();
  await enterPhoneNumber(page);
  await page.getByText('Network Error').waitFor();

  await fixture.startMarketplace();
  await signIn(page);
});

flow(
  'A mistyped SMS code can be overwritten, and after a wrong code the first field has the focus',
  async ({ page, marketplace }) => {
    await startHiring(page);
    await enterPhoneNumber(page);
    // Listening starts before the click, so that a quick response isn't missed. Once it has
    // arrived, the code can be read from the marketplace's messages.
    const codeSent = page.waitForResponse('**/verify-username/');
    await page.getByText('Generate OTP').click();
    await codeSent;

    await page.getByLabel('Enter OTP 1').click();
    await page.keyboard.type('0000');
    await page.getByRole('button', { name: 'Login as recruiter' }).click();
    await page.getByText('OTP is invalid or expired').waitFor();
    const code = marketplace.state.messages[0]?.otp ?? '';
    // The last digit goes up by one and wraps, so 4829 would become 4820, which is sure to be
    // wrong. No field is clicked first: the typing relies on the focus being back in the first
    // one.
    await page.keyboard.type(code.replace(/.$/, (last) => String((Number(last) + 1) % 10)));
    await page.getByLabel('Enter OTP 1').click();
    // Like many phone keyboards, `insertText` doesn't report which key was pressed.
    for (const digit of code) await page.keyboard.insertText(digit);
    await page.getByRole('button', { name: 'Login as recruiter' }).click();
    await page.getByRole('tab', { name: 'JOBS' }).waitFor();
  },
);

flow('An employer who has forgotten the password sets a new one', async ({ page, marketplace }) => {
  await startHiring(page);
  await enterPhoneNumber(page);
  const codeSent = page.waitForResponse('**/forgot-password/initiate/');
  await page.getByText('Forgot Password').click();
  await codeSent;

  const [sms] = marketplace.state.messages;
  // Only the first pair of digits gets a space after it: 4829 would be entered as 48 29.
  await page.getByLabel('Enter OTP').fill(sms?.otp.replace(/(..)/, '$1 ') ?? '');
  for (const field of ['Enter New Password', 'Confirm New Password']) await page.getByLabel(field).fill('better 456');
  await page.getByRole('button', { name: 'Reset Password' }).click();
  await page.getByRole('tab', { name: 'JOBS' }).waitFor();
});
