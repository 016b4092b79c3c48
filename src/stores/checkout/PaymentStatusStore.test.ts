import { doubts } from '@/api/doubts';
import { callGetUserConfigAPI } from '@/api/employerConfiguration';
import { AppConstants } from '@/core/AppConstants';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { navigation } from '@/core/navigation/navigation';
import { waits } from '@/core/navigation/showWait';
import { readParams } from '@/core/navigation/useRouteParams';
import { question } from '@/core/question';
import { forgetAccountData } from '@/core/session/accountData';
import { employerStorage } from '@/core/session/employerStorage';
import { storageKeys } from '@/core/session/keys';
import { toast } from '@/core/showToast';
import { storage } from '@/platform/storage';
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

const replace = jest.spyOn(navigation, 'replace').mockReturnValue();
const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue();
const screenInFront = jest.spyOn(navigation, 'screenInFront');

const plan = (amount: number) => ({
  pgData: { payment_details: JSON.stringify({ amount, offer_id: 7 }) },
  gstPercent: 18,
});

const bought = checkoutPlanOf(plan(499))!;

let store: PaymentStatusStore;
let order_id: string;
let leave = () => {};

beforeEach(() => {
  localStorage.clear();
  signInAs(4211);
  store = new PaymentStatusStore();
  order_id = createOrder(marketplace.state, { userId: 4211, offerId: '7', amount: 499 }).id;
  jest.clearAllMocks();
  screenInFront.mockReturnValue('status-1');
});
afterEach(() => {
  leave();
  forgetAccountData();
});

const open = (params: PaymentStatusRouteParams = { order_id }) => {
  leave = store.open(params, 'status-1');
};
const questions = () => marketplace.requests.filter(({ path }) => path.includes('get-payment-status')).length;
const events = () => marketplace.state.events.map((event) => (event as { event_name: string }).event_name);

it('follows a payment to its success and reopens the job post that waited for it', async () => {
  await employerStorage.set(storageKeys.CHOOSE_PLAN_DRAFT, '1003');
  open({ ...plan(499), order_id });
  await waitFor(() => expect(questions()).toBeGreaterThan(1));
  expect([store.outcome, store.failedAmount]).toEqual(['pending', 588]);
  settleOrder(marketplace.state, order_id, 'success');
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('FormMain', { job_id: '1003' }));
  expect([store.outcome, AppConstants.IS_PAYMENT_DONE]).toEqual(['successful', true]);
  await waitFor(() => expect(store.upsellData).toMatchObject({ upsell_sku_id: 11 }));
  await waitFor(() => expect(UserConfigurationModel.response.employer_configuration?.wallet_balance).toBe(850));
  expect(await employerStorage.get(storageKeys.CHOOSE_PLAN_DRAFT)).toBeNull();
});

it.each([
  ['the new balance', {}, '₹850', '850'],
  ['no balance, and reports the former one, when the new one does not come', { status: 500 }, '', '250'],
])('shows %s after a payment', async (_, answer, balance, amount) => {
  const report = jest.spyOn(AppAnalytics, 'trackSingularEvent');
  await callGetUserConfigAPI();
  marketplace.fail('*/employer-configuration/extra/', answer);
  settleOrder(marketplace.state, order_id, 'success');
  open();
  await waitFor(() => expect(report).toHaveBeenCalledWith('payment_amount', { amount }));
  expect(UserConfigurationModel).toMatchObject({ balance, response: { user_id: 4211 } });
});

it('leads back to the checkout of the same plan after a failure', async () => {
  settleOrder(marketplace.state, order_id, 'failure');
  open({ ...plan(499), coupon_code: 'DIWALI', order_id });
  await waitFor(() => expect(replace).toHaveBeenCalled());
  const sold = { ...plan(499), coupon_code: 'DIWALI', isNewUser: false };
  const failure = { showPaymentFailure: true, previousOrderId: order_id };
  expect(replace).toHaveBeenCalledWith('PaymentOptions', { ...sold, ...failure }, 'status-1');
});

