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

/** What the start of a payment is called in its event, by the action of its request. */
const kinds: Partial<Record<string, string>> = {
  cardTxn: 'card',
  nbTxn: 'net_banking',
  upiTxn: 'upi',
  walletTxn: 'wallet',
};

/** The payment of a checkout's order, which the vendor takes: one at a time. */
export class VendorPayment {
  /** The vendor asks to wait. */
  isVendorBusy = false;
  /** From the start of a payment until the vendor tells that it has ended. */
  isPaying = false;
  /** Until the vendor has taken it. */
  isPreparing = false;

  readonly #params: CheckoutRouteParams;
  readonly #order: CheckoutOrder;
  /** Of the checkout: another screen may lie above it when a payment ends. */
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

  /** Listens to the vendor, on the screen with this key; the result ends it. */
  open(screenKey?: string): () => void {
    this.#screenKey = screenKey;
    const stopListening = hostedCheckout.addListener('HyperEvent', (text) => this.#onPaymentEvent(text));
    return () => {
      this.#payments.drop();
      stopListening();
      // A link has led away from the vendor's page. Nobody would hear any more how the payment ends.
      this.goBack();
    };
  }

  /** Tells whether the payment's own page takes the way back for itself. */
  goBack(): boolean {
    return this.isPaying && !hostedCheckout.isNull() && hostedCheckout.onBackPressed();
  }

  /** False: the vendor hasn't taken it, and the employer may try again. Without an order there is nothing to pay for. */
  async processJuspayPayment(request: PaymentSdkRequest): Promise<boolean> {
    const orderId = this.#orderId;
    if (this.isPaying || !orderId) return true;
    const isLatest = this.#payments.begin();
    // The vendor's page lies over everything.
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

  /** A payment from before may have arrived meanwhile: nobody pays for the same plan twice without knowing it. */
  async #isUnpaid(isWanted: () => boolean): Promise<boolean> {
    const { plan } = this.#order;
    const settled = plan && (await ordersInDoubt.settle(plan, isWanted, this.#params.isNewUser));
    if (!isWanted()) return false;
    if (settled?.status === STATUS.SUCCESS) this.#RedirectToPaymentStatusPage(settled.data);
    return !settled;
  }

  #onPaymentEvent(text: string): void {
    let told: { event?: string; error?: unknown } | null;
    try {
      told = JSON.parse(text) as typeof told;
    } catch {
      return;
    }
    const order_id = this.#orderId ?? null;
    // A link may have opened the checkout of another plan above this one: both are told everything.
    const isAboutThis = this.isPaying || navigation.isInFront(this.#screenKey);
    try {
      if (told?.event === 'show_loader') this.isVendorBusy = true;
      if (told?.event === 'hide_loader') this.isVendorBusy = false;
      if (told?.event === 'process_result' && this.isPaying) this.#RedirectToPaymentStatusPage();
      if (told?.error && isAboutThis) {
        AppAnalytics.logEvent(AnalyticsEvents.HYPERSDK_TRANSACTION_ERROR, { errorData: text, order_id });
      }
    } catch (errorData) {
      this.isVendorBusy = false;
      const details = { errorData: String(errorData), order_id };
      AppAnalytics.logEvent(AnalyticsEvents.HYPERSDK_EVENT_EMITTER_EXCEPTION, details);
    }
  }

  /** The employer leaves the checkout. What the vendor has taken may still be paid. */
  leave(): void {
    if (this.isPaying && !this.isPreparing) return this.#RedirectToPaymentStatusPage();
    this.#end();
    navigation.pop();
  }

  /** The next purchase begins somewhere else. */
  #end(): void {
    AppConstants.PAYMENT_REFERRER = '';
    AppConstants.PAYMENT_SOURCE = '';
    this.#payments.drop();
    this.isPaying = false;
    this.isPreparing = false;
    this.isVendorBusy = false;
  }

  /** How a payment has ended, or whether it has, tells the marketplace. */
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
