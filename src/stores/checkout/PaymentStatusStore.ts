import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { type Id, isUsableId } from '@/api/endpoint';
import { getPaymentStatusConfiguration, type PaymentOrderStatus, type Upsell } from '@/api/endpoints/payments';
import { type ApiResult, STATUS } from '@/core/ApiResult';
import { number, text } from '@/core/describe';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { ParamsOf } from '@/core/navigation/useRouteParams';
import { storageKeys } from '@/core/session/keys';
import { Latest } from '@/core/session/Latest';
import { later } from '@/core/session/timers';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { showToast } from '@/core/showToast';
import { startTransaction } from '@/core/startTransaction';
import { ErrorFrame } from '@/core/stores/ErrorFrame';
import { observeFields } from '@/core/stores/observeFields';
import { getStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { inRupees, withGst } from '@/core/utility/amounts';
import { captureException } from '@/platform/crashReports';
import { storage } from '@/platform/storage';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { RatingSurvey } from '@/stores/feedback/RatingSurvey';
import { errorTypes } from '@/ui/widgets/errorTypes';
import { checkoutPlanOf, isFromLink, planIn } from './CheckoutPlan';
import { ordersInDoubt } from './ordersInDoubt';
import { askForOrder, isPaid, outcomeOf } from './orderStatus';
import { reportFailure } from './paymentReport';
import { payOnWeb } from './proceedToCheckout';
import { checkoutParams, type CheckoutRouteParams } from './routeParams';
import { CheckoutRedirectionToWebEnabled, constructMwebCheckoutUrl } from './webCheckout';

/** A link may open the page with nothing but `order_id`. */
export const paymentStatusParams = {
  ...checkoutParams,
  /** Set by the web checkout. */
  pgDataEncrypted: text,
  /** The price without GST in the order. For a hired plan, it may differ from the price when the plan was chosen. */
  orderAmount: number,
};
export type PaymentStatusRouteParams = ParamsOf<typeof paymentStatusParams>;

declare module '@/core/navigation/routeParams' {
  interface RouteParameters {
    PaymentStatusNew: PaymentStatusRouteParams | undefined;
  }
}

/** Pause (ms) between two requests for the status of a pending payment. */
const POLL_INTERVAL = 5000;
const MAX_POLLS = 10;

/** The state of the status page. Polls the status of an order until the outcome of its payment is known. */
export class PaymentStatusStore {
  static readonly isOfVisit = true;
  readonly frame = new ErrorFrame();
  order_id: Id = '';
  /**
   * The plan and other parameters with which a checkout can be opened again. Without a plan, only the order is known.
   */
  purchase: CheckoutRouteParams = {};
  orderAmount?: number = undefined;
  upsellData: Upsell | null = null;
  outcome: ReturnType<typeof outcomeOf> = 'pending';
  readonly rating = new RatingSurvey();
  /** Whether the status is being loaded or polled. */
  isAsking = false;
  /** Whether "Retry Payment" is being handled. */
  isRetrying = false;

  readonly #openings = new Latest();
  readonly #requests = new Latest();
  #isHere = () => false;
  /** Key of this page's screen. A link or a notification may open another screen above it. */
  #screenKey: string | undefined;
  /** Reference of the notification that led to the payment, if there is one. */
  #reference: Promise<string | null> = Promise.resolve(null);
  #numberOfPendingAttempts = 0;
  #stopWaiting = () => {};

  constructor() {
    observeFields(this, { frame: false, rating: false, purchase: observableRef, upsellData: observableRef });
  }

  get isPaymentPending(): boolean {
    return this.outcome === 'pending';
  }

  get isPaymentSuccessful(): boolean {
    return this.outcome === 'successful';
  }

  get isPaymentFailed(): boolean {
    return this.outcome === 'failed';
  }

  /** The amount of the payment, in whole rupees. Undefined if the plan isn't known. */
  get failedAmount(): number | undefined {
    const plan = checkoutPlanOf(this.purchase);
    if (!plan) return undefined;
    const amount = this.orderAmount ?? plan.amount;
    if (isFromLink(this.purchase) && !plan.gst_percent) return amount;
    return Math.trunc(withGst(amount, plan.gst_percent));
  }

  /** The text about a failed payment, with its amount. Empty if that isn't known. */
  get failure(): string {
    if (this.failedAmount === undefined) return '';
    return `${AppStrings.your} ${inRupees(this.failedAmount)} ${AppStrings.payment_has_failed}`;
  }

  /** Call this when the screen with this key opens, and the returned function when it closes. */
  open(params: PaymentStatusRouteParams = {}, screenKey?: string): () => void {
    const { order_id = '', orderAmount, coupon_code, payment_mode_specific_offer, isNewUser = false } = params;
    this.#isHere = this.#openings.begin();
    this.#screenKey = screenKey;
    this.#reference = storage.read(storageKeys.NOTIF_REF);
    this.order_id = order_id;
    this.orderAmount = orderAmount;
    this.purchase = { ...planIn(params), coupon_code, payment_mode_specific_offer, isNewUser };
    const plan = checkoutPlanOf(this.purchase);
    // The web checkout creates its orders itself, so the app hasn't noted them as doubts before.
    if (plan && isUsableId(order_id)) void ordersInDoubt.note(plan, order_id);
    AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_PAYMENT_STATUS_PAGE, {
      fromMwebCheckout: Boolean(params.pgDataEncrypted),
      order_id,
    });
    void UserConfigurationModel.restore();
    void this.fetchPaymentStatus(true);
    return () => {
      this.#openings.drop();
      this.#stopWaiting();
    };
  }

  /** Call this when the page comes to the front. Loads the status again, since a pending payment may have succeeded. */
  comeBack(): void {
    const isWaiting = this.isAsking || this.frame.showErrorValue;
    if (this.isPaymentPending && (!isWaiting || isPaid(this.order_id))) void this.fetchPaymentStatus(false);
  }

  get #payer() {
    return { isNewUser: this.purchase.isNewUser, reference: this.#reference };
  }

  get #isInFront(): boolean {
    return this.#isHere() && navigation.isInFront(this.#screenKey);
  }

  /** Loads the status of the order. `reset` restarts the count of polls. */
  async fetchPaymentStatus(reset: boolean): Promise<ApiResult<PaymentOrderStatus> | undefined> {
    const { order_id } = this;
    if (!isUsableId(order_id)) {
      this.frame.showError(errorTypes.SOMETHING_WENT_WRONG, false, false);
      return undefined;
    }
    const isNewest = this.#requests.begin();
    const isHere = this.#isHere;
    this.#stopWaiting();
    this.frame.clearError();
    if (reset) this.#numberOfPendingAttempts = 0;
    this.isAsking = true;
    const trace = startTransaction('payment-status');
    const result = await askForOrder(order_id, this.#payer);
    trace?.finish();
    if (isHere() && isNewest()) this.#take(result);
    else if (!isHere() && outcomeOf(result) === 'successful') this.#settle('successful');
    return result;
  }

  #take(result: ApiResult<PaymentOrderStatus>): void {
    if (result.status === STATUS.ERROR) {
      // A failed request doesn't mean that the payment has failed, so polling goes on.
      if (result.kind !== 'offline') return this.checkPaymentStatus();
      this.isAsking = false;
      return this.frame.showError(errorTypes.NO_INTERNET_CONNECTION);
    }
    const outcome = outcomeOf(result);
    this.isAsking = outcome === 'pending';
    if (outcome === 'successful') return this.#succeed();
    if (outcome === 'failed') return this.#fail();
    if (result.data.status === 'pending') {
      const { isNewUser } = this.purchase;
      AppAnalytics.logEvent(isNewUser ? AnalyticsEvents.PAYMENT_PENDING_NEW_USER : AnalyticsEvents.PAYMENT_PENDING);
    }
    this.outcome = 'pending';
    this.checkPaymentStatus();
  }

  /** Schedules the next poll of a pending payment. Polling ends with an outcome, or after `MAX_POLLS`. */
  checkPaymentStatus(): void {
    if (!this.isPaymentPending || this.#numberOfPendingAttempts >= MAX_POLLS) {
      this.isAsking = false;
      return;
    }
    this.#stopWaiting = later(POLL_INTERVAL, () => {
      this.#numberOfPendingAttempts += 1;
      void this.fetchPaymentStatus(false);
    });
  }

  /** Shows an outcome on the page, or as a toast if another screen is in front. This also ends the order's doubt. */
  #settle(outcome: 'successful' | 'failed'): void {
    this.outcome = outcome;
    if (!this.#isInFront) showToast(`${AppStrings.payment} ${AppStrings[outcome]}`);
    void ordersInDoubt.end(this.order_id);
  }

  #fail(): void {
    // The same failure has been handled before.
    if (this.isPaymentFailed) return;
    reportFailure(this.#payer);
    // Employers of the web checkout retry there, and without a plan there is no checkout to go back to.
    const isPaidHere = !CheckoutRedirectionToWebEnabled() && planIn(this.purchase);
    const staysHere = this.isRetrying || !isPaidHere || !this.#isInFront;
    this.#settle('failed');
    if (staysHere) void this.#fetchPaymentConfiguration();
    else this.#openCheckout(true);
  }

  /** Leads back to the checkout. That checks this order again before it takes another payment. */
  #openCheckout(showPaymentFailure: boolean): void {
    const previousOrderId = this.order_id;
    const checkout = { ...this.purchase, previousOrderId, ...(showPaymentFailure && { showPaymentFailure }) };
    navigation.replace(RouteNames.PaymentOptions, checkout, this.#screenKey);
  }

  #succeed(): void {
    void this.#reopenWaitingJob();
    this.#settle('successful');
    void this.#fetchPaymentConfiguration();
  }

  /** Opens the job post for which the employer went to buy a plan, if there is one. */
  async #reopenWaitingJob(): Promise<void> {
    const job_id = await storage.read(storageKeys.CHOOSE_PLAN_DRAFT);
    if (!job_id || !this.#isInFront) return;
    // If the home lists it as an ordinary job post, an earlier payment has published it.
    if (!getStore(HomeStore).findJob(Number(job_id))) navigation.navigate(RouteNames.FormMain, { job_id });
    storage.remove(storageKeys.CHOOSE_PLAN_DRAFT).catch(() => {});
  }

  async #fetchPaymentConfiguration(): Promise<void> {
    const isHere = this.#isHere;
    const answer = await callAPIs(getPaymentStatusConfiguration(this.order_id));
    if (!isHere()) return;
    if (answer.status === STATUS.SUCCESS) this.upsellData = answer.data.upsell_data ?? null;
    else captureException(answer.error);
  }

  /** Handles "Retry Payment". Checks the order first, so that nobody pays a second time without knowing it. */
  async retryPayment(): Promise<void> {
    if (this.isRetrying) return;
    const isHere = this.#isHere;
    const wasFailed = this.isPaymentFailed;
    this.isRetrying = true;
    const result = await this.fetchPaymentStatus(false);
    // The page itself shows that there is no connection.
    const isOver = !result || result.kind === 'offline' || this.isPaymentSuccessful || !isHere();
    const isUnpaid = result && outcomeOf(result) === 'failed';
    const plan = checkoutPlanOf(this.purchase);
    const mayPay = !isOver && (isUnpaid || (await ordersInDoubt.decide(this.order_id, plan, this.#screenKey)));
    if (!isHere()) return;
    this.isRetrying = false;
    if (mayPay && !this.isPaymentSuccessful) this.#payAgain(this.isPaymentFailed && !wasFailed);
  }

  /** Leads to the checkout for the plan, in the app or on the web. Without a plan, leads to the pricing page. */
  #payAgain(hasJustFailed: boolean): void {
    const { purchase } = this;
    if (!planIn(purchase)) return navigation.replace(RouteNames.PackageList, { showBack: true }, this.#screenKey);
    const mwebCheckoutUrl = CheckoutRedirectionToWebEnabled() ? constructMwebCheckoutUrl(purchase) : undefined;
    if (!mwebCheckoutUrl) return this.#openCheckout(hasJustFailed);
    AppAnalytics.logEvent(AnalyticsEvents.REDIRECT_TO_MWEB_CHECKOUT_ON_RETRY, { order_id: this.order_id });
    void payOnWeb({ ...purchase, mwebCheckoutUrl }, this.#screenKey);
  }
}
