import { AppConstants } from '@/core/AppConstants';
import { countDown } from '@/core/session/timers';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';

const RESEND_SECONDS = 30;

/** The dialog that asks for the code of an SMS before the job is posted. */
export class CodeDialog {
  showOtpVerificationDialog = false;
  /** Typed, or read from the SMS. */
  otp = '';
  showOTPError = false;
  otpError = '';
  /** Seconds until another code can be requested. */
  counter = RESEND_SECONDS;
  /** Whether the employer is signed in. If not, this is a new employer's first job post. */
  isExistingUser = false;

  #stopCounter = () => {};
  /** The verified phone number. The next attempt to post the job uses it up; later ones need a new code. */
  #confirmed = AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER;

  constructor() {
    observeFields(this);
  }

  keepConfirmed(phone: string): void {
    this.#confirmed = phone;
  }

  /**
   * Returns whether the number was verified. This counts for one attempt only: if it fails, the service may want a
   * new code.
   */
  takeConfirmed(phone: string): boolean {
    const isConfirmed = this.#confirmed === phone;
    this.#confirmed = null;
    return isConfirmed;
  }

  /** Opens the dialog for a code that was just sent. */
  openFor({ isExistingUser }: { isExistingUser: boolean }): void {
    Object.assign(this, {
      isExistingUser,
      otp: '',
      otpError: '',
      showOTPError: false,
      showOtpVerificationDialog: true,
    });
    this.startCounter();
  }

  refuse(otpError: string): void {
    Object.assign(this, { otpError, showOTPError: true });
  }

  /** Shows that an earlier attempt may have used up the code, and allows requesting another one at once. */
  refuseUsedUp(): void {
    this.refuse(AppStrings.otp_may_be_used);
    this.#stopCounter();
    this.counter = 0;
  }

  startCounter(): void {
    this.#stopCounter();
    this.#stopCounter = countDown(RESEND_SECONDS, (left) => {
      this.counter = left;
    });
  }
}
