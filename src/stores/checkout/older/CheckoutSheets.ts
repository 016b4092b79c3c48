import { observeFields } from '@/core/stores/observeFields';

/** Which sheets of the earlier checkout are open. `PaymentOptionsStore.resetValue` closes them all. */
export class CheckoutSheets {
  isApiLoading = false;
  showUPIPaymentPopup = false;
  showPaymentFailurePopup = false;
  showFrictionSheet = false;
  showPaymentMethodUnavailableSheet = false;
  paymentDowntimeEnabled = false;
  /** The chosen payment method, if it has an outage. */
  chosenOutageBankOrWallet: string | null = null;
  chosenOutageMethodType: string | null = null;
  chosenOutageMethod: string | null = null;

  constructor() {
    observeFields(this);
  }
}
