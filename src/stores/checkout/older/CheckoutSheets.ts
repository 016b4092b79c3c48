import { observeFields } from '@/core/stores/observeFields';

/** What lies over the checkout. Only its screens open it; a new choice closes all. */
export class CheckoutSheets {
  isApiLoading = false;
  showUPIPaymentPopup = false;
  showPaymentFailurePopup = false;
  showFrictionSheet = false;
  showPaymentMethodUnavailableSheet = false;
  paymentDowntimeEnabled = false;
  /** What can't be paid with at the moment. */
  chosenOutageBankOrWallet: string | null = null;
  chosenOutageMethodType: string | null = null;
  chosenOutageMethod: string | null = null;

  constructor() {
    observeFields(this);
  }
}
