/*
 * Runs whole checkouts, from opening to payment or leaving, against a simulated service and
 * payment page. `open` starts a checkout and keeps the function that closes it, `openReady` also
 * waits for the order and the payment methods, and `payWithWallet` starts a payment. The tests
 * then read the outcome from `hostedCheckout`, from the navigation spies and from the
 * marketplace's records. The session, the storage, the toast and the spies are shared by all
 * tests, so they are reset around each one.
 */
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { question } from '@/core/question';
import { forgetAccountData } from '@/core/session/accountData';
import { signedOutRecord } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { toast } from '@/core/showToast';
import { fromBase64 } from '@/core/utility/base64';
import { hostedCheckout } from '@/platform/hostedCheckout';
import type { PackageItem } from './packageItem';
import type { CheckoutRouteParams } from './routeParams';
import { settleOrder } from '@marketplace/records/orders';
import { macOf } from '@marketplace/records/plans';
import { useMarketplace } from '@marketplace/testing';
import { answerQuestion } from '../../../jest/answerQuestion';
import { untilAnswered } from '../../../jest/untilAnswered';
import { waitFor } from '../../../jest/waitFor';
import { CheckoutStore } from './CheckoutStore';

const marketplace = useMarketplace();
/**
 * The wildcard takes in the `v2/` path, to which orders for `starter` go.
 */
const ORDER = '/pg/api/checkout/*';
const METHODS = '/pg/checkout-payment-methods/';

/**
 * `replace` and `pop` do nothing here except record their calls. `screenInFront` keeps its real
 * behaviour until a test gives it a return value.
 */
const replace = jest.spyOn(navigation, 'replace').mockReturnValue();
const pop = jest.spyOn(navigation, 'pop').mockReturnValue();
const screenInFront = jest.spyOn(navigation, 'screenInFront');

const signIn = (userId: number) =>
  LoginModel.setData({ ...signedOutRecord(), userId, user_id: userId, token: { access_token: `tok-${userId}` } });

beforeEach(async () => {
  localStorage.clear();
  await signIn(4211);
  toast.text = '';
  // This clears the recorded calls but keeps the return values set above, so navigation stays
  // switched off.
  jest.clearAllMocks();
});

/**
 * Closes the checkout opened last. Some tests call it themselves and `afterEach` calls it again,
 * so closing twice must do no harm.
 */
let close = () => {};
afterEach(() => {
  close();
  forgetAccountData();
  // `clearAllMocks` wouldn't undo the screen key that a test has set here, and later tests would
  // see it.
  screenInFront.mockReturnValue(undefined);
});

/**
 * The signature depends on the price, so a plan with another amount needs its own `mac`. The offer
 * stays 7, which makes it the same plan at a different price.
 */
const starterFor = (amount: number): CheckoutRouteParams => ({
  pgData: {
    payment_details: JSON.stringify({ amount, plan_name: 'Starter', offer_id: 7, mac: macOf(7, amount) }),
    payment_category: 'wallet',
  },
  gstPercent: 18,
});
const starter = starterFor(499);

/**
 * For a plan from a link, `checkoutPlanOf` takes `plan_id` as the offer and `offer_id` as the id
 * on the pricing page. The signature is therefore made for 31, not for 77.
 */
const item = (more: Partial<PackageItem> = {}): CheckoutRouteParams => ({
  package_item: {
    plan_amount: 5000,
    gst_percent: 18,
    plan_name: 'Hire 3',
    plan_id: 31,
    offer_id: 77,
    payment_category: 'wallet',
    mac: macOf(31, 5000),
    showMore: false,
    ...more,
  },
});

function open(params = starter): CheckoutStore {
  const checkout = new CheckoutStore(params);
  close = checkout.open('checkout-1');
  return checkout;
}

/**
 * Suits only checkouts whose order can be created, since the wait fails otherwise. The saved
 * payment methods may still be loading afterwards, so tests that need them wait for them
 * separately.
 */
