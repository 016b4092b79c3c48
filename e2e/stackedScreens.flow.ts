/*
 * Opens screens above one another through links, and checks that the covered ones keep their
 * filters, typed text and open questions. Covered screens stay in the page, so the locators pick
 * out visible elements. A link to something that is already open brings its screen to the front
 * with its state, and going back shows the one beneath. The steps of a flow therefore depend on
 * the stack that the earlier ones have built.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Marketplace } from '@marketplace/marketplace';
import { createOrder } from '@marketplace/records/orders';
import { flow } from './harness/flow';
import { signIn, startHiring } from './harness/signIn';

/**
 * `exact` makes a text match in full and by case, which keeps `Apply` and `APPLY` apart; it has no
 * effect on a pattern. `first` avoids Playwright's error when several elements match.
 */
const visible = (page: Page, role: 'button' | 'checkbox' | 'radio' | 'tab', name: string | RegExp) =>
  page.getByRole(role, { name, exact: true }).filter({ visible: true }).first();
const press = (page: Page, name: string | RegExp) => visible(page, 'button', name).click();

/** Opens a campaign link that leads to a screen. */
function follow({ phone }: Marketplace, activity: string, params: object = {}): void {
  // The parameters travel as JSON with single quotes: `{ id: 1002 }` becomes `{'id':1002}` before
  // it is encoded for the URL.
  const query = encodeURIComponent(JSON.stringify(params).replaceAll('"', "'"));
  const url = `https://zentrovia.example/?activity=${activity}&params=${query}&hash=hash-4211`;
  phone.send({ type: 'link', kind: 'attribution', url });
}

const heading = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true }).filter({ visible: true });

flow(
  'Candidate lists of several jobs keep their filters while others are above them',
  async ({ page, marketplace }) => {
    await startHiring(page);
    await signIn(page);
    await press(page, 'Dismiss');
    await press(page, 'Unlock Database');
    await page.getByText('Rating the Recommendations').waitFor();
    await press(page, 'Close');
    await press(page, 'Filters');
    await press(page, 'Gender');
    await visible(page, 'checkbox', 'Female').click();

    // The filter panel of the database is left open here, with Female chosen but not yet applied.
    // That happens only after two other lists have been above it.
    follow(marketplace, 'viewcandidates', { id: 1002 });
    await page.getByText('Hiring using database').waitFor();
    await press(page, 'Close');
    await press(page, 'Filter');
    await visible(page, 'checkbox', 'Male').click();
    follow(marketplace, 'viewcandidates', { id: 1003 });
    await heading(page, 'Telecaller').waitFor();
    await page.goBack();
    await visible(page, 'button', 'APPLY').waitFor();
    // The link brings the open list of this job to the front. The choice in its filter is still there.
    follow(marketplace, 'viewcandidates', { id: 1002 });
    await press(page, 'Filter');
    await press(page, 'APPLY');
    await heading(page, 'Sales Executive').waitFor();
    await visible(page, 'button', 'Filter, applied').waitFor();
    // Female was chosen in the database's list, so it mustn't show up in the list of this job.
    assert.equal(await page.getByText('Female', { exact: true }).filter({ visible: true }).count(), 0);

    await page.goBack();
    await press(page, 'Apply');
    await page
      .getByText(/^Female/)
      .filter({ visible: true })
      .first()
      .waitFor();
    assert.equal(await page.getByText(/^Male/).filter({ visible: true }).count(), 0);

    // The response to this unlock arrives while the candidates of another job are in front.
    marketplace.failures.fail('*/candidate-unlock', { delay: 1000 });
    await press(page, /^View Phone Number/);
    // The link is followed without waiting for the unlock, whose response is a second late. The
    // list beneath must still count it.
    follow(marketplace, 'viewcandidates', { id: 1002 });
    await heading(page, 'Sales Executive').waitFor();
    await page.goBack();
    await visible(page, 'tab', 'Unlocked (1)').waitFor();
    await visible(page, 'button', /^Message/).waitFor();
  },
);

