/*
 * Drives the store of the payment status page against a simulated marketplace whose orders a test
 * can settle, and whose answers it can replace. A test opens the page with an order, settles that
 * order or sets an answer, and then waits for the outcome, the navigation, the toasts and the
 * reported events. The order, the store and the function that closes the page are shared variables
 * that are renewed before each test. Navigation is replaced by spies, so a test decides which
 * screen counts as being in front. Later groups cover retries, and the web checkout with its check
 * of earlier orders for the same plan.
 */
import { doubts } from '@/api/doubts';
import { callGetUserConfigAPI } from '@/api/employerConfiguration';
import { AppConstants } from '@/core/AppConstants';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { navigation } from '@/core/navigation/navigation';
import { waitCount } from '@/core/navigation/showWait';
import { readParams } from '@/core/navigation/useRouteParams';
import { question } from '@/core/question';
import { forgetAccountData } from '@/core/session/accountData';
import { storageKeys } from '@/core/session/keys';
import { toast } from '@/core/showToast';
import { getStore } from '@/core/stores/useStore';
import { storage } from '@/platform/storage';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { checkoutPlanOf } from './CheckoutPlan';
import { ordersInDoubt } from './ordersInDoubt';
import { proceedToCheckout } from './proceedToCheckout';
import { createOrder, settleOrder } from '@marketplace/records/orders';
import { useMarketplace } from '@marketplace/testing';
import { hurryTimers } from '../../../jest/hurryTimers';
import { signInAs } from '../../../jest/signInAs';
import { answerQuestion } from '../../../jest/answerQuestion';
import { waitFor } from '../../../jest/waitFor';
import { paymentStatusParams, type PaymentStatusRouteParams, PaymentStatusStore } from './PaymentStatusStore';

hurryTimers();
const marketplace = useMarketplace();
const STATUS = '*/get-payment-status/*';

/**
 * Both spies swallow the navigation, so the store stays alive after it has led elsewhere, and a
 * test can go on using it.
 */
const replace = jest.spyOn(navigation, 'replace').mockReturnValue();
const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue();
const screenInFront = jest.spyOn(navigation, 'screenInFront');

/**
 * `payment_details` is a JSON string inside `pgData`, as the checkout's parameters carry it. The
 * amount is the price without GST: 499 with 18 percent gives 588.82.
 */
const plan = (amount: number) => ({
  pgData: { payment_details: JSON.stringify({ amount, offer_id: 7 }) },
  gstPercent: 18,
});

/**
 * The plan under which `ordersInDoubt` files the orders of these tests. It must be derived with
 * `checkoutPlanOf`, as the store does on opening, so that both mean the same plan.
 */
const bought = checkoutPlanOf(plan(499))!;

let store: PaymentStatusStore;
let order_id: string;
/**
 * Does nothing until a page has been opened, so that the cleanup can call it after any test.
 */
let leave = () => {};

beforeEach(() => {
  localStorage.clear();
  signInAs(4211);
  store = new PaymentStatusStore();
  order_id = createOrder(marketplace.state, { userId: 4211, offerId: '7', amount: 499 }).id;
  // This clears the recorded calls but keeps the spies' return values. The screen in front
  // therefore has to be set again below, since some tests put another one there.
  jest.clearAllMocks();
  screenInFront.mockReturnValue('status-1');
});
// Leaving the page cancels its scheduled poll, which could otherwise send requests during the next
// test.
afterEach(() => {
  leave();
  forgetAccountData();
});

/**
 * The default is evaluated at each call, so it takes the current `order_id` even after a test has
 * created another order. The key equals the one that `screenInFront` returns by default, which
 * puts the page in front.
 */
const open = (params: PaymentStatusRouteParams = { order_id }) => {
  leave = store.open(params, 'status-1');
};
const statusRequests = () => marketplace.requests.filter(({ path }) => path.includes('get-payment-status')).length;
const events = () => marketplace.state.events.map((event) => (event as { event_name: string }).event_name);

