import { AppConstants } from '@/core/AppConstants';
import { observeFields } from '@/core/stores/observeFields';
import { _rootStore } from '@/core/stores/rootStore';
import { MODE } from '../PaymentConstants';
import { type PaymentSdkRequest, sdkRequest } from '../paymentRequests';
import { markOnly } from './marks';
import type { OtherWays } from './OtherWays';
import type { PlanPrice } from './PlanPrice';
import type { SavedUpiEntry } from './SavedUpiModel';
import type { SavedWays } from './SavedWays';

/** The ways to pay, by the codes of the earlier design. */
export const OPTIONS = {
  UPI_OPTION_SELECTED: 1,
  CARD_OPTION_SELECTED: 2,
  NET_BANKING_OPTION_SELECTED: 3,
  WALLET: 4,
  UPI_INTENT: 5,
  UPI_INTENT_DIRECT: 6,
} as const;

const NONE = -1;

/** What is chosen to pay with, and the request that pays. */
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
  isIntrusiveLoading = false;
  readonly #price: PlanPrice;
  readonly #saved: SavedWays;
  readonly #other: OtherWays;

  constructor(price: PlanPrice, saved: SavedWays, other: OtherWays) {
    this.#price = price;
    this.#saved = saved;
    this.#other = other;
    observeFields(this);
  }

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
      this.intentUpiListIndex = index;
    } else if (index !== null && code === OPTIONS.NET_BANKING_OPTION_SELECTED) {
      this.toggleBankIsSelected(index);
    } else if (index !== null && code === OPTIONS.WALLET) {
      this.toggleWalletIsSelected(index);
    }
  }

  /** The card is paid with once its security code is there. */
  cardSelected(position: number): void {
    this.#saved.saveCardList = markOnly(this.#saved.saveCardList, 'card_selected', position);
    this.paymentOptionSelected = NONE;
    this.cardToken = this.#saved.saveCardList[position]?.token ?? '';
    this.resetUpiSelection();
    this.#price.showCardOffer(MODE.CARD);
  }

  userSelectedUpi({ id, index }: SavedUpiEntry): void {
    this.savedPaymentOptionSelected(OPTIONS.UPI_OPTION_SELECTED, id, '', true);
    this.#saved.saveUpiList = markOnly(this.#saved.saveUpiList, 'is_upi_selected', index);
  }

  toggleWalletIsSelected(position: number): void {
    this.#other.wallets = markOnly(this.#other.wallets, 'isSelected', position);
    this.paymentOptionSelected = OPTIONS.WALLET;
    this.paymentMethod = this.#other.wallets[position]?.id ?? '';
  }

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

  toggleAddCardPopup(show: boolean, hideOffer = true): void {
    this.isAddCardPopupShow = show;
    if (show) this.#price.showCardOffer(MODE.CARD);
    else if (hideOffer) this.#price.hideCardOffer();
  }

  toggleAddUpiPopup(show: boolean): void {
    this.isAddUpiPopupShow = show;
  }

  toggleLoadingBox(isShown: boolean): void {
    this.isIntrusiveLoading = isShown;
  }

  toggleLoading(isLoading: boolean): void {
    _rootStore.isLoading = isLoading;
  }

  #request(fields: { action: string; [field: string]: unknown }): PaymentSdkRequest {
    const { orderId } = this.#price;
    return sdkRequest({ orderId, endUrls: AppConstants.JUSPAY_ENDURLS, ...fields });
  }

  /** Nothing while nothing is chosen. */
  getPaymentPayload(): PaymentSdkRequest | undefined {
    const { sessionToken } = this.#price;
    switch (this.paymentOptionSelected) {
      case OPTIONS.UPI_OPTION_SELECTED:
        return this.#request({
          action: 'upiTxn',
          upiSdkPresent: true,
          custVpa: this.upi_d,
          clientAuthToken: sessionToken,
        });
      case OPTIONS.CARD_OPTION_SELECTED:
        return this.#request({
          action: 'cardTxn',
          cardToken: this.cardToken,
          showLoader: true,
          cardSecurityCode: this.cardCvv,
          tokenize: this.#saved.saveCardList.some(({ token, tokenize }) => token === this.cardToken && tokenize),
        });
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

  getWalletPayload(code = this.paymentMethod): PaymentSdkRequest {
    const clientAuthToken = this.#price.sessionToken;
    return this.#request({ action: 'walletTxn', paymentMethod: code, showLoader: true, clientAuthToken });
  }

  getNetBankingPaymentPayload(code: string): PaymentSdkRequest {
    return this.#request({ action: 'nbTxn', paymentMethod: code, clientAuthToken: this.#price.sessionToken });
  }

  /** The vendor asks which app is to pay. */
  upiIntentPayload(): PaymentSdkRequest {
    return this.#request({
      action: 'upiTxn',
      upiSdkPresent: true,
      displayNote: 'UPI Intent',
      clientAuthToken: this.#price.sessionToken,
      showLoader: true,
    });
  }

  getUpiIntentDirectpayload(): PaymentSdkRequest {
    const app = this.#other.intentUpiList[this.intentUpiListIndex ?? NONE];
    return this.#request({
      action: 'upiTxn',
      ...(app && { payWithApp: app.packageName }),
      upiSdkPresent: true,
      clientAuthToken: this.#price.sessionToken,
      showLoader: true,
    });
  }
}
