/*
 * Signs an employer in through push messages alone, and checks that the hold screen survives a
 * reload and Escape until the employer logs out. Both messages and taps go through the same page,
 * with `push` building the nested payload.
 */
import type { Marketplace } from '@marketplace/marketplace';
import { flow } from './harness/flow';

/** Sends a push message that signs in the employer with the given hash and opens the home. */
const push = ({ phone }: Marketplace, title: string, hash: string) =>
  phone.send({
    type: 'push',
    message: {
      data: {
        notif_ref: title,
        notification: JSON.stringify({
          title,
          body: 'Have a look',
          ctas: '{"0":"{\\"id\\":\\"1\\",\\"title\\":\\"Open\\"}"}',
        }),
        activity_params: '{"activity":"Dashboard"}',
        user_hash: hash,
      },
    },
  });

flow('A push message signs in, and an employer on hold can only log out', async ({ page, marketplace }) => {
  await page.getByText('Select language').waitFor();
  push(marketplace, 'New candidates', 'hash-4216');
  push(marketplace, 'Another one', 'hash-4216');
  await page.getByRole('button', { name: 'New candidates' }).waitFor();
  // Two messages with the same action may be on show, and Playwright refuses to click a locator
  // that matches several elements.
  await page.getByRole('button', { name: 'Open' }).first().click();
  await page.getByText('Account on hold').waitFor();

  await page.reload();
  await page.getByText('Account on hold').waitFor();
  await page.keyboard.press('Escape');
  push(marketplace, 'Still there?', 'hash-4216');
  await page.getByRole('button', { name: 'Still there?' }).waitFor();
  await page.getByRole('button', { name: 'Close and log out' }).click();
  await page.getByLabel('Mobile Number').waitFor();
  // Logging out also has to remove the message that was still on show.
  await page.getByRole('button', { name: 'Still there?' }).waitFor({ state: 'detached' });
});
