/*
 * Keeps the state of one checkout page and turns taps into payments. The constructor builds a plan
 * from the route parameters, an order from that plan and a vendor payment from that order; the
 * order and the method list report into one shared error frame. A tap becomes a payment choice,
 * which is combined with the open order into a request and handed to the vendor payment. The
 * screen calls `open` first and runs the function it returns on closing, because order creation
 * checks through a callback whether the page is still open.
 */
import { observableRef } from 'mobx';
import type { PaymentMethodItem } from '@/api/endpoints/payments';
import { AppConstants } from '@/core/AppConstants';
import { codepushRestartConfig } from '@/core/codepushRestartConfig';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { storageKeys } from '@/core/session/keys';
import { ErrorFrame } from '@/core/stores/ErrorFrame';
import { observeFields } from '@/core/stores/observeFields';
import { getSupportContactNumber } from '@/core/utility/getSupportContactNumber';
import { callToNumber } from '@/core/utility/outsideApps';
import type { InstalledUpiApp } from '@/platform/interfaces';
import { storage } from '@/platform/storage';
import { CardListStore, codeLengthOf } from './CardListStore';
import { CheckoutOrder } from './CheckoutOrder';
import { checkoutPlanOf, isFromLink } from './CheckoutPlan';
import { PAYMENT_TYPES, type PaymentType } from './PaymentConstants';
import { PaymentMethods } from './PaymentMethods';
import { getPaymentPayload, type PaymentChoice, type PaymentSdkRequest } from './paymentRequests';
import type { CheckoutRouteParams } from './routeParams';
import { VendorPayment } from './VendorPayment';
import { CheckoutRedirectionToWebEnabled } from './webCheckout';

/** The selected payment method. `index` is the item's position in its section. */
export interface Selection {
  method: PaymentType | '';
  index: number | null;
}

/**
 * One shared object serves all resets, so replace a selection as a whole. Writing to its fields
 * would change what "nothing selected" means everywhere.
 */
export const NO_SELECTION: Selection = { method: '', index: null };

/** Content of the sheet with all wallets or all banks. */
export interface MethodList {
  title: string;
  data: PaymentMethodItem[];
  method: 'WALLET' | 'NET_BANKING';
}

/** The state of one checkout page: its plan and order, the selected payment method, and the open sheets. */
export class CheckoutStore {
  readonly frame = new ErrorFrame();
  readonly cardListStore = new CardListStore();
  readonly order: CheckoutOrder;
  readonly payment: VendorPayment;
  /**
   * Field initializers run from top to bottom, so `frame` has to stay declared above this line.
   */
  readonly methods = new PaymentMethods(this.frame);
  selectedMethod = NO_SELECTION;

  isAddCardShown = false;
  isUpiShown = false;
  isLeaving = false;
  isFailureShown: boolean;
  showAll: MethodList | null = null;

  #isOpen = false;
  /**
   * The default stays in use until the lookup in `open` succeeds, and for good if it fails.
   */
  #supportNumber = AppConstants.SUPPORT_CONTACT_NUMBER_DEFAULT;

  constructor(readonly params: CheckoutRouteParams) {
    const options = { coupon_code: params.coupon_code, isFromLink: isFromLink(params) };
    this.order = new CheckoutOrder(checkoutPlanOf(params), options, this.frame);
    this.payment = new VendorPayment(params, this.order);
    this.isFailureShown = Boolean(params.showPaymentFailure);
    // With `observableRef`, MobX notices only a new object. `selectedMethod` and `showAll` must
    // therefore be reassigned, not edited in place.
    observeFields(this, {
      params: false,
      frame: false,
      cardListStore: false,
      order: false,
      payment: false,
      methods: false,
      selectedMethod: observableRef,
      showAll: observableRef,
    });
  }

  get orderId(): string | null {
    return this.order.open?.order_id ?? null;
  }

  get isLoading(): boolean {
    return this.order.isCreating || this.payment.isPreparing || this.payment.isVendorBusy;
  }

  /**
   * The card is looked up in the loaded list on each read. A null index becomes -1, which finds
   * nothing, so the result is undefined just as it is before the saved methods arrive.
   */
  get selectedCard() {
    const { method, index } = this.selectedMethod;
    return method === PAYMENT_TYPES.CARD_OPTION ? this.methods.savedPaymentMethods?.cards?.[index ?? -1] : undefined;
  }

  /**
   * A method other than a saved card is payable as soon as it is selected. A card also needs a
   * complete CVV: if `codeLengthOf` gives 3 for its brand, "12" is refused and "123" accepted.
   */
  get canPay(): boolean {
    if (this.selectedMethod.method !== PAYMENT_TYPES.CARD_OPTION) return this.selectedMethod.method !== '';
    return this.cardListStore.cvv.length === codeLengthOf(this.selectedCard?.brand);
  }

  /** Call this when the screen with this key opens, and the returned function when it closes. */
  open(screenKey?: string): () => void {
    // Must be set before the order is created, since the callback passed there reads this flag.
    this.#isOpen = true;
    codepushRestartConfig.PAYMENT_PAGE.onMount();
    // Not awaited, so a slow lookup doesn't hold up the order or the payment methods.
    getSupportContactNumber().then(
      (number) => {
        this.#supportNumber = number;
      },
      () => {},
    );
    this.#createOrder();
    this.methods.load();
    const endPayment = this.payment.open(screenKey);
    return () => {
      this.#isOpen = false;
      this.methods.drop();
      endPayment();
    };
  }

