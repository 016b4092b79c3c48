/*
 * Keeps which payment method is selected in the earlier checkout and turns it into a request for
 * the payment vendor. A selection sets a code from `OPTIONS` and the value that goes with it,
 * while the marks on the rows lie in the lists of the saved and the other methods. The request is
 * built on demand, with the order id and token that `PlanPrice` holds at that time. Values of an
 * earlier selection may remain in their fields, since just those that belong to the code are read.
 */
import type { ErrorFrame } from '@/core/stores/ErrorFrame';
import { observeFields } from '@/core/stores/observeFields';
import { MODE } from '../PaymentConstants';
import { getPaymentPayload, type PaymentChoice as PaidWith, type PaymentSdkRequest } from '../paymentRequests';
import { markOnly } from './marks';
import type { OtherMethods } from './OtherMethods';
import type { PlanPrice } from './PlanPrice';
import type { SavedUpiEntry } from './SavedUpiModel';
import type { SavedMethods } from './SavedMethods';

/** Codes of the payment methods in the earlier checkout. */
export const OPTIONS = {
  UPI_OPTION_SELECTED: 1,
  CARD_OPTION_SELECTED: 2,
  NET_BANKING_OPTION_SELECTED: 3,
  WALLET: 4,
  UPI_INTENT: 5,
  UPI_INTENT_DIRECT: 6,
} as const;

/**
 * Matches no code in `OPTIONS`, so no request is built for it. As a position it finds no entry in
 * a list.
 */
const NONE = -1;

/** The selected payment method, and the payment request for it. */
export class PaymentChoice {
  paymentOptionSelected: number = NONE;
  isPayButtonEnable = false;
  upi_d = '';
  cardToken = '';
  cardCvv = '';
  bank_id = '';
  paymentMethod = '';
  intentUpiListIndex: number | null = null;

  isAddCardPopupShow = false;
  isAddUpiPopupShow = false;
  readonly #frame: ErrorFrame;
  readonly #price: PlanPrice;
  readonly #saved: SavedMethods;
  readonly #other: OtherMethods;

  constructor(frame: ErrorFrame, price: PlanPrice, saved: SavedMethods, other: OtherMethods) {
    this.#frame = frame;
    this.#price = price;
    this.#saved = saved;
    this.#other = other;
    observeFields(this);
  }

  /**
   * Resets the marks before it sets new ones, because the bank and wallet branches mark a row that
   * a later reset would clear again. With `clearCards` false, a card keeps its mark from
   * `cardSelected` while its security code is handed over.
   */
  savedPaymentOptionSelected(
    code: number,
    value: string,
    cvv: string,
    clearCards: boolean,
    index: number | null = null,
  ): void {
    if (clearCards) this.resetCardSelection();
    this.resetUpiSelection();
    this.resetWalletSection();
    this.resetBankSection();
    this.paymentOptionSelected = code;
    if (code === OPTIONS.UPI_OPTION_SELECTED) {
      this.upi_d = value;
      this.isPayButtonEnable = true;
    } else if (code === OPTIONS.CARD_OPTION_SELECTED) {
      this.cardToken = value;
      this.cardCvv = cvv;
      this.isPayButtonEnable = true;
    } else if (code === OPTIONS.UPI_INTENT_DIRECT) {
      // Keeps a position rather than the app, which is looked up when the request is built. If
      // `intentUpiList` is reordered in between, the position may point to another app.
      this.intentUpiListIndex = index;
    } else if (index !== null && code === OPTIONS.NET_BANKING_OPTION_SELECTED) {
      // `index` is compared with null above, because 0 is the position of the first bank.
      this.toggleBankIsSelected(index);
    } else if (index !== null && code === OPTIONS.WALLET) {
      this.toggleWalletIsSelected(index);
    }
  }

  /** Marks a saved card. `savedPaymentOptionSelected` selects it for the payment once its security code is typed. */
  cardSelected(position: number): void {
    this.#saved.saveCardList = markOnly(this.#saved.saveCardList, 'card_selected', position);
    // Holds back the request for the marked card, as `getPaymentPayload` yields undefined for this
    // code.
    this.paymentOptionSelected = NONE;
    this.cardToken = this.#saved.saveCardList[position]?.token ?? '';
    this.resetUpiSelection();
    this.#price.showCardOffer(MODE.CARD);
  }

  userSelectedUpi({ id, index }: SavedUpiEntry): void {
    this.savedPaymentOptionSelected(OPTIONS.UPI_OPTION_SELECTED, id, '', true);
    // Has to follow the call above, which resets the marks of the UPI ids.
    this.#saved.saveUpiList = markOnly(this.#saved.saveUpiList, 'is_upi_selected', index);
  }

