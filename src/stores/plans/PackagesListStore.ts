/*
 * Loads the plans and spreads them, with their coupon and offer, over observable fields.
 * getAllPackageList() clears the last error, asks the service and gives a wanted answer to
 * #take(), which sets an error code or passes the plans on to setData(). Failed and empty answers
 * don't reach setData(), so the earlier plans and coupon stay together.
 */
import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { getPackageListV3, type ListedPlan, type PaymentModeOffers, type PlansAndOffers } from '@/api/endpoints/plans';
import { type ApiResult, STATUS } from '@/core/ApiResult';
import { Latest } from '@/core/session/Latest';
import { startTransaction } from '@/core/startTransaction';
import { observeFields } from '@/core/stores/observeFields';
import { ScreenBaseStore } from '@/core/stores/ScreenBaseStore';
import type { Transaction } from '@/platform/crashReports';
import { type PackageItem, packageItem } from '@/stores/checkout/packageItem';

interface PlansList {
  recharge_config?: PlansAndOffers['recharge_config'];
  result: ListedPlan[];
}

/** The older list of plans, with the coupon for the next purchase. No screen shows it yet. */
export class PackagesListStore extends ScreenBaseStore {
  /** Kept when a later load fails or returns no plans. */
  data: PackageItem[] = [];
  couponText = '';
  couponCode = '';
  offerName = '';
  offerExpiry: number | string | null = null;
  isFestiveOffer = false;
  paymentModeSpecificOffer: PaymentModeOffers | undefined = undefined;
  /** False if the employer can get a free plan. */
  overlay = false;
  /** The message of the last plan that has one. */
  starMessage = '';
  showDescription = true;
  sentryTransaction: Transaction | null = null;
  readonly #loads = new Latest();

  constructor() {
    super();
    // The list is observed by reference: assigning a new array is noticed, but a change inside it
    // isn't. Replace the array instead of editing it.
    observeFields(this, { data: observableRef, paymentModeSpecificOffer: false, sentryTransaction: false });
  }

  toggleLoading(isLoading: boolean): void {
    this.isLoading = isLoading;
  }

  /** Error codes: 1 no data, 2 no internet, 3 any other failure, -1 no error. */
  showError(value: number): void {
    this.showErrorValue = value;
    // Being offline is the one failure that offers another try, so clearing the error with -1
    // hides that offer too.
    this.showTryAgain = value === 2;
  }

  getList(): PackageItem[] {
    return this.data;
  }

  async getAllPackageList(): Promise<void> {
    const isWanted = this.#loads.begin();
    const trace = startTransaction('pricing');
    this.sentryTransaction = trace ?? null;
    this.toggleLoading(true);
    this.showError(-1);
    const result = await callAPIs(getPackageListV3());
    // An unwanted answer changes nothing, not even isLoading, but its trace is still finished.
    if (isWanted()) this.#take(result);
    trace?.finish();
  }

  #take(result: ApiResult<PlansAndOffers>): void {
    this.toggleLoading(false);
    if (result.status === STATUS.ERROR) return this.showError(result.kind === 'offline' ? 2 : 3);
    const { recharge_config } = result.data;
    // A missing list counts as an empty one and ends in code 1.
    const plans = recharge_config.plan_amount_shown ?? [];
    if (plans.length) this.setData({ recharge_config, result: plans });
    else this.showError(1);
  }

  /**
   * Without a recharge_config, or without a coupon in it, the coupon fields are reset, so no
   * coupon from an earlier list remains.
   */
  setData({ recharge_config = {}, result }: PlansList): void {
    const { auto_apply_code: coupon = {}, gst_percent } = recharge_config;
    this.isFestiveOffer = coupon.is_festive_offer ?? false;
    // An empty text_mobile also falls back to text, which ?? wouldn't do.
    this.couponText = coupon.text_mobile || coupon.text || '';
    this.couponCode = coupon.code ?? '';
    this.offerName = coupon.offer_name ?? '';
    this.offerExpiry = coupon.expiry ?? '';
    this.paymentModeSpecificOffer = recharge_config.payment_mode_specific_offer;

    const plans = result.map((plan) => packageItem(plan, gst_percent));
    this.data = plans;
    // The last plan alone decides. An empty list has none, so the description shows.
    this.showDescription = plans.at(-1)?.payment_category !== 'hired';
    // Takes the overlay of the last plan whose amount is 0 or missing. With amounts 5, 0 and 9
    // that is the second plan; with 5 alone there is none, so the overlay is true.
    this.overlay = plans.findLast(({ plan_amount }) => !plan_amount)?.overlay ?? true;
    // If no plan has a message, the earlier one stays.
    this.starMessage = plans.findLast(({ msg }) => msg)?.msg ?? this.starMessage;
  }
}