it('polls until a payment has succeeded, and reopens the job post that was waiting for the plan', async () => {
  await storage.set(storageKeys.CHOOSE_PLAN_DRAFT, '1003');
  open({ ...plan(499), order_id });
  // A second request proves that polling has begun, because the first one is sent by opening the
  // page.
  await waitFor(() => expect(statusRequests()).toBeGreaterThan(1));
  // 499 plus 18 percent is 588.82, and the store cuts off the fraction. The amount is known while
  // the payment is still pending, because it comes from the parameters.
  expect([store.outcome, store.failedAmount]).toEqual(['pending', 588]);
  settleOrder(marketplace.state, order_id, 'success');
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('FormMain', { job_id: '1003' }));
  expect([store.outcome, AppConstants.IS_PAYMENT_DONE]).toEqual(['successful', true]);
  await waitFor(() => expect(store.upsellData).toMatchObject({ upsell_sku_id: 11 }));
  await waitFor(() => expect(UserConfigurationModel.response.employer_configuration?.wallet_balance).toBe(850));
  expect(await storage.get(storageKeys.CHOOSE_PLAN_DRAFT)).toBeNull();
});

it.each([
  ['opens the job post that was waiting for the plan', true, [['FormMain', { job_id: '1003' }]]],
  ['opens no job post that has got its plan before', false, []],
])('after a payment, %s', async (_, waitsForPlan, opened) => {
  marketplace.state.jobPosts.find(({ id }) => id === 1003)!.waitsForPlan = waitsForPlan;
  // The store looks for the job post in the home's list, so that list has to be loaded before the
  // payment succeeds.
  await getStore(HomeStore).callGetJobsAPI();
  await storage.set(storageKeys.CHOOSE_PLAN_DRAFT, '1003');
  settleOrder(marketplace.state, order_id, 'success');
  open();
  // The draft is removed in both cases, after the decision whether to navigate. Once it is gone,
  // the recorded calls are final, even if there are none.
  await waitFor(async () => expect(await storage.get(storageKeys.CHOOSE_PLAN_DRAFT)).toBeNull());
  expect(navigate.mock.calls).toEqual(opened);
});

it.each([
  ['the new balance', {}, '₹850', '850'],
  ['no balance, but reports the former one, if the new one can’t be loaded', { status: 500 }, '', '250'],
])('shows %s after a payment', async (_, answer, balance, amount) => {
  const report = jest.spyOn(AppAnalytics, 'trackSingularEvent');
  // Loads the former balance first. Without it, there would be no 250 to report when the request
  // after the payment fails.
  await callGetUserConfigAPI();
  marketplace.fail('*/employer-configuration/extra/', answer);
  settleOrder(marketplace.state, order_id, 'success');
  open();
  await waitFor(() => expect(report).toHaveBeenCalledWith('payment_amount', { amount }));
  // The user id shows that the rest of the configuration survives a failed reload, though the
  // balance is no longer shown.
  expect(UserConfigurationModel).toMatchObject({ balance, response: { user_id: 4211 } });
});

it('leads back to the checkout of the same plan after a failure', async () => {
  settleOrder(marketplace.state, order_id, 'failure');
  open({ ...plan(499), coupon_code: 'DIWALI', order_id });
  // The checkout opens without a tap here: the page is in front, the plan is known, and the web
  // checkout is off. It takes the place of the status page, and `previousOrderId` tells it which
  // order to check before another payment.
  await waitFor(() => expect(replace).toHaveBeenCalled());
  const sold = { ...plan(499), coupon_code: 'DIWALI', isNewUser: false };
  const failure = { showPaymentFailure: true, previousOrderId: order_id };
  expect(replace).toHaveBeenCalledWith('PaymentOptions', { ...sold, ...failure }, 'status-1');
});