describe('takes a payment for failed only when an answer says so', () => {
  it.each([
    ['a broken service', { status: 500 }, 'pending', true],
    ['a busy service', { status: 429 }, 'pending', true],
    ['an empty answer', { body: '' }, 'pending', true],
    ['an answer that is not ready', { status: 202, body: {} }, 'pending', true],
    ['an unknown status', { body: { status: 'on its way' } }, 'pending', true],
    ['a session that has run out', { status: 401 }, 'pending', true],
    ['a refusal', { status: 404 }, 'pending', true],
    ['an error in the answer', { body: { error: 'No such order' } }, 'pending', true],
    ['a payment that was not allowed', { body: { status: 'unauthorized' } }, 'failed', false],
  ])('%s', async (_, answer, outcome, asksAgain) => {
    marketplace.fail(STATUS, answer);
    open();
    await waitFor(() => expect(store.outcome).toBe(outcome));
    if (asksAgain) await waitFor(() => expect(questions()).toBeGreaterThan(1));
    expect([store.outcome, store.isAsking, replace.mock.calls]).toEqual([outcome, asksAgain, []]);
  });

  it('no connection', async () => {
    marketplace.fail(STATUS, { drop: true });
    open();
    await waitFor(() => expect(store.frame).toMatchObject({ showErrorValue: 2, showTryAgain: true }));
    marketplace.recover();
    settleOrder(marketplace.state, order_id, 'success');
    await store.fetchPaymentStatus(true);
    expect([store.outcome, store.frame.showErrorValue]).toEqual(['successful', null]);
  });
});

it('asks eleven times at most, and once more when the page comes back to the front', async () => {
  open();
  await waitFor(() => expect(store.isAsking).toBe(true));
  await waitFor(() => expect(store.isAsking).toBe(false));
  expect([questions(), store.outcome]).toEqual([11, 'pending']);
  await waitFor(() => expect(events().filter((name) => name === 'payment_status_pending')).toHaveLength(11));
  settleOrder(marketplace.state, order_id, 'success');
  store.comeBack();
  await waitFor(() => expect([store.outcome, questions()]).toEqual(['successful', 12]));
});

it('leads nowhere any more once the page is left, but tells that money has moved', async () => {
  toast.text = '';
  marketplace.fail(STATUS, { body: { status: 'failure' }, delay: 100 });
  open({ ...plan(499), order_id });
  await waitFor(() => expect(questions()).toBe(1));
  leave();
  marketplace.fail(STATUS, { body: { status: 'success' }, delay: 100 });
  AppConstants.IS_PAYMENT_DONE = false;
  open({ ...plan(499), order_id });
  await waitFor(() => expect(questions()).toBe(2));
  leave();
  expect([toast.text, await ordersInDoubt.has(bought)]).toEqual(['', true]);
  await waitFor(() => expect([toast.text, AppConstants.IS_PAYMENT_DONE]).toEqual(['Payment Successful', true]));
  await waitFor(async () => expect(await ordersInDoubt.has(bought)).toBe(false));
  await waitFor(() => expect(events().filter((name) => name === 'payment_status_successful')).toHaveLength(1));
  expect([replace.mock.calls, navigate.mock.calls, questions()]).toEqual([[], [], 2]);
});

it('tells above the page what came of the payment, and takes no other screen away', async () => {
  screenInFront.mockReturnValue('candidates-1');
  await employerStorage.set(storageKeys.CHOOSE_PLAN_DRAFT, '1003');
  settleOrder(marketplace.state, order_id, 'failure');
  open({ ...plan(499), order_id });
  await waitFor(() => expect(toast.text).toBe('Payment Failed'));
  order_id = createOrder(marketplace.state, { userId: 4211, offerId: '7', amount: 499 }).id;
  settleOrder(marketplace.state, order_id, 'success');
  open({ ...plan(499), order_id });
  await waitFor(() => expect(toast.text).toBe('Payment Successful'));
  expect([replace.mock.calls, navigate.mock.calls]).toEqual([[], []]);
});

