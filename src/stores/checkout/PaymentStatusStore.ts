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
import { employerStorage } from '@/core/session/employerStorage';
import { storageKeys } from '@/core/session/keys';
import { Latest } from '@/core/session/Latest';
import { later } from '@/core/session/timers';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { showToast } from '@/core/showToast';
import { startTransaction } from '@/core/startTransaction';
import { ErrorFrame } from '@/core/stores/ErrorFrame';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { inRupees, withGst } from '@/core/utility/amounts';
import { captureException } from '@/platform/crashReports';
import { storage } from '@/platform/storage';
import { RatingSurvey } from '@/stores/feedback/RatingSurvey';
import { errorTypes } from '@/ui/widgets/errorTypes';
import { checkoutPlanOf, isFromLink, planIn } from './CheckoutPlan';
import { ordersInDoubt } from './ordersInDoubt';
import { askForOrder, isPaid, outcomeOf } from './orderStatus';
import { reportFailure } from './paymentReport';
import { payOnWeb } from './proceedToCheckout';
import { checkoutParams, type CheckoutRouteParams } from './routeParams';
import { CheckoutRedirectionToWebEnabled, constructMwebCheckoutUrl } from './webCheckout';

/** A link may bring nothing but the order. */
export const paymentStatusParams = {
  ...checkoutParams,
  /** From the web checkout. */
  pgDataEncrypted: text,
  /** The price without GST with which the order was made: a hired plan's may have changed since it was chosen. */
  orderAmount: number,
};
export type PaymentStatusRouteParams = ParamsOf<typeof paymentStatusParams>;

declare module '@/core/navigation/routeParams' {
  interface RouteParameters {
    PaymentStatusNew: PaymentStatusRouteParams | undefined;
  }
}

const POLL_AFTER = 5000;
const MAX_POLLS = 10;

/** Follows one order from the payment to its outcome. */
export class PaymentStatusStore {
  static readonly isOfVisit = true;
  readonly frame = new ErrorFrame();
  order_id: Id = '';
  /** The plan that was paid for, as a checkout takes it; without one only the order is known. */
  purchase: CheckoutRouteParams = {};
  orderAmount?: number = undefined;
  upsellData: Upsell | null = null;
  outcome: ReturnType<typeof outcomeOf> = 'pending';
  readonly rating = new RatingSurvey();
  /** Whether an outcome may still come by itself. */
  isAsking = false;
  /** Whether the employer waits to pay once more. */
  isRetrying = false;

  readonly #openings = new Latest();
  readonly #requests = new Latest();
  #isHere = () => false;
  /** Of this page: a link or a notification may have opened another screen above it. */
  #screenKey: string | undefined;
  /** The notification that has led to the payment, if one has. */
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

  /** What the employer wanted to pay, in whole rupees. */
  get failedAmount(): number | undefined {
    const plan = checkoutPlanOf(this.purchase);
    if (!plan) return undefined;
    const amount = this.orderAmount ?? plan.amount;
    if (isFromLink(this.purchase) && !plan.gst_percent) return amount;
    return Math.trunc(withGst(amount, plan.gst_percent));
  }

  /** Which payment has failed; nothing when its amount isn't known. */
  get failure(): string {
    if (this.failedAmount === undefined) return '';
    return `${AppStrings.your} ${inRupees(this.failedAmount)} ${AppStrings.payment_has_failed}`;
  }

