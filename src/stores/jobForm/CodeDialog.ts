import { countDown } from '@/core/session/timers';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';

const WAIT = 30;

/** The dialog that asks for the code of an SMS before the job is posted. */
export class CodeDialog {
  showOtpVerificationDialog = false;
  /** Typed, or read from the SMS. */
  otp = '';
  showOTPError = false;
  otpError = '';
  /** Seconds until another code can be asked for. */
  counter = WAIT;
  /** It was opened for an employer who is signed in, not for a new one. */
  isExistingUser = false;

  #stopCounter = () => {};
  /** The phone number that needs no other code, though its job post has failed. */
  #confirmed: string | undefined;

  constructor() {
    observeFields(this);
  }

  keepConfirmed(phone: string): void {
    this.#confirmed = phone;
  }

  /** It serves one more try. A service that refuses that one may want another code. */
  takeConfirmed(phone: string): boolean {
    const isConfirmed = this.#confirmed === phone;
    this.#confirmed = undefined;
    return isConfirmed;
  }

  /** A code is on its way. */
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

  /** An earlier try may have used the code up: another one can be asked for at once. */
  refuseUsedUp(): void {
    this.refuse(AppStrings.otp_may_be_used);
    this.#stopCounter();
    this.counter = 0;
  }

  startCounter(): void {
    this.#stopCounter();
    this.#stopCounter = countDown(WAIT, (left) => {
      this.counter = left;
    });
  }
}