flow('Plans and checkouts keep typed text while links open screens above them', async ({ page, marketplace }) => {
  const leaveCheckout = async () => {
    await press(page, 'Back');
    await press(page, 'Yes, leave');
  };
  await startHiring(page);
  await signIn(page);
  follow(marketplace, 'pricing');
  await page.getByLabel('Phone Number').fill('9000000001');
  follow(marketplace, 'checkout', { offer_id: 9 });
  await page.getByText('PAY ₹1,178.82').waitFor();
  // Going back to the plans requests them again. The typed number is compared after that response,
  // to show that it outlasts the new data.
  const plans = page.waitForResponse(/plans\/v2/);
  await leaveCheckout();
  await plans;
  assert.equal(await page.getByLabel('Phone Number').inputValue(), '9000000001');

  follow(marketplace, 'checkout', { offer_id: 9 });
  await page.getByRole('radio', { name: /^HDFC Bank visa/ }).click();
  await page.getByLabel('CVV').fill('123');
  follow(marketplace, 'pricing');
  await heading(page, 'Pricing').waitFor();
  assert.equal(await page.getByLabel('Phone Number').inputValue(), '9000000001');
  // The order is written straight into the marketplace's state and nothing here pays it, so its
  // status screen shows a pending payment.
  const { id: order_id } = createOrder(marketplace.state, { userId: 4211, offerId: '7', amount: 499 });
  follow(marketplace, 'paymentstatus', { order_id });
  await heading(page, 'Payment Pending').waitFor();
  await press(page, 'Back');
  await heading(page, 'Pricing').waitFor();
  // The link has put Pricing above the checkout, so this second Back leads to the checkout of
  // offer 9.
  await press(page, 'Back');
  await visible(page, 'button', 'PAY ₹1,178.82').waitFor();

  follow(marketplace, 'checkout', { offer_id: 11 });
  await page.getByText('PAY ₹2,948.82').waitFor();
  await press(page, 'Paytm');
  await press(page, 'Let the payment hang');
  await heading(page, 'Payment Pending').waitFor();
  await press(page, 'Retry Payment');
  const question = page.getByText('Please look at your bank account first.');
  await question.waitFor();

  // The link brings the open checkout of this plan to the front. The question belongs to the other checkout.
  follow(marketplace, 'checkout', { offer_id: 9 });
  await question.waitFor({ state: 'detached' });
  await visible(page, 'button', 'PAY ₹1,178.82').waitFor();
  assert.equal(await page.getByLabel('CVV').inputValue(), '123');
  // Leaving this checkout uncovers the one of offer 11, where the question has to be open again.
  await leaveCheckout();
  await question.waitFor();
  await press(page, 'YES');
  await visible(page, 'button', 'PAY ₹2,948.82').waitFor();
});

flow('Suggested requirements and the profile keep typed text while others are above them', async (fixture) => {
  const { page, marketplace } = fixture;
  const suggest = (job: number) =>
    marketplace.phone.send({ type: 'link', kind: 'dynamic', url: `https://zentrovia.example/iqt-suggestions/${job}` });
  // Locators are evaluated at each use, so these two find the field of whichever screen is in
  // front at that moment.
  const salary = page.getByLabel('Minimum salary').filter({ visible: true });
  const name = page.getByPlaceholder('Add Comany Name').filter({ visible: true });
  await startHiring(page);
  await signIn(page);
  suggest(1001);
  await visible(page, 'radio', /^Current selection/).click();
  await salary.fill('12000');
  follow(marketplace, 'profile');
  await press(page, 'Edit: Company Details');
  await name.fill('Blue River Kitchen');
  suggest(1002);
  await salary.waitFor();
  assert.notEqual(await salary.inputValue(), '12000');

  follow(marketplace, 'profile');
  await name.waitFor();
  assert.equal(await name.inputValue(), 'Blue River Kitchen');
  await page.goBack();
  await salary.waitFor();
  suggest(1001);
  // This waits for the value instead of reading the field at once, because the form of job 1002
  // may still be visible right after the link.
  await page.locator('input[value="12000"]').filter({ visible: true }).waitFor();
});