async function openReady(params = starter): Promise<CheckoutStore> {
  const checkout = open(params);
  await waitFor(() => expect([checkout.orderId, checkout.methods.paymentsConfig]).not.toContain(null));
  return checkout;
}

const payWithWallet = (checkout: CheckoutStore) => checkout.payWith({ kind: 'WALLET', paymentMethod: 'PAYTM' }, 0);
const events = () => marketplace.state.events.map((event) => (event as { event_name: string }).event_name);

it('starts one payment after two taps, and opens its status page', async () => {
  const checkout = await openReady();
  // 499 rupees plus 18% GST: 499 × 1.18 = 588.82.
  expect(checkout.order.grandTotalAmount).toBe(588.82);
  checkout.cardListStore.setCvv('12');
  payWithWallet(checkout);
  payWithWallet(checkout);
  // The code was typed for a saved card, so paying with a wallet has to discard it.
  expect(checkout.cardListStore.cvv).toBe('');
  await waitFor(() => expect(hostedCheckout.getPayment()).toMatchObject({ orderId: checkout.orderId }));
  // While the payment page is open, going back raises no question about leaving. The payment ends
  // as a failure and its status page opens.
  checkout.onBackArrow();
  expect(checkout.isLeaving).toBe(false);
  await waitFor(() => expect(replace).toHaveBeenCalledTimes(1));
  // `orderAmount` is the price without GST, not the 588.82 that is charged.
  const order = { order_id: checkout.orderId, orderAmount: 499 };
  expect(replace).toHaveBeenCalledWith('PaymentStatusNew', { ...starter, ...order }, 'checkout-1');
  expect(marketplace.state.orders).toMatchObject([{ status: 'failure' }]);
  await waitFor(() => expect(events()).toContain('hypersdk_transaction_error'));
  expect(events().filter((name) => name === 'existing_user_wallet')).toHaveLength(1);
});

it('logs an error of the vendor for the checkout whose payment has failed, not for one below it', async () => {
  const below = await openReady();
  const closeBelow = close;
  const checkout = new CheckoutStore(item());
  const closeOther = checkout.open('checkout-2');
  // The second checkout isn't created by `open`, so both closing functions are combined here for
  // `afterEach`.
  close = () => [closeBelow, closeOther].forEach((end) => end());
  // Both checkouts are open, and the key of the screen in front tells which of them the error
  // belongs to.
  screenInFront.mockReturnValue('checkout-2');
  await waitFor(() => expect(checkout.orderId).not.toBeNull());
  payWithWallet(checkout);
  await waitFor(() => expect(hostedCheckout.getPayment()).not.toBeNull());
  await hostedCheckout.endPayment('failed');
  const reported = () =>
    (marketplace.state.events as { event_name: string; attributes: { order_id: string } }[]).flatMap((event) =>
      event.event_name === 'hypersdk_transaction_error' ? event.attributes.order_id : [],
    );
  // Waiting for the expected event comes first. The check for the other order would pass trivially
  // if nothing had been logged yet.
  await waitFor(() => expect(reported()).toContain(checkout.orderId));
  expect(reported()).not.toContain(below.orderId);
});

it('can be paid after the vendor’s client has ended', async () => {
  // The client ends before the order exists. `createCheckoutOrder` calls `startPaymentServices`
  // and `initiateHyperSDK` after the order is created, which has to bring it back.
  hostedCheckout.terminate();
  payWithWallet(await openReady());
  await waitFor(() => expect(hostedCheckout.getPayment()).not.toBeNull());
});

it('closes the payment page when a link opens another screen', async () => {
  payWithWallet(await openReady());
  await waitFor(() => expect(hostedCheckout.getPayment()).not.toBeNull());
  close();
  // The page has to be gone as soon as `close` returns, while the order's failure may reach the
  // service a little later.
  expect(hostedCheckout.getPayment()).toBeNull();
  await waitFor(() => expect(marketplace.state.orders).toMatchObject([{ status: 'failure' }]));
});

