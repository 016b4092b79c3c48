import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { SavedUpiModel } from './SavedUpiModel';

/** The form for a new UPI id in the earlier checkout. */
export class AddUpiStore {
  UpiId = '';

  constructor() {
    observeFields(this);
  }

  _setUpiId(id: string): void {
    this.UpiId = id;
  }

  /** Does nothing, since `isButtonEnable` is always up to date. */
  _EnableButton(): void {}

  get isButtonEnable(): boolean {
    return /\w{3}@[A-Za-z]{3}/.test(this.UpiId);
  }

  get buttonText(): string {
    if (!this.UpiId) return AppStrings.please_enter_upi_id;
    return this.isButtonEnable ? 'PAY' : 'Please enter valid UPI ID';
  }

  /** The payment request in the vendor's older format. Also saves the id for the next payment. */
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
