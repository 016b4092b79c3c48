/*
 * Runs the pricing page against a simulated service: loading plans, buying them from a card or a
 * link, ordering top-ups, and leaving while answers are pending. Navigation and analytics are
 * replaced by spies, so a purchase is judged by the route and parameters it hands over. The spies,
 * flags, toast and payment settings are shared by the whole file, which is why they are reset
 * before each test builds its page. The closing table tests offerInBar() without using the page.
 */
import { AppConstants } from '@/core/AppConstants';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { PayloadCodec } from '@/core/PayloadCodec';
import { toast } from '@/core/showToast';
import { featureFlags } from '@/platform/featureFlags';
import { useMarketplace } from '@marketplace/testing';
import { hurryTimers } from '../../../jest/hurryTimers';
import { signInAs } from '../../../jest/signInAs';
import { untilAnswered } from '../../../jest/untilAnswered';
import { waitFor } from '../../../jest/waitFor';
import { offerInBar } from './offerInBar';
import { PricingPage } from './PricingPage';
import { constructMwebCheckoutUrl } from '@/stores/checkout/webCheckout';

hurryTimers();
const marketplace = useMarketplace();
const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue();
const logEvent = jest.spyOn(AppAnalytics, 'logEvent').mockReturnValue();
const flagsOn = new Set<string>();
// The set is read at each call, so a test can switch a flag on at any point before the code asks
// for it.
jest.spyOn(featureFlags, 'hasFeature').mockImplementation((name) => flagsOn.has(name));

let page: PricingPage;
beforeEach(() => {
  navigate.mockClear();
  logEvent.mockClear();
  flagsOn.clear();
  toast.text = '';
  // With this setting, employer 4211 gets the app's own checkout and 4212 the web checkout. Tests
  // choose between them by signing in.
  AppConstants.MWEB_CHECKOUT_REDIRECTION_EXPERIMENT_CONFIG = { test: [0, 2] };
  // Buying a linked plan can overwrite this global, and the web address test expects to find 'tab'
  // in the payload.
  AppConstants.PAYMENT_SOURCE = 'tab';
  signInAs(4211);
  page = new PricingPage();
});

/**
 * Call it after plans have loaded: it reads page.plans at that moment and throws while that is
 * null.
 */
const skuOf = (category: string, position = 0) => page.plans!.plans_config![category]!.skus![position]!;

it('opens the app’s own checkout with the plan and the active coupon', async () => {
  await page.loadPlans();
  const sku = skuOf('wallet');
  page.buyPlan(sku, 'wallet');
  expect(navigate).toHaveBeenCalledWith('PaymentOptions', {
    pgData: sku.pg_data,
    gstPercent: 18,
    coupon_code: 'SAVE20',
    payment_mode_specific_offer: { UPI: expect.objectContaining({ payment_mode_discount: 25 }) },
  });
  expect(logEvent).toHaveBeenLastCalledWith('buy_cta_clicked', {
    type: 'wallet',
    offer_id: 7,
    redirect_to_mweb_checkout: false,
    newPricingUIEnabled: false,
  });
});

it('opens the web checkout, at the price shown, for employers in the experiment', async () => {
  signInAs(4212);
  await page.loadPlans();
  page.buyPlan(skuOf('wallet', 1), 'wallet');
  // Navigation to the web checkout isn't expected at once, unlike in the test above, so the test
  // polls for it.
  await waitFor(() => expect(navigate).toHaveBeenCalled());
  const [route, params] = navigate.mock.lastCall as [string, { mwebCheckoutUrl: string }];
  expect([route, params]).toMatchObject(['MwebCheckoutPage', { gstPercent: 18, pgData: skuOf('wallet', 1).pg_data }]);
  // Fetching the address proves that the receiving page can read the payload and shows the
  // expected price, which a comparison of addresses couldn't.
  const shown = await fetch(params.mwebCheckoutUrl);
  expect([shown.status, await shown.text()]).toEqual([200, expect.stringContaining('Popular: ₹1178.82')]);
});