describe('checks an earlier payment for the same plan, even if the price has changed since', () => {
  // Leaves a payment behind whose result is unknown, and returns its order. The calls of `replace`
  // are cleared so that later checks see only what the next attempt opens.
  async function leaveHanging(): Promise<string> {
    payWithWallet(await openReady());
    await waitFor(() => expect(hostedCheckout.getPayment()).not.toBeNull());
    await hostedCheckout.endPayment('hanging');
    close();
    const { order_id } = replace.mock.lastCall![1] as { order_id: string };
    replace.mockClear();
    return order_id;
  }

  // The columns are the status the earlier order gets, the failure set for the status request, the
  // employer's answer ('no' means that no question is expected) and where the attempt leads. Only
  // a payment known to have failed is followed by a new one without asking.
  it.each([
    ['paid, and the employer declines to pay again', 'success', undefined, 'declined', 'status'],
    ['paid, and the employer wants to pay again', 'success', undefined, 'yes', 'payment'],
    ['failed', 'failure', undefined, 'no', 'payment'],
    ['pending, and the employer wants to pay again', undefined, undefined, 'yes', 'payment'],
    ['pending, and the employer declines to pay again', undefined, undefined, 'declined', undefined],
    ['refused with status 401', undefined, { status: 401 }, 'yes', 'payment'],
    ['refused with status 200', undefined, { body: { error: 'No' } }, 'yes', 'payment'],
    ['no answer', undefined, { status: 504 }, 'yes', 'payment'],
  ] as const)('%s', async (_, status, answer, question, leadsTo) => {
    const order_id = await leaveHanging();
    // Without a status, the order stays pending.
    if (status) settleOrder(marketplace.state, order_id, status);
    if (answer) marketplace.fail('*/get-payment-status/*', answer);

    // Offer 7 again, now for 450 instead of 499, so a comparison by price would miss the earlier
    // payment.
    const cheaper = starterFor(450);
    const checkout = await openReady(cheaper);
    payWithWallet(checkout);
    expect(checkout.isLoading).toBe(true);
    if (question !== 'no') await answerQuestion(question === 'yes');
    if (leadsTo === 'payment') {
      await waitFor(() => expect(hostedCheckout.getPayment()).toMatchObject({ orderId: checkout.orderId }));
      return;
    }
    if (leadsTo) {
      // The status page gets the id of the earlier order, together with the plan as it is offered
      // now.
      const paid = { ...cheaper, order_id };
      await waitFor(() => expect(replace).toHaveBeenCalledWith('PaymentStatusNew', paid, 'checkout-1'));
    }
    // After a refusal to pay again, the checkout must be usable once more, with no payment page
    // open.
    await waitFor(() => expect([checkout.payment.isPaying, checkout.isLoading]).toEqual([false, false]));
    expect(hostedCheckout.getPayment()).toBeNull();
  });

  // The delay of 100 ms keeps the status request running while the employer leaves. One row then
  // ends in a failure, the other in an answer.
  it.each([
    ['its status request fails', { status: 504, delay: 100 }],
    ['its status arrives', { delay: 100 }],
  ])('but asks only at the next attempt if the employer leaves before %s', async (_, answer) => {
    // The earlier order is paid, so a checkout that is still open would ask before paying again.
    settleOrder(marketplace.state, await leaveHanging(), 'success');
    marketplace.fail('*/get-payment-status/*', answer);
    const checkout = await openReady();
    // Forgets the requests sent so far, so that the wait below can only find the status request of
    // this attempt.
    marketplace.requests.length = 0;
    payWithWallet(checkout);
    await waitFor(() => expect(marketplace.requests.map(({ path }) => path).join()).toContain('get-payment-status'));
    checkout.leave();
    await untilAnswered();
    expect([question.get(), pop.mock.calls.length]).toEqual([null, 1]);
    // Leaving early must not use up the check: the earlier payment is still remembered, and the
    // question comes now.
    payWithWallet(await openReady());
    await answerQuestion(false);
  });

  it('but not one for another plan', async () => {
    await leaveHanging();
    // This plan has offer 31, while the payment left hanging was for offer 7.
    const other = await openReady(item());
    payWithWallet(other);
    await waitFor(() => expect(hostedCheckout.getPayment()).toMatchObject({ orderId: other.orderId }));
  });
});