  #createOrder(): void {
    // Passes a function instead of the flag's value, so that the order can ask again after a wait,
    // when the page may have closed.
    void this.order.createCheckoutOrder(() => this.#isOpen);
  }

  /** Loads what the page still lacks after a failure. */
  retry(): void {
    this.frame.clearError();
    // An open order is kept. If only the payment methods failed to load, a retry doesn't create a
    // second order.
    if (!this.order.open) this.#createOrder();
    this.methods.load();
  }

  setSelectedMethod(selection: Selection): void {
    this.selectedMethod = selection;
    // The typed CVV belongs to a saved card, so choosing another kind of method discards it. An
    // empty selection leaves it alone.
    if (selection.method && selection.method !== PAYMENT_TYPES.CARD_OPTION) this.cardListStore.setCvv('');
  }

  toggleSavedCardSelection(index: number): void {
    // Remembered before the selection changes. Tapping card 0 again keeps its CVV, while going
    // from card 0 to card 1 clears it.
    const former = this.selectedCard;
    this.setSelectedMethod({ method: PAYMENT_TYPES.CARD_OPTION, index });
    if (this.selectedCard !== former) this.cardListStore.setCvv('');
  }

  /** Selects a wallet, a bank or a UPI app, and starts the payment at once. */
  payWith(choice: PaymentChoice, index: number | null): void {
    this.setSelectedMethod({ method: choice.kind, index });
    this.#pay(choice);
  }

  payFromList({ payment_method }: PaymentMethodItem): void {
    // Closing the sheet below sets `showAll` to null before the payment starts, so a second tap on
    // the list ends here.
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
    // With nothing selected, `canPay` is false and `handlePayClick` finds no card to charge.
    this.selectedMethod = NO_SELECTION;
    this.#pay({ kind: PAYMENT_TYPES.UPI_INTENT_DIRECT, packageName });
  }

  payWithUpiId(custVpa: string): void {
    this.#pay({ kind: PAYMENT_TYPES.UPI_VPA, custVpa });
  }

  payWithNewCard(request: PaymentSdkRequest): void {
    // The request arrives complete, so it needs no payload built by `#pay`.
    void this.#payBy(request);
  }

  openAddCard(): void {
    this.selectedMethod = NO_SELECTION;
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
    // Without an open order there is nothing to pay for. The choice is dropped, not queued until
    // an order exists.
    if (open) void this.#payBy(getPaymentPayload(open, choice));
  }

  /**
   * Starts a payment. If the vendor doesn't take it, the selection is cleared. Only a saved card stays selected, since
   * its CVV has been typed already.
   */
  async #payBy(request: PaymentSdkRequest): Promise<void> {
    const isTaken = await this.payment.processJuspayPayment(request);
    // Evaluated after the wait, so the selection at that moment counts, not the one at the tap.
    if (!isTaken && !this.selectedCard) this.selectedMethod = NO_SELECTION;
  }

  handlePayClick(): void {
    // Not awaited, because reading the storage must not delay the payment.
    void this.#logPayClick();
    const card = this.selectedCard;
    // Only saved cards are paid from here; `payWith` starts wallets and banks as soon as they are
    // selected. Without a card, the click is just logged.
    if (!card) return;
    const { token, tokenize } = card;
    this.#pay({ kind: PAYMENT_TYPES.CARD_OPTION, cardToken: token, cvvNumber: this.cardListStore.cvv, tokenize });
  }

  async #logPayClick(): Promise<void> {
    const reference = await storage.read(storageKeys.NOTIF_REF);
    // A stored reference replaces the usual event: "abc" logs `click_pay_abc`, without an order
    // id.
    if (reference) AppAnalytics.logEvent(`click_pay_${reference}`);
    else this.#log(this.params.isNewUser ? AnalyticsEvents.PAY_CLICKED_NEW_USER : AnalyticsEvents.PAY_CLICKED);
  }

  #log(event: string): void {
    AppAnalytics.logEvent(event, { order_id: this.orderId });
  }

  #logAfterFailure(event: string): void {
    // The failure belongs to the earlier order, so its id is logged instead of that of the order
    // now open.
    AppAnalytics.logEvent(event, { previous_order_id: this.params.previousOrderId });
  }

  retryAfterFailure(): void {
    this.#logAfterFailure(AnalyticsEvents.CLICKED_ON_RETRY_PAYMENT_ON_PAYMENT_FAILED_BOTTOM_SHEET);
    // Only closes the sheet. No payment starts until the user picks a method again.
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

  #goBack(event: string): void {
    this.#log(event);
    // The payment gets the first chance to handle going back. If it doesn't, a page showing an
    // error is left at once, and otherwise `isLeaving` asks for an answer through `stay` or
    // `confirmLeaving`.
    if (this.payment.goBack()) return;
    if (this.frame.showErrorValue) this.leave();
    else this.isLeaving = true;
  }

  stay(): void {
    this.#log(AnalyticsEvents.CLICKED_ON_NO_ON_CHECKOUT_FRICTION_SHEET);
    this.isLeaving = false;
  }

  confirmLeaving(): void {
    // A second tap would leave the page that has replaced this one.
    if (!this.isLeaving) return;
    this.#log(AnalyticsEvents.CLICKED_ON_LEAVE_ON_CHECKOUT_FRICTION_SHEET);
    this.leave();
  }

  leave(): void {
    // Reset first, since `confirmLeaving` relies on this flag to ignore a repeated tap.
    this.isLeaving = false;
    this.payment.leave();
  }
}
