/*
 * Takes employers from the plans to a payment, a call request or a refund, and compares what the
 * page shows with the marketplace's own state. Most of the flows sign in first and then press
 * buttons by their exact names. State and failures are set up before the step that meets them,
 * since the app reads them while it runs. Payments happen inside an iframe, so going back may move
 * the frame, the page or both.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { flow } from './harness/flow';
import { signIn, startHiring } from './harness/signIn';
import { until } from './harness/until';

/**
 * Without `exact`, Playwright matches parts of names, so "Buy Now" would also find "Buy Now:
 * Popular, ₹999".
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** Signs in with a phone number, and opens the plans. */
async function openPlans(page: Page, phone: string): Promise<void> {
  await startHiring(page);
  await signIn(page, phone);
  await page.getByRole('tab', { name: 'RECHARGE' }).click();
  await page.getByRole('heading', { name: 'Pricing' }).waitFor();
}

flow('An employer buys a plan on the web page for payments', async ({ page, marketplace }) => {
  // This is the marketplace's own object and not a copy, so the balance read from it after the
  // payment is the current one.
  const employer = marketplace.state.employers.find(({ userId }) => userId === 4212)!;
  await openPlans(page, employer.phone);
  const payment = page.frameLocator('iframe[title="Payment"]');
  // A second page in the same context shares its storage, and is therefore signed in without a
  // login of its own.
  const otherTab = await page.context().newPage();
  await otherTab.goto(page.url());
  await otherTab.getByRole('tab', { name: 'JOBS', selected: true }).waitFor();

  await page.getByRole('img', { name: '₹999, before ₹1200' }).waitFor();
  await press(page, 'Buy Now: Popular, ₹999');
  // The checkout adds 18% to the price of the plan: 999 × 1.18 = 1178.82.
  await payment.getByText('Popular: ₹1178.82').waitFor();
  await page.keyboard.press('Escape');
  await press(page, 'Buy Now: Popular, ₹999');
  await payment.getByRole('link', { name: 'Pay', exact: true }).click();
  await page.getByRole('heading', { name: 'Payment Successful' }).waitFor();
  assert.equal(employer.walletBalance, 1200);
  // The closed payment page must not keep the keyboard focus.
  await page.keyboard.press('Escape');
  await page.getByRole('tab', { name: 'JOBS', selected: true }).waitFor();
  // Only the page that has paid shows the result.
  assert.equal(await otherTab.getByText('Payment Successful').count(), 0);
});

flow('An employer is asked before paying again, if the web page for payments lost its answer', async (fixture) => {
  const { page, marketplace } = fixture;
  // Set before signing in, so that the first job list already has the post with a pending payment.
  marketplace.state.jobPosts.find(({ employerId }) => employerId === 4212)!.waitsForPlan = true;
  await startHiring(page);
  await signIn(page, marketplace.state.employers.find(({ userId }) => userId === 4212)!.phone);
  const waitingPost = page.getByText('Payment Pending');
  await waitingPost.waitFor();
  await page.getByRole('tab', { name: 'RECHARGE' }).click();
  // Locators are looked up anew at each use, so this one also finds the link in checkouts opened
  // later.
  const pay = page.frameLocator('iframe[title="Payment"]').getByRole('link', { name: 'Pay', exact: true });
  const buy = () => press(page, 'Buy Now: Popular, ₹999');
  // Only the answer gets lost. The order still reaches `success`, which the marketplace's state
  // shows below while the page learns nothing.
  marketplace.failures.fail('/pg/checkout/v2/*/success', { lost: true });
  await buy();
  await pay.click();
  await until(() => marketplace.state.orders.some(({ status }) => status === 'success'));
  // The web page stays empty, so the employer returns to the home, and later reloads the app.
  await pay.waitFor({ state: 'detached' });
  // Leads back inside the frame only, for which `goBack` would wait in vain.
  void page.goBack().catch(() => {});
  await pay.waitFor();
  // This step back leaves the checkout itself, so unlike the one before, it can be awaited.
  await page.goBack();
  await page.getByRole('tab', { name: 'JOBS' }).click();
  // The post no longer waits, which shows that the payment counted although its result never
  // arrived.
  await waitingPost.waitFor({ state: 'detached' });
  // A reload clears whatever the page held in memory, so the question below can't depend on that.
  await page.reload();
  await page.getByRole('tab', { name: 'RECHARGE' }).click();

  const question = page.getByText('Please look at your bank account first.');
  await buy();
  await question.waitFor();
  // NO must not settle the matter: the next attempt to buy has to ask again.
  await press(page, 'NO');
  await question.waitFor({ state: 'detached' });
  await buy();
  await press(page, 'YES');
  // Has to come before the payment, or this answer would be lost as well and no result would
  // appear.
  marketplace.failures.recover();
  await pay.click();
  await page.getByRole('heading', { name: 'Payment Successful' }).waitFor();
  // Nothing is asked after a payment that has reported back.
  await press(page, 'JOBS');
  await page.getByRole('tab', { name: 'RECHARGE' }).click();
  await buy();
  await pay.waitFor();
});