describe('asks whether the money has arrived before it leads on to another payment', () => {
  const failure = { body: { status: 'failure' } };
  const leadsOn = { ...plan(499), isNewUser: false };
  it.each([
    ['still pending', 'pending', undefined, true, 'pending', leadsOn],
    ['still pending, and the employer waits', 'pending', undefined, false, 'pending', undefined],
    ['paid meanwhile', 'pending', { body: { status: 'success' } }, undefined, 'successful', undefined],
    ['failed meanwhile', 'pending', failure, undefined, 'failed', { ...leadsOn, showPaymentFailure: true }],
    ['not told', 'pending', { status: 403 }, true, 'pending', leadsOn],
    ['no answer', 'pending', { status: 503 }, true, 'pending', leadsOn],
    ['still failed', 'failed', failure, undefined, 'failed', leadsOn],
    ['paid after all', 'failed', { body: { status: 'success' } }, undefined, 'successful', undefined],
    ['failed, and now no answer', 'failed', { status: 504 }, true, 'failed', leadsOn],
  ])('%s', async (_, before, answer, decision, outcome, checkout) => {
    // Something lies over the page: a failure doesn't lead away by itself.
    screenInFront.mockReturnValue('candidates-1');
    if (before === 'failed') marketplace.fail(STATUS, failure);
    open({ ...plan(499), order_id });
    await waitFor(() => expect([store.outcome, questions()]).toEqual([before, 1]));
    screenInFront.mockReturnValue('status-1');
    if (answer) marketplace.fail(STATUS, answer);
    const retries = Promise.all([store.retryPayment(), store.retryPayment()]);
    if (decision !== undefined) await answerQuestion(decision);
    await retries;
    const opened = checkout && ['PaymentOptions', { ...checkout, previousOrderId: order_id }, 'status-1'];
    expect(replace.mock.calls).toEqual(opened ? [opened] : []);
    expect([store.outcome, store.isRetrying]).toEqual([outcome, false]);
    const failures = () => events().filter((name) => name === 'payment_status_failed').length;
    await waitFor(() => expect(failures()).toBe([before, outcome].includes('failed') ? 1 : 0));
    // The checkout doesn't ask once more.
    if (decision) expect(await ordersInDoubt.settle(bought, () => true)).toBeUndefined();
  });
});

it('takes the question back when the payment arrives before the answer', async () => {
  open({ ...plan(499), order_id });
  await waitFor(() => expect(questions()).toBe(1));
  const retry = store.retryPayment();
  await waitFor(() => expect(question.get()).not.toBeNull());
  settleOrder(marketplace.state, order_id, 'success');
  store.comeBack();
  await retry;
  expect([question.get(), store.outcome, replace.mock.calls]).toEqual([null, 'successful', []]);
});

it('leads to no other payment when the first one arrives right after a "yes"', async () => {
  open({ ...plan(499), order_id });
  const retry = store.retryPayment();
  jest.spyOn(doubts, 'decide').mockImplementationOnce(async () => {
    settleOrder(marketplace.state, order_id, 'success');
    await waitFor(() => expect(store.outcome).toBe('successful'));
  });
  await answerQuestion(true);
  await retry;
  expect(replace).not.toHaveBeenCalled();
});

it('reports a payment once, however many pages follow it', async () => {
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
    await storage.set(storageKeys.NOTIF_REF, reference);
    order_id = createOrder(marketplace.state, { userId: 4211, offerId: '7', amount: 499 }).id;
    settleOrder(marketplace.state, order_id, 'success');
    open({ order_id, isNewUser: true });
    // The home forgets the notification.
    await storage.set(storageKeys.NOTIF_REF, '');
    await waitFor(() => expect(events()).toContain(event));
  }
  expect(events().filter((name) => name.includes('payment_status_success'))).toHaveLength(2);
});

