/*
 * Joins the plan's price, the saved and the other payment methods, the choice among them and the
 * sheets into one store, so that callers deal with a single object.
 */
import { ErrorFrame } from '@/core/stores/ErrorFrame';
import { facadeOf } from '@/core/stores/facadeOf';
import { CheckoutSheets } from './CheckoutSheets';
import { OtherMethods } from './OtherMethods';
import { PaymentChoice } from './PaymentChoice';
import { PlanPrice } from './PlanPrice';
import { SavedMethods } from './SavedMethods';

export { MODE } from '../PaymentConstants';
export { OPTIONS } from './PaymentChoice';

/**
 * The order matters, as parts are handed those they work with. One `ErrorFrame` goes to three of
 * them, so they share its loading state and error, and `OtherMethods` and `PaymentChoice` work on
 * the same `SavedMethods`.
 */
function createParts() {
  const frame = new ErrorFrame();
  const price = new PlanPrice(frame);
  const saved = new SavedMethods(frame);
  const other = new OtherMethods(saved);
  const choice = new PaymentChoice(frame, price, saved, other);
  return { frame, price, saved, other, choice, sheets: new CheckoutSheets() };
}

/** The fields that `resetValue` resets. The plan, the coupon and the lists of banks, wallets and apps stay. */
const choiceFields = [
  'isPayButtonEnable',
  'paymentOptionSelected',
  'upi_d',
  'cardToken',
  'cardCvv',
  'bank_id',
  'isAddCardPopupShow',
  'isAddUpiPopupShow',
  'isBankListPopupShow',
  'saveCardList',
  'saveUpiList',
  'customerId',
  'sessionToken',
  'amount',
  'baseAmount',
  'discount',
  'gst_percent',
  'payment_mode_specific_offer',
] as const satisfies readonly (keyof PaymentOptionsStore)[];

/** The store of the earlier checkout. No screen shows it. */
export class PaymentOptionsStore extends facadeOf<ReturnType<typeof createParts>>() {
  constructor() {
    super(createParts());
  }

  resetValue(): void {
    // Supplies the initial values, so that they are written down in the parts alone.
    const first = new PaymentOptionsStore();
    for (const field of choiceFields) Object.assign(this, { [field]: first[field] });
    // Copies every field of the new object, so a field added to `CheckoutSheets` is reset without
    // a change here.
    Object.assign(this, new CheckoutSheets());
    this.resetBankSection();
    this.resetWalletSection();
  }
}
