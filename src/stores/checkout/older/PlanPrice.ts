/*
 * Keeps the price of one plan, with and without a discount, and places the order for it. Both ways
 * to set a plan end in `#take`, which replaces the fields of the earlier plan. The discount
 * methods then derive `amount` from `baseAmount`, which they leave alone. `callGetOrderIdAPI`
 * hands this object itself to `CheckoutOrder` as the plan, so a plan has to be set before it, and
 * afterwards keeps the order's id, the tokens for the payment and the offers from the answer.
 */
import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { updateOrder } from '@/api/endpoints/payments';
import { getPackageListV3, type PaymentModeOffers, type PgData } from '@/api/endpoints/plans';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { Latest } from '@/core/session/Latest';
import { showToast } from '@/core/showToast';
import type { ErrorFrame } from '@/core/stores/ErrorFrame';
import { observeFields } from '@/core/stores/observeFields';
import { sumOf, withGst } from '@/core/utility/amounts';
import type { PackageItem } from '../packageItem';
import { readPaymentDetails } from '../pgData';
import { CheckoutOrder } from '../CheckoutOrder';
import { type CheckoutPlan, checkoutPlanOf } from '../CheckoutPlan';

/**
 * Lies beneath each new plan in `#take`, so that a field the new plan lacks doesn't keep its
 * earlier value. `count` isn't among them, as `#take` decides about it separately.
 */
const noPlan = {
  planName: '',
  amount: 0,
  gst_percent: undefined,
  is_gst_enabled: false,
  offerId: undefined,
  payment_category: '',
  mac: '',
} satisfies CheckoutPlan;

/** The plan that is bought, the discount for the chosen payment method, and the order. */
export class PlanPrice implements CheckoutPlan {
  currentPlan: PackageItem | null = null;
  /**
   * The price before any discount, and without tax.
   */
  baseAmount = 0;
  /** The price in the order: `baseAmount` less the discount. */
  amount = 0;
  discount: number | null = null;
  gst_percent: number | undefined = undefined;
  is_gst_enabled = false;
  planName = '';
  offerId: Id | undefined = undefined;
  payment_category = '';
  mac = '';
  count: number | undefined = undefined;
  refundBannerEnabled = false;
  coupon_code = '';
  payment_mode_specific_offer: PaymentModeOffers | null = null;

  orderId = '';
  /** Authorises the vendor's client to take the payment. */
  sessionToken = '';
  customerId = '';
  readonly #frame: ErrorFrame;
  /**
   * Tells a running order request whether a later one has replaced it.
   */
  readonly #orders = new Latest();

  constructor(frame: ErrorFrame) {
    this.#frame = frame;
    // With `observableRef`, just the replacement of these objects is noticed, not a change inside
    // them, so assign a new object instead of editing one.
    observeFields(this, { currentPlan: observableRef, payment_mode_specific_offer: observableRef });
  }

  get grandTotalAmount(): number {
    // For 499 with a discount of 50 and 18 percent GST: 449 plus 80.82 is 529.82. No discount
    // counts as 0.
    return withGst(sumOf(this.baseAmount, -(this.discount ?? 0)), this.gst_percent);
  }

  setPackageItem(item: PackageItem): void {
    // Being set also marks the order as one that began with a link, see `isFromLink` below.
    this.currentPlan = { ...item };
    this.#take(checkoutPlanOf({ package_item: item }), item.refund_banner_enabled);
  }

  setPackageItemV2(pgData: PgData, gstPercent?: number): void {
    this.#take(checkoutPlanOf({ pgData, gstPercent }), readPaymentDetails(pgData)?.refund_banner_enabled);
    // The signature of a top-up, `mac`, is both in the payment details and beside them.
    this.mac = pgData.mac ?? this.mac;
  }

  #take(plan: CheckoutPlan | undefined, refundBannerEnabled = false): void {
    // Later arguments win. If `plan` is undefined, `Object.assign` skips it and the empty values
    // remain. A count that is 0 or missing keeps the earlier one: after a plan for 3 people, a
    // plan without a count still has 3.
    Object.assign(this, noPlan, plan, { refundBannerEnabled, count: plan?.count || this.count });
    this.baseAmount = this.amount;
  }

  setCouponCode(code: string): void {
    this.coupon_code = code;
  }

  setOfferData(offers: PaymentModeOffers | null): void {
    this.payment_mode_specific_offer = offers;
  }

  /** `mode` is a key of `MODE`. */
  showCardOffer(mode: string): void {
    // Without offers, or for a mode that has none, the price stays as it is. A discount of 0 does
    // pass and replaces an earlier one.
    const discount = this.payment_mode_specific_offer?.[mode]?.payment_mode_discount;
    if (discount === undefined) return;
    this.discount = discount;
    // Starts from `baseAmount`, so a second call doesn't deduct the discount twice.
    this.amount = sumOf(this.baseAmount, -discount);
  }

  hideCardOffer(): void {
    if (!this.payment_mode_specific_offer) return;
    this.discount = null;
    this.amount = this.baseAmount;
  }

  /** Tells the payments service with which method the order will be paid. */
  updateOfferAmount(mode: string): void {
    // Nothing waits for the answer, and its result isn't looked at.
    void callAPIs(updateOrder(this.orderId, mode));
  }

  async #loadOffers(): Promise<PaymentModeOffers | undefined> {
    // Saves the request if offers are known. If the request fails, the order goes on without
    // offers.
    if (this.payment_mode_specific_offer) return this.payment_mode_specific_offer;
    const answer = await callAPIs(getPackageListV3());
    return answer.status === STATUS.SUCCESS ? answer.data.recharge_config.payment_mode_specific_offer : undefined;
  }

  async callGetOrderIdAPI(): Promise<void> {
    if (!this.offerId) {
      AppAnalytics.logEvent(AnalyticsEvents.EMPTY_OFFER_ID);
      showToast(AppConstants.SOMETHING_WENT_WRONG);
      return navigation.pop();
    }
    // Has to come before the first `await`, so that a second call makes this one outdated even
    // while the offers load.
    const isWanted = this.#orders.begin();
    this.#frame.isLoading = true;
    this.#frame.clearError();
    const options = {
      // Only a link hands over a plan item; the pricing page hands over payment data.
      isFromLink: this.currentPlan !== null,
      coupon_code: this.coupon_code,
      payment_mode_specific_offer: await this.#loadOffers(),
    };
    // Built after the wait for the offers, so a discount that changed during the wait counts.
    const order = new CheckoutOrder(this, options, this.#frame);
    await order.createCheckoutOrder(isWanted);
    // An outdated call leaves `isLoading` on, because the newer call is still running and turns it
    // off itself.
    if (!isWanted()) return;
    this.#frame.isLoading = false;
    // If no order was opened, the id and tokens of an earlier one stay.
    if (!order.open) return;
    this.orderId = order.open.order_id;
    this.sessionToken = order.open.client_auth_token;
    this.customerId = order.open.juspay_customer_id ?? '';
    // Offers from the answer replace the earlier ones, and an answer without offers removes them.
    this.payment_mode_specific_offer = order.open.payment_mode_specific_offer ?? null;
  }
}
