/*
 * Takes the payment store through setting a plan, pricing it, ordering it and choosing a payment
 * method, while a simulated marketplace answers the requests. Each test starts with a signed-in
 * employer and a new store. What the marketplace records shows what was sent, and
 * `marketplace.fail` also serves to put a prepared answer in place of the usual one. The test of
 * saved UPI ids uses `AddUpiStore` as well; the two stores meet in the list that secure storage
 * holds.
 */
import { storageKeys } from '@/core/session/keys';
import { signedOutRecord } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { getStore } from '@/core/stores/useStore';
import { secureStorage } from '@/platform/secureStorage';
import { macOf } from '@marketplace/records/plans';
import { useMarketplace } from '@marketplace/testing';
import { AddUpiStore } from './AddUpiStore';
import { PaymentOptionsStore } from './PaymentOptionsStore';
import { SavedUpiModel } from './SavedUpiModel';

const marketplace = useMarketplace();

let store: PaymentOptionsStore;
beforeEach(() => {
  const token = { access_token: 'tok-4211' };
  LoginModel.setDataWithoutFlagSmith({ ...signedOutRecord(), userId: 4211, user_id: 4211, token });
  store = new PaymentOptionsStore();
});

/**
 * `mac` is computed from the same id and price as the fields beside it, so change them together.
 */
const starter = { plan_id: 7, plan_amount: 499, gst_percent: 18, mac: macOf(7, 499), showMore: false };

it('applies the card discount only while the card sheet is open, and orders the plan at its price', async () => {
  store.setPackageItem(starter);
  store.setOfferData({ CARD: { payment_mode_discount: 50 } });
  store.toggleAddCardPopup(true);
  // The discount comes off before the tax is added: 499 - 50 = 449, and 449 plus 18 percent is
  // 529.82.
  expect([store.amount, store.grandTotalAmount]).toEqual([449, 529.82]);
  store.toggleAddCardPopup(false);
  expect([store.amount, store.grandTotalAmount]).toEqual([499, 588.82]);
  await store.callGetOrderIdAPI();
  // The sheet was closed before the order, so the order has the full price, without the tax.
  expect(marketplace.state.orders).toMatchObject([{ id: store.orderId, amount: 499 }]);
  // The address for plans that a link has named.
  expect(marketplace.requests.map(({ path }) => path)).toContain('/pg/api/checkout/');
  store.showFrictionSheet = true;
  // The offer survives the reset, but the total is 0 until a plan is set again.
  store.resetValue();
  expect([store.grandTotalAmount, store.offerId, store.showFrictionSheet]).toEqual([0, 7, false]);
});

it('orders a top-up, and applies the discounts from the answer', async () => {
  const offers = { CARD: { payment_mode_discount: 20 } };
  marketplace.fail('*/pg/api/checkout/v2', { body: { order_id: 'top-up', payment_mode_specific_offer: offers } });
  // The details carry no `mac`, so the one beside them has to reach the order.
  store.setPackageItemV2({ payment_details: '{"amount": 500, "offer_id": 7}', mac: 'beside' }, 18);
  await store.callGetOrderIdAPI();
  const { o } = marketplace.requests.find(({ path }) => path.includes('/checkout/'))!.query;
  expect(JSON.parse(atob(o!))).toMatchObject({ mac: 'beside', is_gst_enabled: true });
  // The store was given no offers before the order, so the 20 that turns 500 into 480 comes from
  // the answer.
  store.showCardOffer('CARD');
  expect([store.orderId, store.amount]).toEqual(['top-up', 480]);
});