it('can be left while the vendor’s client hangs, and then opens the status page, since the payment may succeed', async () => {
  // The client accepts the payment but never reports a result.
  const process = jest.spyOn(hostedCheckout, 'process').mockReturnValue();
  const checkout = await openReady();
  let beReady = () => {};
  // Holds the payment back until `beReady` is called, so the first attempt to leave comes before
  // anything has reached the client.
  checkout.order.vendorIsReady = new Promise((resolve) => {
    beReady = resolve;
  });
  payWithWallet(checkout);
  checkout.onBackKey();
  expect(checkout.isLeaving).toBe(true);
  checkout.stay();
  beReady();
  await waitFor(() => expect(process).toHaveBeenCalled());
  await waitFor(() => expect(checkout.isLoading).toBe(false));
  // By now `process` has been called, so the payment can no longer be taken back. Leaving has to
  // lead to the status page instead of simply closing the checkout.
  checkout.onBackArrow();
  expect(checkout.isLeaving).toBe(true);
  checkout.confirmLeaving();
  // A second confirmation, as from a double tap, must not pop the screen either.
  checkout.confirmLeaving();
  const order = expect.objectContaining({ order_id: checkout.orderId }) as object;
  expect(replace).toHaveBeenCalledWith('PaymentStatusNew', order, 'checkout-1');
  expect(pop).not.toHaveBeenCalled();
  process.mockRestore();
});

it('starts no payment after the employer has left', async () => {
  const process = jest.spyOn(hostedCheckout, 'process');
  const checkout = await openReady();
  payWithWallet(checkout);
  checkout.onBackKey();
  checkout.confirmLeaving();
  // Gives a payment that ignores the leaving time to reach `process`. Without this pause the
  // checks could pass too early.
  await new Promise((resolve) => setTimeout(resolve, 50));
  // Nothing was handed to the client, so the checkout is just popped and no status page opens.
  expect([pop.mock.calls.length, process.mock.calls, replace.mock.calls]).toEqual([1, [], []]);
  process.mockRestore();
});

describe('creates an order', () => {
  const hired = { payment_category: 'hired', count: 3 };
  // The columns after the name are the route parameters, the expected path, fields of the order
  // and fields of its payment details. The hired plan is listed at 5000 but ordered at 5999, with
  // a signature for the new price. The Hindi coupon shows that text outside ASCII survives the
  // encoding.
  it.each([
    ['for a plan from the pricing page', starter, '/pg/api/checkout/v2/', { mac: macOf(7, 499) }, { offer_id: 7 }],
    [
      'with a coupon in Hindi',
      { ...starter, coupon_code: 'दिवाली>~' },
      '/pg/api/checkout/v2/',
      {},
      { coupon_code: 'दिवाली>~' },
    ],
    ['for a plan from a link', item(), '/pg/api/checkout/', { mac: macOf(31, 5000) }, { offer_id: 31, amount: 5000 }],
    [
      'for a hired plan at its current price',
      item(hired),
      '/pg/api/checkout/',
      { mac: macOf(31, 5999), amount: 5999 },
      { hired_requirements: 3 },
    ],
  ])('%s', async (_, params, path, order, details) => {
    AppConstants.PAYMENT_SOURCE = 'home';
    const checkout = await openReady(params);
    const request = marketplace.requests.find((one) => one.path.startsWith('/pg/api/checkout'));
    expect(request?.path).toBe(path);
    // The order travels as base64 in the query parameter `o`. Its `payment_details` are JSON text
    // inside that JSON, so they are parsed a second time below.
    const sent = JSON.parse(fromBase64(request?.query.o ?? '')) as { payment_details: string; amount?: number };
    expect(sent).toMatchObject({ client_auth_token_required: true, is_gst_enabled: true, ...order });
    expect(JSON.parse(sent.payment_details)).toMatchObject({ user_id: 4211, payment_source: 'home', ...details });
    // `createCheckoutOrder` copies an amount in the request to `baseAmount`, so the hired plan
    // shows 5999 rather than 5000.
    if (sent.amount) expect(checkout.order.baseAmount).toBe(sent.amount);
  });
});