flow('The back key leads through the web checkout, and then to the plans', async ({ page, marketplace }) => {
  const steps = /\?step=(\d)/;
  // Stands in for a payment page with several steps. For `?step=2`, it answers with "Step 2" and a
  // link to `?step=3`. Routing the context covers requests from the iframe too.
  await page.context().route(steps, (route) => {
    const step = Number(steps.exec(route.request().url())?.[1]);
    return route.fulfill({ contentType: 'text/html', body: `<p>Step ${step}</p><a href="?step=${step + 1}">On</a>` });
  });
  await openPlans(page, marketplace.state.employers.find(({ userId }) => userId === 4212)!.phone);
  const payment = page.frameLocator('iframe[title="Payment"]');
  const first = payment.getByText('Popular: ₹1178.82');
  const failing = payment.getByRole('link', { name: 'Let the payment fail' });

  await press(page, 'Buy Now: Popular, ₹999');
  // Changes the link in the current document only. A checkout opened later has its original link
  // again, which the end of this flow needs to reach "Payment Failed".
  await failing.evaluate((link) => link.setAttribute('href', '?step=2'));
  await failing.click();
  await payment.getByText('On').click();
  await payment.getByText('Step 3').waitFor();
  // `goBack` isn't awaited: it waits until the page navigates, but only the frame does.
  void page.goBack().catch(() => {});
  await payment.getByText('Step 2').waitFor();
  // While the iframe has the focus, key presses go to its document. Without the blur, the app
  // wouldn't receive Escape, which here has to lead from step 2 to the first page instead of
  // closing the checkout.
  await page.getByTitle('Payment').blur();
  await page.keyboard.press('Escape');
  await first.waitFor();
  await page.goBack();
  await first.waitFor({ state: 'detached' });

  await press(page, 'Buy Now: Popular, ₹999');
  // The checkout was left after a link in it had been followed, without any result. In the first
  // flow, where it was closed untouched, buying again went straight on.
  await page.getByText('Please look at your bank account first.').waitFor();
  // Goes offline only once the question is on show, so that it's the opening of the checkout that
  // fails.
  await page.context().setOffline(true);
  await press(page, 'YES');
  await page.getByText('Internet connection seems missing').waitFor();
  await page.context().setOffline(false);
  await press(page, 'Retry');
  await first.waitFor();
  await failing.click();
  await page.getByRole('heading', { name: 'Payment Failed' }).waitFor();
  await page.goBack();
  await page.getByRole('tab', { name: 'JOBS', selected: true }).waitFor();
});

flow('A link opens the checkout of a plan, and Back leads to all plans', async ({ page, marketplace }) => {
  const leave = async () => {
    await page.getByText('Payment Methods').waitFor();
    await press(page, 'Back');
    await press(page, 'Yes, leave');
    await page.getByRole('heading', { name: 'Gold' }).waitFor();
  };
  const follow = (offerId: number) => {
    // The link carries single quotes, which isn't valid JSON. `encodeURIComponent` leaves them
    // alone and gives `%7B'sku_id'%3A9%7D` for offer 9.
    const params = encodeURIComponent(`{'sku_id':${offerId}}`);
    const url = `https://zentrovia.example/?activity=pricing&params=${params}&hash=hash-4211`;
    marketplace.phone.send({ type: 'link', kind: 'attribution', url });
  };
  await startHiring(page);
  await signIn(page);
  follow(9);
  await leave();
  // This time, the plans are already loaded when the link arrives.
  follow(11);
  await page.getByText("You've Selected: Gold").waitFor();
  await leave();
  await press(page, 'Back');
  await page.getByRole('tab', { name: 'JOBS', selected: true }).waitFor();
});

