import { observeFields } from '@/core/stores/observeFields';

/** The dialog that asks for the code of an SMS before the job is posted. */
export class CodeDialog {
  showOtpVerificationDialog = false;
  /** Typed, or read from the SMS. */
  otp = '';
  showOTPError = false;
  otpError = '';
  /** Seconds until another code can be asked for. */
  counter = 30;
  /** It was opened for an employer who is signed in, not for a new one. */
  isExistingUser = false;

  constructor() {
    observeFields(this);
  }

  startCounter(): void {
    throw new Error('Not built yet');
  }
}
