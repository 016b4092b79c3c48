import type { Failure } from '@/core/ApiResult';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { countDown } from '@/core/session/timers';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { CODE_LENGTH, mayBeUsedUp } from '@/core/utility/oneTimeCode';
import { PhoneSignInStore } from './PhoneSignInStore';

/** Store of the code screen, which signs in with the code from an SMS and can request another one after a countdown. */
export class EnterOtpScreenStore extends PhoneSignInStore {
  readonly counterInitialValue = 15;
  /** Seconds until another code can be requested. */
  counter = 15;
  /** The remaining part of the countdown. */
  percentage = 100;
  isResendShow = false;
  showOTPError = false;
  otpError = '';
  /** The code that the phone read from the SMS, for the boxes. */
  autoOtpDetect = '';
  /** The phone number for which the latest code is valid, if the service has returned one. */
  authentication_phone_no = '';
  finalOtp = '';
  /** The code that is being checked. It isn't sent twice, since the service accepts each code only once. */
  private sentOtp = '';
  #endTimer = () => {};

  constructor() {
    super();
    observeFields(this);
  }

  override resetValues(): void {
    super.resetValues();
    this.stopTimer();
    this.restartCounter();
    this.showError('');
    this.autoOtpDetect = '';
    this.finalOtp = '';
    this.authentication_phone_no = '';
  }

  protected showError(words: string): void {
    this.otpError = words;
    this.showOTPError = words !== '';
  }

  private restartCounter(): void {
    this.isResendShow = false;
    this.counter = this.counterInitialValue;
    this.calculatePercentage();
  }

  calculatePercentage(): void {
    this.percentage = (this.counter * 100) / this.counterInitialValue;
  }

  startTimer(): void {
    this.stopTimer();
    // The countdown takes one second more, so that the ring is empty for a moment before a button replaces it.
    this.#endTimer = countDown(this.counterInitialValue + 1, (left) => {
      this.counter = Math.max(0, left - 1);
      this.calculatePercentage();
      this.isResendShow = left === 0;
    });
  }

  stopTimer(): void {
    this.#endTimer();
  }

  resendOtp(): void {
    this.restartCounter();
    this.startTimer();
  }

  /** Stores a code that is being typed or was read by the phone. A complete code signs in without a tap. */
  async sendOtpToValidation(code: string): Promise<void> {
    this.showError('');
    this.finalOtp = code;
    if (code.length === CODE_LENGTH) await this.callOtpValidationApi();
  }

  async callOtpValidationApi(): Promise<void> {
    const { userId, finalOtp } = this;
    if (finalOtp.length < CODE_LENGTH) return this.showError('Please enter OTP');
    if (finalOtp === this.sentOtp) return;
    this.sentOtp = finalOtp;
    await this.signIn(
      {
        username: userId,
        phone_no: this.authentication_phone_no || userId,
        login_type: 'otp',
        password: finalOtp,
      },
      {
        onAccepted: () => {
          AppAnalytics.sendEventToMetabase(AnalyticsEvents.LOGIN_SUCCESS_MB);
          AppAnalytics.logEvent(AnalyticsEvents.LOGIN_SUCCESS_VIA_OTP);
          AppAnalytics.trackSingularEvent(AnalyticsEvents.LOGIN_SUCCESS);
        },
      },
    );
    // Meanwhile the phone may have read another code, which is being checked now.
    if (this.sentOtp === finalOtp) this.sentOtp = '';
  }

  protected override tellFailure(failure: Failure, code: string): void {
    if (!mayBeUsedUp(code, failure)) return super.tellFailure(failure, code);
    this.showError(AppStrings.otp_may_be_used);
    this.stopTimer();
    this.isResendShow = true;
  }

  callLoginWithOtp(): Promise<void> {
    return this.sendCode(({ authentication_phone_no = '' }) => {
      this.authentication_phone_no = authentication_phone_no;
      // Reset, so that the boxes are filled again even if the next SMS has the same code.
      this.autoOtpDetect = '';
      this.resendOtp();
    });
  }
}
