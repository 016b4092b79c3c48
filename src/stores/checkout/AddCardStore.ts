import { observable, observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { getCardInfo } from '@/api/endpoints/payments';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { cardScanner } from '@/platform/cardScanner';
import { formatCardNumber, formatCode, formatExpiry, isCardNumber, readExpiry } from './cardNumbers';
import { type CardOutage, type DisabledCards, outageOf } from './cardOutages';
import { type OpenOrder, type PaymentSdkRequest, sdkRequest } from './paymentRequests';

/** Number of digits that identify a card's bank and network. */
const PREFIX_LENGTH = 6;

export type CardField = 'number' | 'expiry' | 'code';

/** The form for a new card. `resetValue` erases the card's data when the sheet closes. */
export class AddCardStore {
  static readonly isOfVisit = true;
  formatedCardNumber = '';
  formatedCardExpiry = '';
  formatedCvv = '';
  cardName = '';
  /** Whether to save the card. Unlike the card's data, this isn't reset. */
  isCardSave = false;
  /** By the first digits of the card number. */
  newCardOutageCache = observable.map<string, CardOutage>({}, { deep: false });
  /** First digits of the card numbers that have been looked up. */
  readonly #lookedUp = new Set<string>();

  constructor() {
    observeFields(this, { newCardOutageCache: observableRef });
  }

  resetValue(): void {
    this.formatedCardNumber = '';
    this.formatedCardExpiry = '';
    this.formatedCvv = '';
    this.cardName = '';
    this.newCardOutageCache.clear();
    this.#lookedUp.clear();
  }

  _formateCardNumber(text: string): void {
    this.formatedCardNumber = formatCardNumber(text);
  }

  _formatedCardExpiry(text: string): void {
    this.formatedCardExpiry = formatExpiry(text);
  }

  _formatedCvvExpiry(text: string): void {
    this.formatedCvv = formatCode(text, this.formatedCardNumber);
  }

  setCardName(text: string): void {
    this.cardName = text.replace(/[^A-Za-z ]/g, '');
  }

  /** Asks for the first field that is missing or invalid. Undefined if the form is complete. */
  get #hint(): string | undefined {
    if (!this.formatedCardNumber) return AppStrings.please_enter_card_number;
    if (!isCardNumber(this.formatedCardNumber)) return 'Please enter valid card number';
    if (!this.formatedCardExpiry) return 'Please enter date of expiry';
    if (!readExpiry(this.formatedCardExpiry)) return 'Please enter valid date of expiry';
    if (this.formatedCvv.length < 3) return 'Please enter cvv number';
    return this.cardName ? undefined : 'Please enter name';
  }

  get isCardValid(): boolean {
    return !this.#hint;
  }

  get buttonText(): string {
    return this.#hint ?? 'Pay';
  }

  get #prefix(): string {
    return this.formatedCardNumber.replaceAll(' ', '').slice(0, PREFIX_LENGTH);
  }

  /** Set if the typed card can't be used at the moment. */
  get outage(): CardOutage | undefined {
    const known = this.newCardOutageCache.get(this.#prefix);
    return known?.outage ? known : undefined;
  }

  /** Checks for an outage once the typed digits identify the card's bank. The same digits are looked up only once. */
  async checkOutage(disabled: DisabledCards, order_id: string | null): Promise<void> {
    const prefix = this.#prefix;
    if (prefix.length < PREFIX_LENGTH || this.#lookedUp.has(prefix)) return this.#logOutage(order_id);
    this.#lookedUp.add(prefix);
    const answer = await callAPIs(getCardInfo(prefix));
    // The form was reset during the request.
    if (!this.#lookedUp.has(prefix)) return;
    if (answer.status === STATUS.ERROR) {
      this.#lookedUp.delete(prefix);
      return;
    }
    this.newCardOutageCache.set(prefix, outageOf(answer.data, disabled));
    if (prefix === this.#prefix) this.#logOutage(order_id);
  }

  #logOutage(order_id: string | null): void {
    if (!this.outage) return;
    const { brand, bankName } = this.outage;
    const details = { order_id, payment_method: brand, payment_method_type: bankName };
    AppAnalytics.logEvent(AnalyticsEvents.NEW_CARD_OUTAGE_MESSAGE_SHOWN, details);
  }

  /** Scans the card with the camera and fills in the form. `moveTo` puts the cursor into a field. */
  async scanCard(disabled: DisabledCards, order_id: string | null, moveTo: (field: CardField) => void): Promise<void> {
    const card = await cardScanner.scan().catch(() => undefined);
    if (!card) return;
    moveTo('number');
    this._formateCardNumber(card.cardNumber);
    void this.checkOutage(disabled, order_id);
    AppAnalytics.logEvent(AnalyticsEvents.CARD_NUMBER_AUTOFILLED_WITH_SCANNER, { order_id });
    moveTo('expiry');
    if (!card.expiryMonth || !card.expiryYear) return;
    this._formatedCardExpiry(String(card.expiryMonth).padStart(2, '0') + String(card.expiryYear).slice(2));
    AppAnalytics.logEvent(AnalyticsEvents.CARD_EXPIRY_AUTOFILLED_WITH_SCANNER, { order_id });
    moveTo('code');
  }

  getPaymentNewCardPayload(order: OpenOrder): PaymentSdkRequest {
    const { month, year } = readExpiry(this.formatedCardExpiry) ?? {};
    return sdkRequest({
      action: 'cardTxn',
      endUrls: AppConstants.JUSPAY_ENDURLS,
      cardNumber: this.formatedCardNumber.replaceAll(' ', ''),
      cardExpMonth: month,
      cardExpYear: year,
      cardSecurityCode: this.formatedCvv,
      saveToLocker: this.isCardSave,
      tokenize: this.isCardSave,
      cardNickName: this.cardName,
      clientAuthToken: order.client_auth_token,
      orderId: order.order_id,
    });
  }
}
