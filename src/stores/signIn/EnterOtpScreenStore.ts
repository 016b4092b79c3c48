import type { Failure } from '@/core/ApiResult';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { countDown } from '@/core/session/timers';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { CODE_LENGTH, mayBeUsedUp } from '@/core/utility/oneTimeCode';
import { PhoneSignInStore } from './PhoneSignInStore';

/** The code screen: signs in with the code of an SMS, and has another one sent after a while. */
export class EnterOtpScreenStore extends PhoneSignInStore {
  readonly counterInitialValue = 15;
  /** Seconds until another code can be asked for. */
  counter = 15;
  /** What is left of the countdown. */
  percentage = 100;
  isResendShow = false;
  showOTPError = false;
  otpError = '';
  /** The code that the phone read from the SMS, for the boxes. */
  autoOtpDetect = '';
  /** The number that the latest code belongs to, where the service named one. */
  authentication_phone_no = '';
  finalOtp = '';
  /** The code that is on its way to the service, which takes each code once. */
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
    // The empty ring is seen for a second before the button takes its place.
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

  /** Takes what the boxes hold, or the phone has read. A whole code signs in without a tap. */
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
    // The phone may have read another one meanwhile.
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
      // The SMS may bring the same code once more, for boxes that have been emptied since.
      this.autoOtpDetect = '';
      this.resendOtp();
    });
  }
}