describe('treats a payment as failed only if the service says so', () => {
  it.each([
    ['a server error', { status: 500 }, 'pending', true],
    ['a busy service', { status: 429 }, 'pending', true],
    ['an empty answer', { body: '' }, 'pending', true],
    ['status 202 without a payment status', { status: 202, body: {} }, 'pending', true],
    ['an unknown status', { body: { status: 'on its way' } }, 'pending', true],
    ['an expired session', { status: 401 }, 'pending', true],
    ['a refusal', { status: 404 }, 'pending', true],
    ['an error in the answer', { body: { error: 'No such order' } }, 'pending', true],
    ['an unauthorised payment', { body: { status: 'unauthorized' } }, 'failed', false],
  ])('%s', async (_, answer, outcome, asksAgain) => {
    marketplace.fail(STATUS, answer);
    // Opened without a plan, so even a real failure has no checkout to lead to, and `replace` must
    // stay unused in every row.
    open();
    // A new store is already pending, so for most rows this holds before any answer has arrived.
    // The wait for a second request is what shows that the answer was handled and polling went on.
    await waitFor(() => expect(store.outcome).toBe(outcome));
    if (asksAgain) await waitFor(() => expect(statusRequests()).toBeGreaterThan(1));
    expect([store.outcome, store.isAsking, replace.mock.calls]).toEqual([outcome, asksAgain, []]);
  });

  it('no connection', async () => {
    marketplace.fail(STATUS, { drop: true });
    open();
    await waitFor(() => expect(store.frame).toMatchObject({ showErrorValue: 2, showTryAgain: true }));
    marketplace.recover();
    settleOrder(marketplace.state, order_id, 'success');
    // Being offline ends the polling, unlike other failed requests, so the status has to be
    // requested again explicitly. That also clears the error.
    await store.fetchPaymentStatus(true);
    expect([store.outcome, store.frame.showErrorValue]).toEqual(['successful', null]);
  });
});

it('requests the status at most eleven times, and once more when the page comes back to the front', async () => {
  open();
  await waitFor(() => expect(store.isAsking).toBe(true));
  await waitFor(() => expect(store.isAsking).toBe(false));
  // One request on opening plus ten polls. `comeBack` then sends the twelfth without resetting the
  // count, so another pending answer wouldn't start a new series of polls.
  expect([statusRequests(), store.outcome]).toEqual([11, 'pending']);
  await waitFor(() => expect(events().filter((name) => name === 'payment_status_pending')).toHaveLength(11));
  settleOrder(marketplace.state, order_id, 'success');
  store.comeBack();
  await waitFor(() => expect([store.outcome, statusRequests()]).toEqual(['successful', 12]));
});

it('opens no other page after it has been left, but shows a toast about a successful payment', async () => {
  toast.text = '';
  // The delay leaves time to close the page while its request is under way. A failure that arrives
  // after that is dropped silently, whereas a success is still announced and ends the doubt about
  // the order.
  marketplace.fail(STATUS, { body: { status: 'failure' }, delay: 100 });
  open({ ...plan(499), order_id });
  await waitFor(() => expect(statusRequests()).toBe(1));
  leave();
  marketplace.fail(STATUS, { body: { status: 'success' }, delay: 100 });
  AppConstants.IS_PAYMENT_DONE = false;
  open({ ...plan(499), order_id });
  await waitFor(() => expect(statusRequests()).toBe(2));
  leave();
  // Opening the page with a plan has noted the order as a doubt. Leaving doesn't remove it,
  // because the outcome is still unknown at this moment.
  expect([toast.text, await ordersInDoubt.has(bought)]).toEqual(['', true]);
  await waitFor(() => expect([toast.text, AppConstants.IS_PAYMENT_DONE]).toEqual(['Payment Successful', true]));
  await waitFor(async () => expect(await ordersInDoubt.has(bought)).toBe(false));
  await waitFor(() => expect(events().filter((name) => name === 'payment_status_successful')).toHaveLength(1));
  expect([replace.mock.calls, navigate.mock.calls, statusRequests()]).toEqual([[], [], 2]);
});