// The last two columns are the error shown and whether "Retry" is offered: 2 for a missing
// connection, 3 for a failure of the service. Only the refused order comes without "Retry".
it.each([
  ['no connection for the order', ORDER, { drop: true }, 2, true],
  ['an unavailable service for the order', ORDER, { status: 503 }, 3, true],
  ['a refused order', ORDER, { body: { error: 'No' } }, 3, false],
  ['no connection for the payment methods', METHODS, { drop: true }, 2, true],
  ['a server error for the payment methods', METHODS, { status: 500 }, 3, true],
])(
  'shows the failure, and can be left without a question: %s',
  async (_, path, failure, showErrorValue, showTryAgain) => {
    marketplace.fail(path, failure);
    const checkout = open();
    await waitFor(() => expect(checkout.frame).toMatchObject({ showErrorValue, showTryAgain }));
    marketplace.recover();
    checkout.retry();
    await waitFor(() => expect([checkout.orderId, checkout.methods.paymentsConfig]).not.toContain(null));
    expect(checkout.frame.showErrorValue).toBeNull();
    // The successful retry has cleared the error, so it is shown again by hand to test leaving
    // from the error view.
    checkout.frame.showError(showErrorValue);
    checkout.onBackArrow();
    expect(pop).toHaveBeenCalledTimes(1);
  },
);

it('reloads everything that is missing after "Retry", and ignores failures of earlier requests', async () => {
  // Arrives 300 ms late, after "Retry" has already started new requests.
  marketplace.fail(METHODS, { status: 500, delay: 300 });
  marketplace.fail('/api/employer/account/saved-payment-methods/', { drop: true });
  marketplace.fail(ORDER, { drop: true });
  const checkout = open();
  await waitFor(() => expect(checkout.frame.showErrorValue).toBe(2));
  marketplace.recover();
  checkout.retry();
  await waitFor(() => expect(checkout.methods.savedPaymentMethods?.cards).toHaveLength(3));
  // Outlasts the delayed failure, which must neither bring back an error nor remove the methods
  // loaded meanwhile.
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect([checkout.methods.paymentsConfig, checkout.frame.showErrorValue]).toEqual([expect.any(Object), null]);
});

it('creates no second order while the first one is being created', async () => {
  // The order is still on its way when the payment methods fail, so "Retry" is pressed while
  // `isCreating` is true.
  marketplace.fail(ORDER, { delay: 300 });
  marketplace.fail(METHODS, { status: 500 });
  const checkout = open();
  await waitFor(() => expect(checkout.frame.showErrorValue).toBe(3));
  // Lifts only the failure of the payment methods; the order keeps its delay.
  marketplace.fail(METHODS, {});
  checkout.retry();
  await waitFor(() => expect(checkout.orderId).not.toBeNull());
  // A second order would take 300 ms as well, so the count is checked after 400 ms.
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(marketplace.state.orders).toMatchObject([{ id: checkout.orderId }]);
});

// Each row leaves the plan without an `offerId`. In the second one `offer_id` is still 77, but
// that is only the id on the pricing page and can't replace `plan_id`.
it.each([
  ['no plan', {}],
  ['a plan without an offer', item({ plan_id: undefined })],
  ['unreadable payment details', { pgData: { payment_details: '{"amount":4' } }],
])('starts no payment for %s', async (_, params) => {
  const checkout = open(params);
  expect(checkout.frame.showErrorValue).toBe(3);
  payWithWallet(checkout);
  // The payment methods load even without a plan. Waiting for them gives a wrongly started order
  // or payment time to show up.
  await waitFor(() => expect(checkout.methods.paymentsConfig).not.toBeNull());
  expect([checkout.payment.isPaying, hostedCheckout.getPayment(), marketplace.state.orders]).toEqual([false, null, []]);
});

