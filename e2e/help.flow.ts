import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { flow } from './harness/flow';
import { signIn, startHiring } from './harness/signIn';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** Heights (px) of the phone's status bar and navigation bar, which cover the page. */
const systemBars = { top: 40, bottom: 48 };

async function showSystemBars(page: Page): Promise<void> {
  const browser = await page.context().newCDPSession(page);
  const insets = { ...systemBars, topMax: systemBars.top, bottomMax: systemBars.bottom };
  await browser.send('Emulation.setSafeAreaInsetsOverride' as never, { insets } as never);
}

flow('An employer reads help articles, and chats with the support desk', async ({ page, marketplace }) => {
  await startHiring(page);
  await signIn(page);
  await page.getByRole('tab', { name: 'SUPPORT' }).click();
  await press(page, 'FAQ');
  await press(page, 'General Issues');
  await press(page, "Where do I find a candidate's details?");
  await page.getByText('Everybody you have unlocked').waitFor();
  await press(page, 'Helpful');
  await page.getByText('Thank you for the feedback').waitFor();
  await page.keyboard.press('Escape');
  await press(page, 'Back');

  await press(page, 'Search');
  await page.getByRole('textbox', { name: 'Search' }).fill('refund ');
  await press(page, 'After a payment: does my recharge expire, and can I get a refund?');
  await showSystemBars(page);
  await press(page, 'Chat with us');
  await page.getByLabel('Your message').fill('I need a refund');
  await press(page, 'Send');
  await page.getByText('Shall we look at it together?').waitFor();
  const [first, last] = await Promise.all(
    ['Close', 'Send'].map((name) => page.getByRole('button', { name, exact: true }).boundingBox()),
  );
  assert.ok(first!.y >= systemBars.top && last!.y + last!.height <= page.viewportSize()!.height - systemBars.bottom);
  await press(page, 'Close');
  assert.equal(marketplace.state.conversations.get('4211')?.[0]?.text, 'I need a refund');
});

flow('An employer comments on a hiring tip', async ({ page, marketplace }) => {
  await startHiring(page);
  await signIn(page, '9876543211');
  await page.getByRole('button', { name: 'Unlock Database' }).first().click();
  await press(page, 'Tips');
  await page.frameLocator('iframe[title="Tips"]').getByRole('button', { name: 'Comments' }).nth(1).click();
  await page.getByText('Be the first one to comment').waitFor();
  await page.getByLabel('Comment here').fill('It works');
  await press(page, 'Send');
  // The field has to be empty first, because the text would be found there, too.
  await page.locator('[aria-label="Comment here"]:placeholder-shown').waitFor();
  await page.getByText('It works', { exact: true }).waitFor();
  assert.deepEqual(
    marketplace.state.comments.map(({ element_id, comment_text }) => [element_id, comment_text]),
    [[2, 'It works']],
  );
});
