import { observableRef } from 'mobx';
import type { Id } from '@/api/endpoint';
import type { PaymentMethodItem } from '@/api/endpoints/payments';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { codepushRestartConfig } from '@/core/codepushRestartConfig';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { storageKeys } from '@/core/session/keys';
import { Latest } from '@/core/session/Latest';
import { ErrorFrame } from '@/core/stores/ErrorFrame';
import { observeFields } from '@/core/stores/observeFields';
import { getSupportContactNumber } from '@/core/utility/getSupportContactNumber';
import { callToNumber } from '@/core/utility/outsideApps';
import { hostedCheckout } from '@/platform/hostedCheckout';
import type { InstalledUpiApp } from '@/platform/interfaces';
import { storage } from '@/platform/storage';
import type { CheckoutRouteParams } from './routeParams';
import { CheckoutRedirectionToWebEnabled } from './webCheckout';
import { CardListStore, codeLengthOf } from './CardListStore';
import { CheckoutOrder } from './CheckoutOrder';
import { checkoutPlanOf, isFromLink } from './CheckoutPlan';
import { ordersInDoubt } from './ordersInDoubt';
import { PAYMENT_TYPES, type PaymentType } from './PaymentConstants';
import { PaymentMethods } from './PaymentMethods';
import { getPaymentPayload, type PaymentChoice, type PaymentSdkRequest } from './paymentRequests';
import { ProcessHyperSdk } from './PaymentSdkSession';

/** What is chosen to pay with; `index` is its place in the row of its section. */
export interface Selection {
  method: PaymentType | '';
  index: number | null;
}

export const NOTHING: Selection = { method: '', index: null };

/** A sheet with all wallets or all banks. */
export interface MethodList {
  title: string;
  data: PaymentMethodItem[];
  method: 'WALLET' | 'NET_BANKING';
}

/** What the start of a payment is called in its event, by the action of its request. */
const kinds: Partial<Record<string, string>> = {
  cardTxn: 'card',
  nbTxn: 'net_banking',
  upiTxn: 'upi',
  walletTxn: 'wallet',
};

/** One visit to the checkout: one plan, one order and one payment at a time. */
export class CheckoutStore {
  readonly frame = new ErrorFrame();
  readonly cardListStore = new CardListStore();
  readonly order: CheckoutOrder;
  readonly methods = new PaymentMethods(this.frame);
  selectedMethod = NOTHING;

  /** The vendor asks to wait. */
  isVendorBusy = false;
  /** From the start of a payment until the vendor tells that it has ended. */
  isPaying = false;
  /** Until the vendor has taken it. */
  isPreparing = false;
  isAddCardShown = false;
  isUpiShown = false;
  isLeaving = false;
  isFailureShown: boolean;
  showAll: MethodList | null = null;

  #isOpen = false;
  /** The page's own route: another screen may lie above it when a payment ends. */
  #route: string | undefined;
  readonly #payments = new Latest();
  #supportNumber = AppConstants.SUPPORT_CONTACT_NUMBER_DEFAULT;

  constructor(readonly params: CheckoutRouteParams) {
    const way = { coupon_code: params.coupon_code, isFromLink: isFromLink(params) };
    this.order = new CheckoutOrder(checkoutPlanOf(params), way, this.frame);
    this.isFailureShown = Boolean(params.showPaymentFailure);
    observeFields(this, {
      params: false,
      frame: false,
      cardListStore: false,
      order: false,
      methods: false,
      selectedMethod: observableRef,
      showAll: observableRef,
    });
  }

  get orderId(): string | null {
    return this.order.open?.order_id ?? null;
  }

  get isLoading(): boolean {
    return this.order.isCreating || this.isPreparing || this.isVendorBusy;
  }

  get selectedCard() {
    const { method, index } = this.selectedMethod;
    return method === PAYMENT_TYPES.CARD_OPTION ? this.methods.savedPaymentMethods?.cards?.[index ?? -1] : undefined;
  }

  get canPay(): boolean {
    if (this.selectedMethod.method !== PAYMENT_TYPES.CARD_OPTION) return this.selectedMethod.method !== '';
    return this.cardListStore.cvv.length === codeLengthOf(this.selectedCard?.brand);
  }