it('encodes a plan with any name in the address of the web checkout', () => {
  // The name has letters outside ASCII and signs that are awkward in addresses. In standard
  // Base64, for instance, '>>>' alone becomes 'Pj4+', and an unescaped + in a query is read as a
  // space.
  const details = { amount: 1, plan_name: 'वॉलेट प्लान >>> ~~~', mac: 'm', payment_features: { a: 1 } };
  const pgData = { payment_details: JSON.stringify(details), payment_category: 'wallet', extra: null };
  const sent = new URL(constructMwebCheckoutUrl({ pgData }) ?? '').searchParams.get('o') ?? '';
  const { payment_details, ...rest } = PayloadCodec.getDecryptedData<typeof pgData>(sent);
  expect(rest).toEqual({ payment_category: 'wallet', extra: null });
  // Compared as text, so the order of the keys counts: the plan's own come first and the added
  // ones follow. The payment_features of the plan must be gone.
  expect(payment_details).toBe(
    JSON.stringify({
      amount: 1,
      plan_name: details.plan_name,
      mac: 'm',
      platform: 'app',
      payment_method: 'online_juspay',
      redirected_from_app: 'true',
      payment_source: 'tab',
      redirect_url: 'zentrovia-recruiter://payment-status',
    }),
  );
});

// Running it for both employers covers the app's checkout and the web one.
it.each([4211, 4212])('opens no checkout for a plan with invalid payment details (employer %i)', (userId) => {
  signInAs(userId);
  // The lone brace is not valid JSON, and the next plan has no pg_data at all. Both must stop
  // before navigation.
  page.buyPlan({ offer_id: 1, pg_data: { payment_details: '{' } }, 'wallet');
  page.buyPlan({ offer_id: 1 }, 'wallet');
  expect([navigate.mock.calls, toast.text]).toEqual([[], 'Something went wrong']);
});

it('buys the plan that a link names as soon as the plans are loaded', async () => {
  const forget = jest.fn();
  // Nothing has loaded in this visit, so the link is left waiting and forget isn't called.
  page.buyLinkedPlan({ sku_id: 22 }, forget);
  await page.loadPlans();
  // Plan ids are compared strictly: the text '22' doesn't match the number 22. The payment source
  // must stay unchanged too, since it is set only once a plan is found.
  page.buyLinkedPlan({ sku_id: '22', payment_source: 'abc' }, forget);
  expect([navigate.mock.calls, forget.mock.calls, AppConstants.PAYMENT_SOURCE]).toEqual([[], [], 'tab']);
  page.buyLinkedPlan({ sku_id: 22, payment_source: 'abc' }, forget);
  // Jest numbers the calls of all mocks in one sequence, so this shows that the plan leaves the
  // route before the checkout opens.
  expect(forget.mock.invocationCallOrder[0]).toBeLessThan(navigate.mock.invocationCallOrder[0]!);
  expect(navigate.mock.lastCall?.[1]).toMatchObject({ pgData: skuOf('corporate', 1).pg_data });
  expect(AppConstants.PAYMENT_SOURCE).toBe('zentrovia_for_recruiters_abc');

  // Prices may have changed since the last visit, so a linked plan waits for the next load.
  page.blur();
  // The old plans still contain 22, but blur() has reset hasLoadedThisVisit, so the count of
  // navigations stays at 1.
  page.buyLinkedPlan({ sku_id: 22 }, forget);
  expect(navigate).toHaveBeenCalledTimes(1);
  await page.loadPlans();
  page.buyLinkedPlan({ sku_id: 22 }, forget);
  expect(navigate).toHaveBeenCalledTimes(2);
});

it('orders a top-up and passes the service’s order to the checkout', async () => {
  await page.buyTopUp({ jp_unit_count: 3, db_unit_count: 0 });
  expect(marketplace.requests.find(({ path }) => path.includes('create-order'))?.body).toEqual({
    jp_unit_count: 3,
    db_unit_count: 0,
    source: 'app',
  });
  const [, params] = navigate.mock.lastCall as [string, { pgData: Record<string, string> }];
  const details = JSON.parse(params.pgData.payment_details!) as Record<string, unknown>;
  // The same mac must appear inside the details and beside them.
  expect(details).toMatchObject({ amount: 1500, mac: params.pgData.mac });
  // buyTopUp() takes the GST rate out of the details and hands it over separately as gstPercent.
  expect(Object.keys(details)).not.toEqual(expect.arrayContaining(['gst_percent']));
  expect(params).toMatchObject({ gstPercent: 18, pgData: { payment_category: 'top_up', is_gst_enabled: true } });
  // expect.anything() matches neither null nor undefined, so the key may exist as long as it holds
  // no coupon.
  expect(params).not.toHaveProperty('coupon_code', expect.anything());

  marketplace.fail('*/create-order-config*');
  // The caller must see a rejection as well as the toast. The single navigation counted below
  // belongs to the first order.
  await expect(page.buyTopUp({ jp_unit_count: 1, db_unit_count: 0 })).rejects.toThrow();
  expect([toast.text, navigate.mock.calls.length]).toEqual(['Something went wrong! Please try again', 1]);
});