it.each([
  ['an unreadable plan of a link', { pgData: '{"amount":' }, undefined],
  ['an order alone', {}, undefined],
  ['a hired plan whose price was raised before it was ordered', { ...plan(4999), orderAmount: 5999 }, 7078],
  ['a plan of a link', { package_item: { plan_amount: 499.5, showMore: false } }, 499.5],
])('knows what was to be paid, if anything: %s', async (_, params, amount) => {
  marketplace.fail(STATUS, { body: { status: 'failure' } });
  screenInFront.mockReturnValue('candidates-1');
  open(readParams(paymentStatusParams, { ...params, order_id }));
  await waitFor(() => expect(store.outcome).toBe('failed'));
  expect(store.failedAmount).toBe(amount);
  expect(store.failure).toBe(amount ? `Your ₹${amount} payment has failed` : '');
  await store.retryPayment();
  const [route, sold] = replace.mock.calls[0]!;
  expect([route, Boolean(sold && 'showBack' in sold)]).toEqual(
    amount ? ['PaymentOptions', false] : ['PackageList', true],
  );
});

describe('where the employer pays on the web', () => {
  const mwebCheckoutUrl = expect.stringContaining('/pg/checkout/v2/?o=') as string;
  const REALTIME = '*/payment-status-realtime/';
  beforeEach(() => {
    AppConstants.MWEB_CHECKOUT_REDIRECTION_EXPERIMENT_CONFIG = { test: [1] };
  });
  afterEach(() => {
    AppConstants.MWEB_CHECKOUT_REDIRECTION_EXPERIMENT_CONFIG = null;
  });

  it('a failed payment leads there again, unless an earlier one has arrived', async () => {
    open({ ...plan(499), order_id });
    await waitFor(() => expect(store.isAsking).toBe(true));
    leave();
    const earlier = order_id;
    order_id = createOrder(marketplace.state, { userId: 4211, offerId: '7', amount: 499 }).id;
    settleOrder(marketplace.state, order_id, 'failure');
    open({ ...plan(499), order_id });
    await waitFor(() => expect(store.outcome).toBe('failed'));
    expect(replace).not.toHaveBeenCalled();

    settleOrder(marketplace.state, earlier, 'success');
    await store.retryPayment();
    await answerQuestion(false);
    await waitFor(() => expect(navigate).toHaveBeenCalledWith('PaymentStatusNew', { order_id: earlier }));
    await store.retryPayment();
    const checkout = { ...plan(499), isNewUser: false, mwebCheckoutUrl };
    await waitFor(() => expect(replace).toHaveBeenCalledWith('MwebCheckoutPage', checkout, 'status-1'));
  });

  it.each([
    ['pending', { body: { status: 'pending' } }],
    ['not told', { status: 500 }],
    ['not asked for, without a connection', { drop: true }],
  ])('nobody buys the plan anew without a question while its payment is %s', async (_, answer) => {
    marketplace.fail(REALTIME, answer);
    open({ ...plan(499), order_id });
    await waitFor(() => expect(marketplace.requests.some(({ path }) => path.includes('realtime'))).toBe(true));
    leave();
    const handoff = { ...plan(499), autoApplyCode: null, paymentModeSpecificOffer: null };
    proceedToCheckout(handoff);
    // An impatient finger is asked once.
    proceedToCheckout(handoff);
    await answerQuestion(false);
    expect(question.get()).toBeNull();
    proceedToCheckout(handoff);
    await answerQuestion(true);
    await waitFor(() => expect(navigate).toHaveBeenCalledTimes(1));
    expect(navigate).toHaveBeenCalledWith('MwebCheckoutPage', expect.objectContaining({ mwebCheckoutUrl }));
  });

  it('the checkout doesn’t open over a screen that has come while an earlier payment was looked for', async () => {
    await ordersInDoubt.note(bought, order_id);
    marketplace.fail(REALTIME, { body: { status: 'failure' }, delay: 100 });
    proceedToCheckout({ ...plan(499), autoApplyCode: null, paymentModeSpecificOffer: null });
    await waitFor(() => expect(waits.get()).toBe(1));
    screenInFront.mockReturnValue('candidates-1');
    await waitFor(() => expect(waits.get()).toBe(0));
    expect(navigate).not.toHaveBeenCalled();
  });
});

it.each([undefined, '', '.', '..'])('asks nothing about the order %p', (id) => {
  open({ order_id: id });
  return waitFor(() => expect([store.frame.showErrorValue, questions()]).toEqual([3, 0]));
});