  toggleWalletIsSelected(position: number): void {
    this.#other.wallets = markOnly(this.#other.wallets, 'isSelected', position);
    this.paymentOptionSelected = OPTIONS.WALLET;
    this.paymentMethod = this.#other.wallets[position]?.id ?? '';
  }

  /**
   * Leaves `paymentOptionSelected` alone, unlike `toggleWalletIsSelected`.
   * `savedPaymentOptionSelected` sets it before it calls this.
   */
  toggleBankIsSelected(position: number): void {
    this.#other.banks = markOnly(this.#other.banks, 'isSelected', position);
    this.bank_id = this.#other.banks[position]?.id ?? '';
  }

  resetCardSelection(): void {
    this.#saved.saveCardList = markOnly(this.#saved.saveCardList, 'card_selected');
  }

  resetUpiSelection(): void {
    this.#saved.saveUpiList = markOnly(this.#saved.saveUpiList, 'is_upi_selected');
  }

  resetWalletSection(): void {
    this.#other.wallets = markOnly(this.#other.wallets, 'isSelected');
  }

  resetBankSection(): void {
    this.#other.banks = markOnly(this.#other.banks, 'isSelected');
  }

  /**
   * `hideOffer` counts just on closing: with (false, false) the popup closes and the card offer
   * stays.
   */
  toggleAddCardPopup(show: boolean, hideOffer = true): void {
    this.isAddCardPopupShow = show;
    if (show) this.#price.showCardOffer(MODE.CARD);
    else if (hideOffer) this.#price.hideCardOffer();
  }

  toggleAddUpiPopup(show: boolean): void {
    this.isAddUpiPopupShow = show;
  }

  toggleLoadingBox(isShown: boolean): void {
    this.#frame.isIntrusiveLoading = isShown;
  }

  toggleLoading(isLoading: boolean): void {
    this.#frame.isLoading = isLoading;
  }

  /** `more` has the fields that only the earlier checkout sends. */
  #request(choice: PaidWith, more = {}): PaymentSdkRequest {
    const order = { order_id: this.#price.orderId, client_auth_token: this.#price.sessionToken };
    const { payload, ...request } = getPaymentPayload(order, choice);
    // Spread last, so a field in `more` wins over one of the same name in the standard payload.
    return { ...request, payload: { ...payload, ...more } };
  }

  /** Undefined if no payment method is selected. */
  getPaymentPayload(): PaymentSdkRequest | undefined {
    const { cardToken, cardCvv: cvvNumber } = this;
    const { sessionToken: clientAuthToken } = this.#price;
    switch (this.paymentOptionSelected) {
      case OPTIONS.UPI_OPTION_SELECTED:
        return this.#request({ kind: 'UPI_VPA', custVpa: this.upi_d }, { clientAuthToken });
      case OPTIONS.CARD_OPTION_SELECTED: {
        // True if a saved card with this token has its `tokenize` flag set. A token that isn't in
        // the list gives false.
        const tokenize = this.#saved.saveCardList.some((card) => card.token === cardToken && card.tokenize);
        return this.#request({ kind: 'CARD_OPTION', cardToken, cvvNumber }, { tokenize });
      }
      case OPTIONS.NET_BANKING_OPTION_SELECTED:
        return this.getNetBankingPaymentPayload(this.bank_id);
      case OPTIONS.WALLET:
        return this.getWalletPayload();
      case OPTIONS.UPI_INTENT:
        return this.upiIntentPayload();
      case OPTIONS.UPI_INTENT_DIRECT:
        return this.getUpiIntentDirectpayload();
    }
    return undefined;
  }

  getWalletPayload(paymentMethod = this.paymentMethod): PaymentSdkRequest {
    return this.#request({ kind: 'WALLET', paymentMethod });
  }

  getNetBankingPaymentPayload(paymentMethod: string): PaymentSdkRequest {
    return this.#request({ kind: 'NET_BANKING', paymentMethod }, { clientAuthToken: this.#price.sessionToken });
  }

  /** Lets the employer choose the UPI app on the vendor's page. */
  upiIntentPayload(): PaymentSdkRequest {
    return this.#request({ kind: 'UPI_INTENT' }, { displayNote: 'UPI Intent' });
  }

  getUpiIntentDirectpayload(): PaymentSdkRequest {
    // Without an index, position -1 is read, which is undefined in an array. The `{}` then leaves
    // `packageName` undefined, so the request names no app.
    const { packageName } = this.#other.intentUpiList[this.intentUpiListIndex ?? NONE] ?? {};
    return this.#request({ kind: 'UPI_INTENT', packageName });
  }
}