  /** Begins the visit, on the route with this key; the result ends it. */
  open(route?: string): () => void {
    this.#isOpen = true;
    this.#route = route;
    codepushRestartConfig.PAYMENT_PAGE.onMount();
    getSupportContactNumber().then(
      (number) => {
        this.#supportNumber = number;
      },
      () => {},
    );
    this.#createOrder();
    this.methods.load();
    const stopListening = hostedCheckout.addListener('HyperEvent', (text) => this.#onPaymentEvent(text));
    return () => {
      this.#isOpen = false;
      this.#payments.drop();
      this.methods.drop();
      stopListening();
      // A link has led away from the vendor's page. Nobody would hear any more how the payment ends.
      if (this.isPaying && !hostedCheckout.isNull()) hostedCheckout.onBackPressed();
    };
  }

  #createOrder(): void {
    void this.order.createCheckoutOrder(() => this.#isOpen);
  }

  /** Asks once more for what the page lacks. */
  retry(): void {
    this.frame.clearError();
    if (!this.order.open) this.#createOrder();
    this.methods.load();
  }

  setSelectedMethod(selection: Selection): void {
    this.selectedMethod = selection;
    if (selection.method && selection.method !== PAYMENT_TYPES.CARD_OPTION) this.cardListStore.setCvv('');
  }

  toggleSavedCardSelection(index: number): void {
    this.setSelectedMethod({ method: PAYMENT_TYPES.CARD_OPTION, index });
    this.cardListStore.setCvv('');
  }

  /** A tap on a wallet, a bank or an app pays with it at once. */
  payWith(choice: PaymentChoice, index: number | null): void {
    this.setSelectedMethod({ method: choice.kind, index });
    this.#pay(choice);
  }

  payFromList({ payment_method }: PaymentMethodItem): void {
    if (!this.showAll) return;
    const { method } = this.showAll;
    const isBank = method === PAYMENT_TYPES.NET_BANKING;
    this.#log(
      isBank ? AnalyticsEvents.CLICKED_ON_VIEW_ALL_FOR_NET_BANKING : AnalyticsEvents.CLICKED_ON_VIEW_ALL_FOR_WALLET,
    );
    this.showAll = null;
    this.payWith({ kind: method, paymentMethod: payment_method }, null);
  }

  payWithUpiApp({ packageName }: InstalledUpiApp): void {
    this.isUpiShown = false;
    this.selectedMethod = NOTHING;
    this.#pay({ kind: PAYMENT_TYPES.UPI_INTENT_DIRECT, packageName });
  }

  payWithUpiId(custVpa: string): void {
    this.isUpiShown = false;
    this.#pay({ kind: PAYMENT_TYPES.UPI_VPA, custVpa });
  }

  payWithNewCard(request: PaymentSdkRequest): void {
    this.isAddCardShown = false;
    void this.processJuspayPayment(request);
  }

  openAddCard(): void {
    this.selectedMethod = NOTHING;
    this.isAddCardShown = true;
  }

  openUpi(): void {
    this.isUpiShown = true;
  }

  setShowAll(list: MethodList): void {
    this.showAll = list;
  }