it('shows the outcome as a toast on another screen that lies above it, and doesn’t replace that screen', async () => {
  screenInFront.mockReturnValue('candidates-1');
  await storage.set(storageKeys.CHOOSE_PLAN_DRAFT, '1003');
  settleOrder(marketplace.state, order_id, 'failure');
  open({ ...plan(499), order_id });
  await waitFor(() => expect(toast.text).toBe('Payment Failed'));
  order_id = createOrder(marketplace.state, { userId: 4211, offerId: '7', amount: 499 }).id;
  settleOrder(marketplace.state, order_id, 'success');
  open({ ...plan(499), order_id });
  await waitFor(() => expect(toast.text).toBe('Payment Successful'));
  // Neither outcome may navigate: the failure doesn't replace the screen above, and the success
  // doesn't open the waiting job post.
  expect([replace.mock.calls, navigate.mock.calls]).toEqual([[], []]);
});

describe('checks the order again before "Retry Payment" leads to another payment', () => {
  const failure = { body: { status: 'failure' } };
  const leadsOn = { ...plan(499), isNewUser: false };
  // The columns are the outcome before the tap, the answer to the new check, the employer's
  // decision, the outcome afterwards, and the parameters of the checkout. An undefined decision
  // means that no question is expected, and undefined parameters mean that no checkout opens.
  // `showPaymentFailure` is expected just where the retry itself discovers the failure.
  it.each([
    ['still pending, and the employer wants to pay again', 'pending', undefined, true, 'pending', leadsOn],
    ['still pending, and the employer declines to pay again', 'pending', undefined, false, 'pending', undefined],
    ['paid meanwhile', 'pending', { body: { status: 'success' } }, undefined, 'successful', undefined],
    ['failed meanwhile', 'pending', failure, undefined, 'failed', { ...leadsOn, showPaymentFailure: true }],
    ['refused', 'pending', { status: 403 }, true, 'pending', leadsOn],
    ['no answer', 'pending', { status: 503 }, true, 'pending', leadsOn],
    ['still failed', 'failed', failure, undefined, 'failed', leadsOn],
    ['paid after all', 'failed', { body: { status: 'success' } }, undefined, 'successful', undefined],
    ['failed, and now no answer', 'failed', { status: 504 }, true, 'failed', leadsOn],
  ])('%s', async (_, before, answer, decision, outcome, checkout) => {
    // While another screen lies above the page, a failure doesn't lead back to the checkout by itself.
    screenInFront.mockReturnValue('candidates-1');
    if (before === 'failed') marketplace.fail(STATUS, failure);
    open({ ...plan(499), order_id });
    await waitFor(() => expect([store.outcome, statusRequests()]).toEqual([before, 1]));
    screenInFront.mockReturnValue('status-1');
    if (answer) marketplace.fail(STATUS, answer);
    // The second call stands for a double tap. It returns at once because `isRetrying` is set, so
    // at most one checkout opens.
    const retries = Promise.all([store.retryPayment(), store.retryPayment()]);
    if (decision !== undefined) await answerQuestion(decision);
    await retries;
    const opened = checkout && ['PaymentOptions', { ...checkout, previousOrderId: order_id }, 'status-1'];
    expect(replace.mock.calls).toEqual(opened ? [opened] : []);
    expect([store.outcome, store.isRetrying]).toEqual([outcome, false]);
    const failures = () => events().filter((name) => name === 'payment_status_failed').length;
    // A failure that is found again by the retry isn't reported twice: "still failed" gives one
    // event, although two answers said so.
    await waitFor(() => expect(failures()).toBe([before, outcome].includes('failed') ? 1 : 0));
    // After a "yes", the checkout doesn't ask again.
    if (decision) expect(await ordersInDoubt.settle(bought, () => true)).toBeUndefined();
  });
});

it('closes the question whether to pay again if the payment succeeds in the meantime', async () => {
  open({ ...plan(499), order_id });
  await waitFor(() => expect(statusRequests()).toBe(1));
  const retry = store.retryPayment();
  await waitFor(() => expect(question.get()).not.toBeNull());
  settleOrder(marketplace.state, order_id, 'success');
  // While polling is under way, this sends a request only if the order is already known to be
  // paid. Otherwise the next scheduled poll finds the success. Either way, `retry` must finish
  // without an answer from the employer.
  store.comeBack();
  await retry;
  expect([question.get(), store.outcome, replace.mock.calls]).toEqual([null, 'successful', []]);
});