it('pays with the payment method that was selected last', async () => {
  await store.callGetUserSavedCards();
  expect(store._setList()).toMatchObject([{ bank: 'HDFC Bank' }, { bank: 'American Express' }, { bank: 'ICICI Bank' }]);
  // Positions start at 0, so this is the second card.
  store.cardSelected(1);
  store.savedPaymentOptionSelected(2, store.cardToken, '1234', false);
  // A function, so that the payload is built anew after each choice.
  const paid = () => store.getPaymentPayload()?.payload;
  expect(paid()).toMatchObject({ cardToken: 'card-4211-2', cardSecurityCode: '1234' });
  store.savedPaymentOptionSelected(3, '', '', true, 2);
  expect(paid()).toMatchObject({ action: 'nbTxn', paymentMethod: 'NB_SBI' });
  store.toggleWalletIsSelected(1);
  expect(paid()).toMatchObject({ action: 'walletTxn', paymentMethod: 'AMAZONPAY' });
  expect(new PaymentOptionsStore().getPaymentPayload()).toBeUndefined();
});

it('lists the preferred UPI apps first', () => {
  const apps = (...names: string[]) => names.map((packageName) => ({ packageName, name: '', icon: '' }));
  // `x` isn't among the given apps and drops out, `e` is excluded, and the apps without a
  // preference keep their order.
  store.definedUPILIST = ['c', 'x', 'd'];
  store.excludeUPIList = ['e'];
  store.setIntentUpiList(apps('a', 'b', 'e', 'c', 'd'));
  expect(store.intentUpiList).toEqual(apps('c', 'd', 'a', 'b'));
});

it('marks the banks for which the payment vendor reports an outage', async () => {
  const nb = (payment_method: string, juspay_bank_code?: string) => ({
    payment_method,
    payment_method_type: 'NB',
    description: payment_method,
    juspay_bank_code,
  });
  // `NB_OTHER` and the listed `NB_AXIS` both lack a bank code. Two missing codes must not count as
  // a match, or `NB_AXIS` would be marked too.
  const outage = [nb('NB_SBI', 'JP_SBI'), nb('NB_OTHER')];
  marketplace.fail('/merchants/*', {
    body: { payment_methods: [nb('NB_SBI', 'JP_SBI'), nb('NB_AXIS')], outage },
  });
  await store.setBankListAndOutage();
  expect(store.moreBanks.map((bank) => bank.outage)).toEqual([false, true]);
  expect(store.banks.map(({ id, outage }) => [id, outage])).toEqual([
    ['NB_AXIS', false],
    ['NB_SBI', true],
  ]);
});

it('saves each UPI id once, also when several are saved at the same time', async () => {
  const upi = getStore(AddUpiStore);
  // A save has to take its id before it first waits, since the next call replaces the id in the
  // same store.
  const pay = (id: string) => {
    upi._setUpiId(id);
    return upi._saveUpiId();
  };
  // Text that can't be read counts as no list, so the next id is the first one and becomes the
  // default.
  await secureStorage.set(storageKeys.UPI_DATA, 'not a list');
  await pay('asha@upi');
  expect(await SavedUpiModel.read()).toMatchObject([{ id: 'asha@upi', is_default_selected: true, index: 0 }]);
  // Without a queue, each of these could read the list before the others have written theirs, and
  // the last write would win. `asha@upi` is known already, so three entries remain, and as a list
  // existed, none of them is the default.
  await Promise.all([pay('ravi@upi'), pay('asha@upi'), pay('meera@upi')]);
  await store._setSavedUpiList();
  expect(store.saveUpiList.map(({ id, index, is_default_selected }) => [id, index, is_default_selected])).toEqual([
    ['asha@upi', 0, false],
    ['ravi@upi', 1, false],
    ['meera@upi', 2, false],
  ]);
});

// Two characters before or after the `@` are too few, while a dot in the name is accepted.
it.each([
  ['', 'Please Enter UPI ID'],
  ['as@upi', 'Please enter valid UPI ID'],
  ['asha@up', 'Please enter valid UPI ID'],
  ['a.sha@upi', 'PAY'],
])('shows for the UPI id "%s" the button "%s"', (id, text) => {
  const upi = new AddUpiStore();
  upi._setUpiId(id);
  expect([upi.buttonText, upi.isButtonEnable]).toEqual([text, text === 'PAY']);
});
