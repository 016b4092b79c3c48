import type { Id } from '@/api/endpoint';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { Latest } from '@/core/session/Latest';
import { observeFields } from '@/core/stores/observeFields';
import { hostedCheckout } from '@/platform/hostedCheckout';
import type { CheckoutOrder } from './CheckoutOrder';
import { planIn } from './CheckoutPlan';
import { ordersInDoubt } from './ordersInDoubt';
import type { PaymentSdkRequest } from './paymentRequests';
import { ProcessHyperSdk } from './PaymentSdkSession';
import type { CheckoutRouteParams } from './routeParams';

/** Names of the payment methods in the event that a payment has started, by the `action` of its request. */
const kinds: Partial<Record<string, string>> = {
  cardTxn: 'card',
  nbTxn: 'net_banking',
  upiTxn: 'upi',
  walletTxn: 'wallet',
};

/** The payment of a checkout's order through the payment vendor's client. There is one at a time. */
export class VendorPayment {
  /** Whether the vendor's client wants the app to show that it is busy. */
  isVendorBusy = false;
  /** True from the start of a payment until the vendor reports its end. */
  isPaying = false;
  /** True from the start of a payment until the vendor has taken it. */
  isPreparing = false;

  readonly #params: CheckoutRouteParams;
  readonly #order: CheckoutOrder;
  /** Key of the checkout's screen, above which another screen may lie when a payment ends. */
  #screenKey: string | undefined;
  readonly #payments = new Latest();

  constructor(params: CheckoutRouteParams, order: CheckoutOrder) {
    this.#params = params;
    this.#order = order;
    observeFields(this);
  }

  get #orderId(): string | undefined {
    return this.#order.open?.order_id;
  }

  /** Begins to listen to the vendor's events. Returns the function that ends this and leaves the payment page. */
  open(screenKey?: string): () => void {
    this.#screenKey = screenKey;
    const stopListening = hostedCheckout.addListener('HyperEvent', (text) => this.#onPaymentEvent(text));
    return () => {
      this.#payments.drop();
      stopListening();
      // A link can close the checkout while the vendor's page is open. A payment made there would go unnoticed.
      this.goBack();
    };
  }

  /** Passes Back on to the vendor's payment page. Returns whether that has handled it. */
  goBack(): boolean {
    return this.isPaying && !hostedCheckout.isNull() && hostedCheckout.onBackPressed();
  }

  /** Starts a payment. Returns false if the vendor hasn't taken it, so that the employer may try again. */
  async processJuspayPayment(request: PaymentSdkRequest): Promise<boolean> {
    const orderId = this.#orderId;
    if (this.isPaying || !orderId) return true;
    const isLatest = this.#payments.begin();
    // The vendor's page would cover any screen that has opened above the checkout.
    const isWanted = () => isLatest() && navigation.isInFront(this.#screenKey);
    this.isPaying = true;
    this.isPreparing = true;
    const isTaken = (await this.#isUnpaid(isLatest)) && (await this.#handOver(request, orderId, isWanted));
    if (!isLatest()) return true;
    this.isPreparing = false;
    this.isPaying = isTaken;
    return isTaken;
  }

  async #handOver(request: PaymentSdkRequest, orderId: string, isWanted: () => boolean): Promise<boolean> {
    const who = this.#params.isNewUser ? 'new_user_' : 'existing_user_';
    AppAnalytics.logEvent(who + (kinds[request.payload.action] ?? ''));
    await this.#order.vendorIsReady;
    const { plan } = this.#order;
    if (plan) await ordersInDoubt.note(plan, orderId);
    const isTaken = await ProcessHyperSdk(request, orderId, isWanted);
    if (!isTaken) void ordersInDoubt.end(orderId);
    return isTaken;
  }

  /**
   * Whether the plan still has to be paid for. If an earlier payment for it may have arrived, the employer is asked, so
   * that nobody pays twice without knowing it.
   */
  async #isUnpaid(isWanted: () => boolean): Promise<boolean> {
    const { plan } = this.#order;
    const settled = plan && (await ordersInDoubt.settle(plan, isWanted, this.#params.isNewUser));
    if (!isWanted()) return false;
    if (settled?.status === STATUS.SUCCESS) this.#RedirectToPaymentStatusPage(settled.data);
    return !settled;
  }

  #onPaymentEvent(text: string): void {
    let report: { event?: string; error?: unknown } | null;
    try {
      report = JSON.parse(text) as typeof report;
    } catch {
      return;
    }
    const order_id = this.#orderId ?? null;
    // A link may have opened the checkout of another plan above this one. Both receive all events.
    const isAboutThis = this.isPaying || navigation.isInFront(this.#screenKey);
    try {
      if (report?.event === 'show_loader') this.isVendorBusy = true;
      if (report?.event === 'hide_loader') this.isVendorBusy = false;
      if (report?.event === 'process_result' && this.isPaying) this.#RedirectToPaymentStatusPage();
      if (report?.error && isAboutThis) {
        AppAnalytics.logEvent(AnalyticsEvents.HYPERSDK_TRANSACTION_ERROR, { errorData: text, order_id });
      }
    } catch (errorData) {
      this.isVendorBusy = false;
      const details = { errorData: String(errorData), order_id };
      AppAnalytics.logEvent(AnalyticsEvents.HYPERSDK_EVENT_EMITTER_EXCEPTION, details);
    }
  }

  /** Leaves the checkout. A payment that the vendor has taken may still succeed, so its status page opens. */
  leave(): void {
    if (this.isPaying && !this.isPreparing) return this.#RedirectToPaymentStatusPage();
    this.#end();
    navigation.pop();
  }

  #end(): void {
    // Forgets the page on which this purchase began, since the next one may begin elsewhere.
    AppConstants.PAYMENT_REFERRER = '';
    AppConstants.PAYMENT_SOURCE = '';
    this.#payments.drop();
    this.isPaying = false;
    this.isPreparing = false;
    this.isVendorBusy = false;
  }

  /**
   * Opens the status page, which asks the marketplace for the outcome. `paidBefore` is an earlier order for the same
   * plan that turned out to be paid.
   */
  #RedirectToPaymentStatusPage(paidBefore?: Id): void {
    this.#end();
    const { coupon_code, isNewUser } = this.#params;
    const order = paidBefore
      ? { order_id: paidBefore }
      : { order_id: this.#orderId, orderAmount: this.#order.baseAmount };
    navigation.replace(
      RouteNames.PaymentStatusScreen,
      { ...planIn(this.#params), coupon_code, isNewUser, ...order },
      this.#screenKey,
    );
  }
}