it('leads to no other payment if the first one succeeds right after a "yes"', async () => {
  open({ ...plan(499), order_id });
  const retry = store.retryPayment();
  // Makes the payment succeed between the "yes" and the end of the decision. `retryPayment` has to
  // look at the outcome once more after that wait, or it would open a second checkout.
  jest.spyOn(doubts, 'decide').mockImplementationOnce(async () => {
    settleOrder(marketplace.state, order_id, 'success');
    await waitFor(() => expect(store.outcome).toBe('successful'));
  });
  await answerQuestion(true);
  await retry;
  expect(replace).not.toHaveBeenCalled();
});

it('reports a payment once, even if several pages show its status', async () => {
  settleOrder(marketplace.state, order_id, 'success');
  for (const page of [store, new PaymentStatusStore()]) {
    leave = page.open({ order_id }, 'status-1');
    await waitFor(() => expect(page.outcome).toBe('successful'));
    leave();
  }
  for (const [reference, event] of [
    ['', 'new_user_payment_status_success'],
    ['r7', 'pss_r7'],
  ] as const) {
    // The store starts reading the reference when the page opens and keeps that promise. It must
    // therefore be stored before `open`, and clearing it afterwards must not change the event.
    await storage.set(storageKeys.NOTIF_REF, reference);
    order_id = createOrder(marketplace.state, { userId: 4211, offerId: '7', amount: 499 }).id;
    settleOrder(marketplace.state, order_id, 'success');
    open({ order_id, isNewUser: true });
    // The home clears the reference to the notification.
    await storage.set(storageKeys.NOTIF_REF, '');
    await waitFor(() => expect(events()).toContain(event));
  }
  // One event comes from the first order, although two pages showed it, and one from the new user.
  // `pss_r7` doesn't match the filter.
  expect(events().filter((name) => name.includes('payment_status_success'))).toHaveLength(2);
});

// The price in the order takes precedence over the plan's: 5999 plus 18 percent is 7078.82, shown
// as 7078. The plan from a link has no GST rate, so its 499.5 is neither raised nor cut.
it.each([
  ['an unreadable plan in a link', { pgData: '{"amount":' }, undefined],
  ['an order alone', {}, undefined],
  ['a hired plan whose price was raised before it was ordered', { ...plan(4999), orderAmount: 5999 }, 7078],
  ['a plan from a link', { package_item: { plan_amount: 499.5, showMore: false } }, 499.5],
])('shows the amount that was to be paid, if it is known: %s', async (_, params, amount) => {
  marketplace.fail(STATUS, { body: { status: 'failure' } });
  // Keeps the failure from opening the checkout by itself, so that the first recorded `replace`
  // comes from the retry below.
  screenInFront.mockReturnValue('candidates-1');
  open(readParams(paymentStatusParams, { ...params, order_id }));
  await waitFor(() => expect(store.outcome).toBe('failed'));
  expect(store.failedAmount).toBe(amount);
  expect(store.failure).toBe(amount ? `Your ₹${amount} payment has failed` : '');
  await store.retryPayment();
  // Without a readable plan there is nothing to check out, so the retry leads to the pricing page,
  // which `showBack` identifies.
  const [route, sold] = replace.mock.calls[0]!;
  expect([route, Boolean(sold && 'showBack' in sold)]).toEqual(
    amount ? ['PaymentOptions', false] : ['PackageList', true],
  );
});

