/*
 * Plays through payments that fail, succeed, stay pending or succeed late. Buttons of the
 * simulated payment page decide how an attempt ends, while settleOrder changes an order on the
 * marketplace without the page being told, so the app has to find out by itself. Two helpers bring
 * a flow to its checkout: one follows a campaign link, the other starts from a job post that needs
 * a plan and leaves its payment pending.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Marketplace } from '@marketplace/marketplace';
import { settleOrder } from '@marketplace/records/orders';
import { flow } from './harness/flow';
import { signIn, startHiring } from './harness/signIn';
import { tapTwice } from './harness/tapTwice';

/**
 * Exact names are needed here: a loose “Pay” would also match Paytm and Retry Payment.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** Opens the checkout of a plan through a campaign link. */
async function followOffer(page: Page, { phone }: Marketplace): Promise<void> {
  const url = `https://zentrovia.example/?activity=checkout&params={'offer_id':9}&hash=hash-4211`;
  phone.send({ type: 'link', kind: 'attribution', url });
  await page.getByText('PAY ₹1,178.82').waitFor();
}

flow(
  'An employer buys a plan after a failed payment, and sees it in the wallet history',
  async ({ page, marketplace }) => {
    await startHiring(page);
    await signIn(page);
    await followOffer(page, marketplace);
    // The second tap must neither close the list again nor choose the bank that appears under the finger.
    await tapTwice(page.getByRole('button', { name: 'View All: Net Banking' }));
    await press(page, 'Close');
    await press(page, 'Paytm');
    await page.getByRole('button', { name: 'Let the payment fail' }).waitFor();
    // The method that was pressed stays marked while its payment is open.
    assert.equal(await page.locator('[aria-pressed="true"]').getAttribute('aria-label'), 'Paytm');
    await press(page, 'Let the payment fail');
    await page.getByText('Oops, the payment failed. Please try again.').waitFor();
    await press(page, 'Retry Payment');

    // A card that is already listed needs just its CVV.
    await page.getByRole('radio', { name: /^HDFC Bank visa/ }).click();
    await page.getByLabel('CVV').fill('123');
    await press(page, 'PAY ₹1,178.82');
    await press(page, 'Pay');
    await page.getByText('Payment Successful').waitFor();
    // The home and the side menu behind this screen show the same balance.
    await page.getByText('₹1450').last().waitFor();
    await press(page, 'JOBS');

    await press(page, 'Menu');
    await page.getByRole('menuitem', { name: 'My Transactions' }).click();
    await page.getByText('+ ₹1200').waitFor();
    await press(page, 'Filter');
    await press(page, 'My Payments');
    // The count below doesn't wait. The call entries must be gone and a recharge shown before it,
    // or it could read the list from before the filter.
    await page.getByText('Candidate Call for').first().waitFor({ state: 'detached' });
    await page.getByText('Wallet Recharge').first().waitFor();
    assert.equal(await page.getByText('Wallet Recharge').count(), 2);

    // The second tap must not open the home's menu, whose button appears under the finger.
    await tapTwice(page.getByRole('button', { name: 'Back', exact: true }));
    await press(page, 'Menu');
  },
);

/** Chooses a plan for a job post that needs one. The payment stays pending. */
async function payForDraft(page: Page): Promise<void> {
  await startHiring(page);
  await signIn(page, '9876543217');
  await press(page, 'Recharge Later');
  await press(page, 'Dismiss');
  await press(page, 'Choose a Plan');
  await page.getByRole('button', { name: 'Buy Now' }).first().click();
  await page.getByText('PAY ₹588.82').waitFor();
  await press(page, 'BluePay');
  await press(page, 'Let the payment hang');
  await page.getByRole('heading', { name: 'Payment Pending' }).waitFor();
}

flow('A pending payment is followed, and then opens the job post that needs it', async ({ page, marketplace }) => {
  await payForDraft(page);
  const [order] = marketplace.state.orders;
  // Settles the order on the marketplace while the page shows it as pending. No button is pressed
  // after this.
  settleOrder(marketplace.state, order?.id ?? '', 'success');
  // Accepts a hidden heading too, because the job post may already have opened in front of it.
  await page.getByRole('heading', { name: 'Payment Successful', includeHidden: true }).waitFor({ state: 'attached' });
  await page.locator('input[value="Delivery Boy"]').waitFor();
});

flow('The home notices a late payment when the app comes back to it', async ({ page, marketplace }) => {
  await payForDraft(page);
  // Leaves the pending payment, so that the order succeeds while the home is in front and not the
  // screen that follows it.
  await page.keyboard.press('Escape');
  const draft = page.getByRole('button', { name: 'Choose a Plan', exact: true });
  await draft.waitFor();
  await press(page, 'Recharge Later');
  settleOrder(marketplace.state, marketplace.state.orders[0]?.id ?? '', 'success');
  // The page isn't really hidden during the test, so the event is sent by hand to act as the
  // return to the app.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await page.getByText('Payment Successful').waitFor();
  await draft.waitFor({ state: 'detached' });
  assert.equal(await page.getByText('Job Post Rejected!!').count(), 0);
});

flow(
  'An employer is warned before paying twice, if a pending payment succeeds during the second one',
  async (fixture) => {
    const { page, marketplace } = fixture;
    await startHiring(page);
    await signIn(page);
    await followOffer(page, marketplace);
    await press(page, 'Paytm');
    await press(page, 'Let the payment hang');
    await page.getByRole('heading', { name: 'Payment Pending' }).waitFor();
    // Trying again while the first payment is pending could charge the employer twice. The app
    // first asks, and the checkout returns after YES.
    await press(page, 'Retry Payment');
    await page.getByText('Please look at your bank account first.').waitFor();
    await press(page, 'YES');
    await page.getByText('PAY ₹1,178.82').waitFor();

    // A link opens another screen above the checkout. The back key closes that screen, not the checkout.
    const url = 'https://zentrovia.example/?activity=profile&hash=hash-4211';
    marketplace.phone.send({ type: 'link', kind: 'attribution', url });
    await page.getByText('PAY ₹1,178.82').waitFor({ state: 'hidden' });
    // The checkout must be hidden by then, or the key could reach it before the other screen is in
    // front.
    await page.keyboard.press('Escape');
    await page.getByText('PAY ₹1,178.82').waitFor();
    // If the checkout had handled the key as well, it would now ask whether to leave.
    assert.equal(await page.getByText('Are you sure you want to leave?').count(), 0);

    // The first order succeeds on the marketplace after the checkout is open again, so the app
    // learns of it just when the second payment starts.
    settleOrder(marketplace.state, marketplace.state.orders[0]?.id ?? '', 'success');
    await press(page, 'Paytm');
    await page.getByText('Your earlier payment for this plan went through.').waitFor();
    await press(page, 'NO');
    await page.getByRole('heading', { name: 'Payment Successful' }).waitFor();
    // NO gives up the second payment: its order exists but stays pending, and the employer has
    // paid once.
    assert.deepEqual(
      marketplace.state.orders.map(({ status }) => status),
      ['success', 'pending'],
    );
  },
);