it('asks on each visit whether the plan can be topped up', async () => {
  flagsOn.add('top_up_enabled');
  signInAs(4213);
  const employer = marketplace.state.employers.find(({ userId }) => userId === 4213)!;
  // The change comes before focus(), which starts the load. Reading topUp after blur() works
  // because leaving the page doesn't clear the offer.
  const isOfferedAfterVisit = async (change: () => void) => {
    change();
    page.focus();
    await untilAnswered();
    page.blur();
    return page.topUp !== null;
  };
  // The visits run one after another on the same page, so each starts from the offer and service
  // state that the previous one left. The last visit begins with an offer and must lose it when
  // the load fails.
  const answers = [
    await isOfferedAfterVisit(() => marketplace.fail('*/top-up/*')),
    await isOfferedAfterVisit(() => marketplace.recover()),
    await isOfferedAfterVisit(() => (employer.kind = 'corporate_expired')),
    await isOfferedAfterVisit(() => (employer.kind = 'corporate')),
    await isOfferedAfterVisit(() => marketplace.fail('*/top-up/*')),
  ];
  expect(answers).toEqual([false, true, false, true, false]);
});

it('ignores answers that arrive after the employer has left the page', async () => {
  flagsOn.add('top_up_enabled');
  signInAs(4213);
  await page.loadPlans();
  // loadPlans() doesn't wait for the top-up, which has to be there before the failure is set up.
  await untilAnswered();
  const { plans, topUp } = page;
  // If the late answer were used, this failure would clear the top-up, so an unchanged offer shows
  // that it was ignored.
  marketplace.fail('*/top-up/base-config*');
  const underWay = [page.loadPlans(), page.buyTopUp({ jp_unit_count: 1, db_unit_count: 0 })];
  page.blur();
  // The abandoned order rejects, so Promise.all would throw here.
  const [, order] = await Promise.allSettled(underWay);
  await untilAnswered();
  expect([page.plans, page.errorType, navigate.mock.calls, order!.status]).toEqual([plans, null, [], 'rejected']);
  // The first element makes sure that there was an offer to keep; otherwise two nulls would pass
  // as equal.
  expect([topUp, page.topUp]).toEqual([expect.anything(), topUp]);
});

it('shows why the plans failed to load until the next attempt', async () => {
  marketplace.fail('*/plans/v2*', { drop: true });
  await page.loadPlans();
  expect([page.errorType, toast.text]).toEqual([1, 'Something went wrong']);
  marketplace.recover();
  marketplace.fail('*/plans/v2*');
  const retry = page.loadPlans();
  // Checked before the retry is awaited: loadPlans() clears the error before it first waits.
  expect(page.errorType).toBeNull();
  await retry;
  expect(page.errorType).toBe(0);
  // Both attempts log the same event, whatever the cause, and nothing else is logged.
  expect(logEvent.mock.calls).toEqual(
    Array(2).fill(['plans_v2_api_call', { status: 'failed', newPricingUIEnabled: false }]),
  );
});

const extra = { code: 'X', text: 'Extra', expiry: 5 };
/**
 * Both texts are set to show that text_mobile wins over text.
 */
const applied = { code: 'A', text: 'Applied', text_mobile: 'On the phone' };
// The extra offer comes first, unless its code is empty or plans can be renewed; then the coupon
// is shown. A festive coupon hides both.
it.each([
  ['the extra offer', { extra_offer_banner_text: extra, auto_apply_code: applied }, false, 'Extra'],
  [
    'the coupon if plans can be renewed',
    { extra_offer_banner_text: extra, auto_apply_code: applied },
    true,
    'On the phone',
  ],
  ['the coupon', { extra_offer_banner_text: { ...extra, code: '' }, auto_apply_code: applied }, false, 'On the phone'],
  [
    'nothing during a festive offer',
    { extra_offer_banner_text: extra, auto_apply_code: { ...applied, is_festive_offer: true } },
    false,
    undefined,
  ],
  ['nothing without offers', {}, false, undefined],
])('shows %s in the bar', (_, plans, isRenewal, text) => {
  if (isRenewal) flagsOn.add('corporate_upgrade_renewal');
  expect(offerInBar(plans)?.text).toBe(text);
});