describe('with the web checkout', () => {
  const mwebCheckoutUrl = expect.stringContaining('/pg/checkout/v2/?o=') as string;
  const REALTIME = '*/payment-status-realtime/';
  beforeEach(() => {
    AppConstants.MWEB_CHECKOUT_REDIRECTION_EXPERIMENT_CONFIG = { test: [1] };
  });
  // The setting is shared by the whole app, so leaving it on would send the retries of later tests
  // to the web.
  afterEach(() => {
    AppConstants.MWEB_CHECKOUT_REDIRECTION_EXPERIMENT_CONFIG = null;
  });

  it('a retry leads to the web page again, unless an earlier payment has succeeded', async () => {
    open({ ...plan(499), order_id });
    await waitFor(() => expect(store.isAsking).toBe(true));
    // Leaves the first order unresolved. Its doubt is filed under the same plan, so the later
    // retry comes across it.
    leave();
    const earlier = order_id;
    order_id = createOrder(marketplace.state, { userId: 4211, offerId: '7', amount: 499 }).id;
    settleOrder(marketplace.state, order_id, 'failure');
    open({ ...plan(499), order_id });
    await waitFor(() => expect(store.outcome).toBe('failed'));
    expect(replace).not.toHaveBeenCalled();

    settleOrder(marketplace.state, earlier, 'success');
    // `retryPayment` doesn't wait for `payOnWeb`, so it returns before the question about the
    // earlier order is answered. Declining leads to that order's status page, and the next retry
    // reaches the web checkout without a question.
    await store.retryPayment();
    await answerQuestion(false);
    await waitFor(() => expect(navigate).toHaveBeenCalledWith('PaymentStatusNew', { order_id: earlier }));
    await store.retryPayment();
    const checkout = { ...plan(499), isNewUser: false, mwebCheckoutUrl };
    await waitFor(() => expect(replace).toHaveBeenCalledWith('MwebCheckoutPage', checkout, 'status-1'));
  });

  it.each([
    ['pending', { body: { status: 'pending' } }],
    ['unknown after a server error', { status: 500 }],
    ['unknown without a connection', { drop: true }],
  ])('the employer is asked before buying the same plan again while its payment is %s', async (_, answer) => {
    marketplace.fail(REALTIME, answer);
    // Opening the page is what notes the order as a doubt. The purchase below starts after the
    // page has been left, as from another screen.
    open({ ...plan(499), order_id });
    await waitFor(() => expect(marketplace.requests.some(({ path }) => path.includes('realtime'))).toBe(true));
    leave();
    const handoff = { ...plan(499), autoApplyCode: null, paymentModeSpecificOffer: null };
    proceedToCheckout(handoff);
    // Two quick taps lead to one question.
    proceedToCheckout(handoff);
    await answerQuestion(false);
    expect(question.get()).toBeNull();
    proceedToCheckout(handoff);
    await answerQuestion(true);
    await waitFor(() => expect(navigate).toHaveBeenCalledTimes(1));
    expect(navigate).toHaveBeenCalledWith('MwebCheckoutPage', expect.objectContaining({ mwebCheckoutUrl }));
  });

  it('the web page doesn’t open over a screen that was opened while an earlier payment was checked', async () => {
    // Notes the doubt directly, without opening the status page, so the one thing under way is the
    // check started by `proceedToCheckout`.
    await ordersInDoubt.note(bought, order_id);
    marketplace.fail(REALTIME, { body: { status: 'failure' }, delay: 100 });
    proceedToCheckout({ ...plan(499), autoApplyCode: null, paymentModeSpecificOffer: null });
    // The wait indicator marks the span of the check. The other screen comes to the front within
    // it, and once the count is back at 0, the reported failure would otherwise have let the web
    // page open.
    await waitFor(() => expect(waitCount.get()).toBe(1));
    screenInFront.mockReturnValue('candidates-1');
    await waitFor(() => expect(waitCount.get()).toBe(0));
    expect(navigate).not.toHaveBeenCalled();
  });
});

// In a URL path, "." and ".." are resolved as steps between folders, so such an id would change
// the address of the request. The store shows an error instead, before anything is sent.
it.each([undefined, '', '.', '..'])('makes no request for the order id %p', (id) => {
  open({ order_id: id });
  return waitFor(() => expect([store.frame.showErrorValue, statusRequests()]).toEqual([3, 0]));
});
