import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { SavedUpiModel } from './SavedUpiModel';

/** The UPI id that is typed in the earlier design of the checkout. */
export class AddUpiStore {
  UpiId = '';

  constructor() {
    observeFields(this);
  }

  _setUpiId(id: string): void {
    this.UpiId = id;
  }

  /** Leaves nothing to do: the button is up to date at any time. */
  _EnableButton(): void {}

  get isButtonEnable(): boolean {
    return /\w{3}@[A-Za-z]{3}/.test(this.UpiId);
  }

  get buttonText(): string {
    if (!this.UpiId) return AppStrings.please_enter_upi_id;
    return this.isButtonEnable ? 'PAY' : 'Please enter valid UPI ID';
  }

  /** The payment vendor's older form of a request. The id is remembered for the next time. */
  getUpiPaymentPayload() {
    void this._saveUpiId();
    return {
      opName: 'upiTxn',
      paymentMethod: 'UPI',
      upiSdkPresent: true,
      custVpa: this.UpiId,
      redirectAfterPayment: 'true',
    };
  }

  _saveUpiId(): Promise<void> {
    return SavedUpiModel.remember(this.UpiId);
  }
}