  #pay(choice: PaymentChoice): void {
    const { open } = this.order;
    if (open) void this.processJuspayPayment(getPaymentPayload(open, choice));
  }

  /** One payment at a time, and none without an order. */
  async processJuspayPayment(request: PaymentSdkRequest): Promise<void> {
    const { orderId } = this;
    if (this.isPaying || !orderId) return;
    const isLatest = this.#payments.begin();
    // The vendor's page lies over everything.
    const isWanted = () => isLatest() && navigation.isInFront(this.#route);
    this.isPaying = true;
    this.isPreparing = true;
    const isTaken = (await this.#isUnpaid(isLatest)) && (await this.#handOver(request, orderId, isWanted));
    if (!isLatest()) return;
    this.isPreparing = false;
    if (isTaken) return;
    this.isPaying = false;
    // A tap on the same wallet begins anew; a card only waits for the button.
    if (!this.selectedCard) this.selectedMethod = NOTHING;
  }

  async #handOver(request: PaymentSdkRequest, orderId: string, isWanted: () => boolean): Promise<boolean> {
    const who = this.params.isNewUser ? 'new_user_' : 'existing_user_';
    AppAnalytics.logEvent(who + (kinds[request.payload.action] ?? ''));
    await this.order.vendorIsReady;
    const { plan } = this.order;
    if (plan) await ordersInDoubt.note(plan, orderId);
    const isTaken = await ProcessHyperSdk(request, orderId, isWanted);
    if (!isTaken) void ordersInDoubt.end(orderId);
    return isTaken;
  }

  /** A payment from before may have arrived meanwhile: nobody pays for the same plan twice without knowing it. */
  async #isUnpaid(isWanted: () => boolean): Promise<boolean> {
    const { plan } = this.order;
    const settled = plan && (await ordersInDoubt.settle(plan, isWanted, this.params.isNewUser));
    if (!isWanted()) return false;
    if (settled?.status === STATUS.SUCCESS) this.#RedirectToPaymentStatusPage(settled.data);
    return !settled;
  }

  handlePayClick(): void {
    void this.#logPayClick();
    const card = this.selectedCard;
    if (!card) return;
    const { token, tokenize } = card;
    this.#pay({ kind: PAYMENT_TYPES.CARD_OPTION, cardToken: token, cvvNumber: this.cardListStore.cvv, tokenize });
  }

  async #logPayClick(): Promise<void> {
    const reference = await storage.read(storageKeys.NOTIF_REF);
    if (reference) AppAnalytics.logEvent(`click_pay_${reference}`);
    else this.#log(this.params.isNewUser ? AnalyticsEvents.PAY_CLICKED_NEW_USER : AnalyticsEvents.PAY_CLICKED);
  }

  #log(event: string): void {
    AppAnalytics.logEvent(event, { order_id: this.orderId });
  }

  #onPaymentEvent(text: string): void {
    let told: { event?: string; error?: unknown } | null;
    try {
      told = JSON.parse(text) as typeof told;
    } catch {
      return;
    }
    try {
      if (told?.event === 'show_loader') this.isVendorBusy = true;
      if (told?.event === 'hide_loader') this.isVendorBusy = false;
      if (told?.event === 'process_result' && this.isPaying) this.#RedirectToPaymentStatusPage();
      if (told?.error) {
        const details = { errorData: text, order_id: this.orderId };
        AppAnalytics.logEvent(AnalyticsEvents.HYPERSDK_TRANSACTION_ERROR, details);
      }
    } catch (errorData) {
      this.isVendorBusy = false;
      const details = { errorData: String(errorData), order_id: this.orderId };
      AppAnalytics.logEvent(AnalyticsEvents.HYPERSDK_EVENT_EMITTER_EXCEPTION, details);
    }
  }

  #endPayment(): void {
    this.#payments.drop();
    this.isPaying = false;
    this.isPreparing = false;
    this.isVendorBusy = false;
  }

  /** How a payment has ended, or whether it has, tells the marketplace. */
  #RedirectToPaymentStatusPage(paidBefore?: Id): void {
    this.#endPayment();
    AppConstants.PAYMENT_REFERRER = '';
    AppConstants.PAYMENT_SOURCE = '';
    const { pgData, gstPercent, package_item, coupon_code, isNewUser } = this.params;
    const plan = isFromLink(this.params) ? { package_item, isNewUser } : { pgData, gstPercent };
    const order = paidBefore
      ? { order_id: paidBefore }
      : {
          order_id: this.orderId ?? undefined,
          orderAmount: this.order.baseAmount,
        };
    navigation.replace(RouteNames.PaymentStatusScreen, { ...plan, coupon_code, ...order }, this.#route);
  }

  #logAfterFailure(event: string): void {
    AppAnalytics.logEvent(event, { previous_order_id: this.params.previousOrderId });
  }

  retryAfterFailure(): void {
    this.#logAfterFailure(AnalyticsEvents.CLICKED_ON_RETRY_PAYMENT_ON_PAYMENT_FAILED_BOTTOM_SHEET);
    this.isFailureShown = false;
  }

  contactAfterFailure(): void {
    this.#logAfterFailure(AnalyticsEvents.CLICKED_ON_CONTACT_US_ON_PAYMENT_FAILED_BOTTOM_SHEET);
    callToNumber(this.#supportNumber);
    if (!CheckoutRedirectionToWebEnabled()) this.isFailureShown = false;
  }

  onBackArrow(): void {
    this.#goBack(AnalyticsEvents.CLICKED_ON_SOFTWARE_BACK_ON_CHECKOUT_PAGE);
  }

  onBackKey(): void {
    this.#goBack(AnalyticsEvents.CLICKED_ON_HARDWARE_BACK_ON_CHECKOUT_PAGE);
  }

  /** The vendor's page takes the way back for itself, if there is one. */
  #goBack(event: string): void {
    this.#log(event);
    if (this.isPaying && !hostedCheckout.isNull() && hostedCheckout.onBackPressed()) return;
    if (this.frame.showErrorValue) this.leave();
    else this.isLeaving = true;
  }

  stay(): void {
    this.#log(AnalyticsEvents.CLICKED_ON_NO_ON_CHECKOUT_FRICTION_SHEET);
    this.isLeaving = false;
  }

  confirmLeaving(): void {
    // A second tap would leave the page that has come in place of this one.
    if (!this.isLeaving) return;
    this.#log(AnalyticsEvents.CLICKED_ON_LEAVE_ON_CHECKOUT_FRICTION_SHEET);
    this.leave();
  }

  leave(): void {
    this.isLeaving = false;
    // What the vendor has taken may still be paid.
    if (this.isPaying && !this.isPreparing) return this.#RedirectToPaymentStatusPage();
    AppConstants.PAYMENT_SOURCE = '';
    AppConstants.PAYMENT_REFERRER = '';
    this.#endPayment();
    navigation.pop();
  }
}
