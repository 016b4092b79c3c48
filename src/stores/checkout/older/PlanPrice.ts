import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { getOrderId, getOrderIdV2, updateOrder } from '@/api/endpoints/payments';
import { getPackageListV3, type PaymentModeOffers, type PgData } from '@/api/endpoints/plans';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { Latest } from '@/core/session/Latest';
import { getToken } from '@/core/session/sessionFacts';
import { showToast } from '@/core/showToast';
import { startTransaction } from '@/core/startTransaction';
import { observeFields } from '@/core/stores/observeFields';
import { _rootStore } from '@/core/stores/rootStore';
import { sumOf, withGst } from '@/core/utility/amounts';
import { captureException } from '@/platform/crashReports';
import type { PackageItem } from '@/stores/plans/packageItem';
import { readPaymentDetails } from '@/stores/plans/pgData';
import { errorTypes } from '@/ui/widgets/errorTypes';
import { clearFrameError, errorCodeOf, showFrameError } from '../frameError';
import { generateOrder, orderText, paymentDetails } from '../orderRequest';
import { initiateHyperSDK } from '../PaymentSdkSession';

/** The plan that is bought, what is taken off its price for the way it is paid, and its order. */
export class PlanPrice {
  currentPlan: PackageItem | null = null;
  baseAmount = 0;
  /** What the order names: less a discount while one is applied. */
  amount = 0;
  discount: number | null = null;
  gst_percent: number | undefined = undefined;
  planName = '';
  offerId: Id | undefined = undefined;
  payment_category = '';
  mac = '';
  count: number | undefined = undefined;
  refundBannerEnabled = false;
  coupon_code = '';
  payment_mode_specific_offer: PaymentModeOffers | null = null;

  orderId = '';
  /** Entitles the vendor's client to take the payment. */
  sessionToken = '';
  customerId = '';
  readonly #orders = new Latest();

  constructor() {
    observeFields(this, { currentPlan: observableRef, payment_mode_specific_offer: observableRef });
  }

  get is_gst_enabled(): boolean {
    return Boolean(this.gst_percent);
  }

  get grandTotalAmount(): number {
    return withGst(sumOf(this.baseAmount, -(this.discount ?? 0)), this.gst_percent);
  }

  setPackageItem(item: PackageItem): void {
    this.currentPlan = { ...item };
    this.baseAmount = this.amount = item.plan_amount ?? 0;
    this.gst_percent = item.gst_percent;
    this.payment_category = item.payment_category ?? '';
    this.mac = item.mac ?? '';
    this.planName = item.plan_name ?? '';
    this.offerId = item.plan_id;
    this.refundBannerEnabled = item.refund_banner_enabled ?? false;
    if (item.count) this.count = item.count;
  }

  setPackageItemV2(pgData: PgData, gstPercent?: number): void {
    const details = readPaymentDetails(pgData);
    this.baseAmount = this.amount = details?.amount ?? 0;
    this.gst_percent = gstPercent;
    this.payment_category = pgData.payment_category ?? '';
    this.mac = details?.mac ?? '';
    this.planName = details?.plan_name ?? '';
    this.offerId = details?.offer_id;
    this.refundBannerEnabled = details?.refund_banner_enabled ?? false;
  }

  setCouponCode(code: string): void {
    this.coupon_code = code;
  }

  setOfferData(offers: PaymentModeOffers | null): void {
    this.payment_mode_specific_offer = offers;
  }

  /** `mode` is a key of `MODE`. */
  showCardOffer(mode: string): void {
    const discount = this.payment_mode_specific_offer?.[mode]?.payment_mode_discount;
    if (discount === undefined) return;
    this.discount = discount;
    this.amount = sumOf(this.baseAmount, -discount);
  }

  hideCardOffer(): void {
    if (!this.payment_mode_specific_offer) return;
    this.discount = null;
    this.amount = this.baseAmount;
  }

  /** Tells the payments service how the order will be paid. */
  updateOfferAmount(mode: string): void {
    void callAPIs(updateOrder(this.orderId, mode));
  }

  async #offers(): Promise<PaymentModeOffers | undefined> {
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
    const isWanted = this.#orders.begin();
    const trace = startTransaction('payment-option');
    _rootStore.isLoading = true;
    clearFrameError();
    try {
      const details = { ...paymentDetails(this, this.coupon_code), payment_mode_specific_offer: await this.#offers() };
      const ask = AppConstants.PAYMENTS_SCREEN_FROM_DEEP_LINK ? getOrderId : getOrderIdV2;
      const answer = await callAPIs(ask(orderText(await generateOrder(this, details))));
      if (!isWanted()) return;
      if (answer.status === STATUS.ERROR) return showFrameError(errorCodeOf(answer));
      const { order_id, client_auth_token = '', juspay_customer_id = '' } = answer.data;
      this.orderId = order_id;
      this.sessionToken = client_auth_token;
      this.customerId = juspay_customer_id;
      void initiateHyperSDK(getToken());
      AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_PAYMENT_OPTIONS, { order_id });
    } catch (error) {
      captureException(error);
      if (isWanted()) showFrameError(errorTypes.SOMETHING_WENT_WRONG);
    } finally {
      if (isWanted()) _rootStore.isLoading = false;
      trace?.finish();
    }
  }
}