  /** Begins to follow an order, on the screen with this key; the result ends it. */
  open(params: PaymentStatusRouteParams = {}, screenKey?: string): () => void {
    const { order_id = '', orderAmount, coupon_code, payment_mode_specific_offer, isNewUser = false } = params;
    this.#isHere = this.#openings.begin();
    this.#screenKey = screenKey;
    this.#reference = storage.read(storageKeys.NOTIF_REF);
    this.order_id = order_id;
    this.orderAmount = orderAmount;
    this.purchase = { ...planIn(params), coupon_code, payment_mode_specific_offer, isNewUser };
    const plan = checkoutPlanOf(this.purchase);
    // The web checkout makes its orders by itself, and perhaps nobody tells how this one stands.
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

  /** The page has come to the front: the payment may have arrived since the last question. */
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

  /** `reset`: asks as often as at first, if it has to. */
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
      // Whoever doesn't tell how the order stands hasn't said that it wasn't paid.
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

  /** Only an answer that tells an outcome ends the questions, or their number. */
  checkPaymentStatus(): void {
    if (!this.isPaymentPending || this.#numberOfPendingAttempts >= MAX_POLLS) {
      this.isAsking = false;
      return;
    }
    this.#stopWaiting = later(POLL_AFTER, () => {
      this.#numberOfPendingAttempts += 1;
      void this.fetchPaymentStatus(false);
    });
  }

  /** An outcome stays on its page. Who has gone on to another screen reads it there, also when the page has gone. */
  #settle(outcome: 'successful' | 'failed'): void {
    this.outcome = outcome;
    if (!this.#isInFront) showToast(`${AppStrings.payment} ${AppStrings[outcome]}`);
    void ordersInDoubt.end(this.order_id);
  }

  #fail(): void {
    // Asked once more: it is still the same failure.
    if (this.isPaymentFailed) return;
    reportFailure(this.#payer);
    // The web checkout's own employers pay there again, and without a plan there is nothing to pay for here.
    const isPaidHere = !CheckoutRedirectionToWebEnabled() && planIn(this.purchase);
    const staysHere = this.isRetrying || !isPaidHere || !this.#isInFront;
    this.#settle('failed');
    if (staysHere) void this.#fetchPaymentConfiguration();
    else this.#openCheckout(true);
  }

  /** The checkout asks for this order once more, before it takes another payment. */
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

  /** The job post for which the employer went to buy a plan. */
  async #reopenWaitingJob(): Promise<void> {
    const job_id = await employerStorage.read(storageKeys.CHOOSE_PLAN_DRAFT);
    if (!job_id || !this.#isInFront) return;
    navigation.navigate(RouteNames.FormMain, { job_id });
    employerStorage.remove(storageKeys.CHOOSE_PLAN_DRAFT).catch(() => {});
  }

  async #fetchPaymentConfiguration(): Promise<void> {
    const isHere = this.#isHere;
    const answer = await callAPIs(getPaymentStatusConfiguration(this.order_id));
    if (!isHere()) return;
    if (answer.status === STATUS.SUCCESS) this.upsellData = answer.data.upsell_data ?? null;
    else captureException(answer.error);
  }

  /** The order may have been paid since the last question: nobody pays for it a second time without knowing it. */
  async retryPayment(): Promise<void> {
    if (this.isRetrying) return;
    const isHere = this.#isHere;
    const wasFailed = this.isPaymentFailed;
    this.isRetrying = true;
    const result = await this.fetchPaymentStatus(false);
    // A lost connection is told by the page itself.
    const isOver = !result || result.kind === 'offline' || this.isPaymentSuccessful || !isHere();
    const isUnpaid = result && outcomeOf(result) === 'failed';
    const plan = checkoutPlanOf(this.purchase);
    const mayPay = !isOver && (isUnpaid || (await ordersInDoubt.decide(this.order_id, plan, this.#screenKey)));
    if (!isHere()) return;
    this.isRetrying = false;
    if (mayPay && !this.isPaymentSuccessful) this.#payAgain(this.isPaymentFailed && !wasFailed);
  }

  /** Leads back to where the plan on the page can be paid, or to the plans when none is known. */
  #payAgain(hasJustFailed: boolean): void {
    const { purchase } = this;
    if (!planIn(purchase)) return navigation.replace(RouteNames.PackageList, { showBack: true }, this.#screenKey);
    const mwebCheckoutUrl = CheckoutRedirectionToWebEnabled() ? constructMwebCheckoutUrl(purchase) : undefined;
    if (!mwebCheckoutUrl) return this.#openCheckout(hasJustFailed);
    AppAnalytics.logEvent(AnalyticsEvents.REDIRECT_TO_MWEB_CHECKOUT_ON_RETRY, { order_id: this.order_id });
    void payOnWeb({ ...purchase, mwebCheckoutUrl }, this.#screenKey);
  }
}