flow('An employer with a corporate plan requests a call and buys a top-up', async ({ page, marketplace }) => {
  await openPlans(page, '9876543212');
  // The prefix and the spaces have to be gone in the request: "+91 98765 00000" is sent as
  // "9876500000". The company is sent without being typed, so the form must have filled it in.
  await page.getByLabel('Phone Number').fill('+91 98765 00000');
  await press(page, 'Number of Openings: more');
  // The thank-you note is much shorter than the form, and must not end up above the screen. Only some browsers keep the
  // content in place by themselves, with scroll anchoring.
  await page.addStyleTag({ content: '* { overflow-anchor: none }' });
  await page.setViewportSize({ width: 320, height: 640 });
  const send = page.getByRole('button', { name: 'Request a callback' });
  // Scrolls down to the button first, so that replacing the form with a short note can move the
  // content out of view.
  await send.evaluate((button) => button.scrollIntoView({ block: 'center' }));
  await send.click();
  const thanks = page.getByText('Our representatives will call you shortly');
  // `top` counts from the upper edge of the viewport and is negative for a note above it. The
  // check repeats, as the page may still be scrolling.
  await page.waitForFunction((note) => note!.getBoundingClientRect().top > 56, await thanks.elementHandle());
  const request = marketplace.requests.find(({ path }) => path.includes('callback-requested'));
  assert.deepEqual(request?.body, { company: 'Northwind Logistics', openings: 2, phone: '9876500000' });

  await press(page, 'Top-up Now');
  await press(page, 'Add Job Posts: more');
  await page.getByLabel('Add DB Unlocks', { exact: true }).fill('25');
  await page.getByText('Total Price : ₹600').waitFor();
  await press(page, 'Buy Now');
  await page.getByText('Payment Methods').waitFor();
  // The same 18% applies to top-ups: 600 × 1.18 = 708.
  await page.getByText('PAY ₹708').waitFor();
  // `count` doesn't wait, so it may only run once the checkout is there.
  assert.equal(await page.getByText('Total Price').count(), 0);
});

flow(
  'Returning to the plans logs their events again, keeps typed text and allows another request for a call',
  async ({ page, marketplace }) => {
    const sections = [
      'offer_bar_shown',
      'why_pay_for_zentrovia_shown',
      'customers_section_shown',
      'employer_reviews_shown',
      'faqs_shown',
    ];
    // Compares exact counts, so a section logged twice in one visit fails as surely as a missing
    // one. The events are read afresh on each call, because `until` repeats it.
    const areEventsLogged = (times: number) => {
      const names = (marketplace.state.events as { event_name: string }[]).map(({ event_name }) => event_name);
      return sections.every((section) => names.filter((name) => name === section).length === times);
    };
    const returnToPlans = async () => {
      await page.getByRole('tab', { name: 'JOBS' }).click();
      await page.getByRole('tab', { name: 'RECHARGE' }).click();
    };
    const company = page.getByLabel('Company Name');

    await openPlans(page, '9876543212');
    await until(() => areEventsLogged(1));
    await company.fill('Northwind Retail');
    await returnToPlans();
    await until(() => areEventsLogged(2));
    assert.equal(await company.inputValue(), 'Northwind Retail');

    await press(page, 'Request a callback');
    await page.getByText('Our representatives will call you shortly').waitFor();
    await returnToPlans();
    await until(() => areEventsLogged(3));
    // Once a request is sent, the form starts over: the typed "Northwind Retail" gives way to the
    // name filled in at first.
    assert.equal(await company.inputValue(), 'Northwind Logistics');
  },
);

flow('An employer requests a refund and gets a ticket', async ({ page, marketplace }) => {
  const { state } = marketplace;
  // Leaves employer 4213 only the posts whose id is divisible by 9, so 18 would stay and 19 would
  // go. Posts of other employers are kept. It happens before signing in, so the app never loads
  // the longer list.
  state.jobPosts = state.jobPosts.filter(({ id, employerId }) => employerId !== 4213 || id % 9 === 0);
  await startHiring(page);
  await signIn(page, '9876543212');
  await press(page, 'Initiate refund');
  await page.getByLabel('Reason').fill('Nobody called');
  await page.getByLabel('Account number').fill('50100012345678');
  await page.getByLabel('Account type: Choose').click();
  await page.getByText('Savings').click();
  const code = page.getByLabel('IFSC code');
  // An IFSC code has eleven characters, so these five are refused on submitting. The full code
  // below is accepted in lower case.
  await code.fill('hdfc0');
  await press(page, 'Submit');
  await page.getByText('Please enter a valid IFSC code').waitFor();
  await code.fill('hdfc0001234');
  await press(page, 'Submit');
  await page.getByText('Ticket ID: RF4213').waitFor();
  await press(page, 'Okay');
  await page.getByText('100% Refund Available').waitFor({ state: 'detached' });
});