it('can start a payment after the vendor’s client has failed to take one', async () => {
  const checkout = await openReady();
  // The client fails in two ways: first it reports that it isn't initialised, then the query
  // itself throws. Both have to release `isPaying`, or the last tap would be ignored.
  const isInitialised = jest.spyOn(hostedCheckout, 'isInitialised').mockResolvedValue(false);
  payWithWallet(checkout);
  await waitFor(() => expect(toast.text).toBe(AppConstants.api_erro_message));
  isInitialised.mockRejectedValueOnce(new Error('The client is gone'));
  payWithWallet(checkout);
  await waitFor(() => expect(checkout.payment.isPaying).toBe(false));
  isInitialised.mockRestore();
  payWithWallet(checkout);
  await waitFor(() => expect(hostedCheckout.getPayment()).not.toBeNull());
});

it('pays with a saved card once its security code is complete', async () => {
  const process = jest.spyOn(hostedCheckout, 'process');
  const checkout = await openReady();
  await waitFor(() => expect(checkout.methods.savedPaymentMethods?.cards).toHaveLength(3));
  const canPayWith = (index: number, cvv: string) => {
    checkout.toggleSavedCardSelection(index);
    checkout.cardListStore.setCvv(cvv);
    return checkout.canPay;
  };
  // The card at index 1 needs four digits, the one at index 0 three. `setCvv` reduces '1.-' to
  // '1', which is too short. The calls run in order, so card 0 is left selected with '123' for the
  // payment below.
  expect([canPayWith(1, '123'), canPayWith(1, '1234'), canPayWith(0, '1.-'), canPayWith(0, '123')]).toEqual([
    false,
    true,
    false,
    true,
  ]);
  // Choosing the same card again keeps its code.
  checkout.toggleSavedCardSelection(0);
  checkout.handlePayClick();
  await waitFor(() => expect(process).toHaveBeenCalled());
  const { payload } = JSON.parse(process.mock.calls[0]![0]) as { payload: object };
  // `JSON.parse` keeps the order of these keys, so this also fixes which two fields come first in
  // the text given to the client.
  expect(Object.keys(payload).slice(0, 2)).toEqual(['orderId', 'endUrls']);
  expect(payload).toMatchObject({ cardToken: 'card-4211-1', cardSecurityCode: '123', tokenize: true });
});

it('lists popular UPI apps first, even disabled ones, and leaves out other disabled ones', async () => {
  const checkout = await openReady();
  const app = (packageName: string) => ({ packageName, name: packageName, icon: '' });
  checkout.methods.upiList = ['a', 'b', 'c', 'd'].map(app);
  checkout.methods.paymentsConfig = {
    payment_method_order: [],
    popular_upi_apps: ['d', 'x', 'b'],
    disabled_upi_apps: ['a', 'b'],
  };
  // 'd' and 'b' come in the order of the popular list, and 'x' drops out because it isn't in
  // `upiList`. Of the remaining 'a' and 'c', 'a' is disabled.
  expect(checkout.methods.allUpisToRender.map(({ name }) => name)).toEqual(['d', 'b', 'c']);
});

it('initialises the vendor’s client once for each employer who signs in', async () => {
  const initiate = jest.spyOn(hostedCheckout, 'initiate');
  const customers = () =>
    initiate.mock.calls.map(([text]) => (JSON.parse(text) as { payload: { customerId: string } }).payload.customerId);
  // In the second round the client has already been initialised for 4212, and has to be
  // initialised again for 4213.
  for (const userId of [4212, 4213]) {
    forgetAccountData();
    initiate.mockClear();
    await signIn(userId);
    await openReady();
    // Comparing the whole list shows both that there was a single call and that it carried the new
    // employer's customer id.
    await waitFor(() => expect(customers()).toEqual([`cust_${userId}`]));
    close();
  }
});
