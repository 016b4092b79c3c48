import { callAPIs } from '@/api/callAPIs';
import { forgotPasswordInitiate, forgotPasswordVerify } from '@/api/endpoints/account';
import { STATUS } from '@/core/ApiResult';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { observeFields } from '@/core/stores/observeFields';
import { CODE_LENGTH } from '@/core/utility/oneTimeCode';
import { captureException } from '@/platform/crashReports';
import { checkAccountStatus } from '@/stores/restrictedAccess/checkAccountStatus';
import { failureWords } from '@/ui/failures';
import { completeSignIn } from './completeSignIn';
import { coded, requestSignIn } from './signInRequests';

const events = FeatureAnalyticsEvents.reset_password;

/**
 * The way from a forgotten password over a one-time code to a new one, which ends signed in. Each showing
 * of the screen walks through one of its own.
 */
export class PasswordReset {
  code = '';
  newPassword = '';
  confirmation = '';
  error = '';
  showLoader = false;
  /** The latest code that was asked for is on its way to the phone. */
  isCodeSent = false;
  /** What the service wants to see again with the code. */
  private signature: string | null = null;
  /** It may be the account's password already, though no answer has said so. */
  private sentPassword: string | undefined = undefined;
  /** The screen has closed: nobody waits for an answer any more. */
  private isLeft = false;

  constructor(private readonly phoneNumber: string) {
    observeFields(this);
  }

  private setError(error: string): void {
    if (error && error !== this.error) AppAnalytics.logEvent(events.error_resetting_password, { error });
    this.error = error;
  }

  leave(): void {
    this.isLeft = true;
  }

  /** Has a code sent. */
  async initiateForgotPassword(): Promise<void> {
    this.setError('');
    this.isCodeSent = false;
    const result = await callAPIs(forgotPasswordInitiate(coded({ username: this.phoneNumber })));
    if (this.isLeft) return;
    if (result.status === STATUS.ERROR) return this.setError(failureWords(result.error));
    this.isCodeSent = true;
    this.signature = result.data.otp_signature ?? null;
  }

  async resetPassword(): Promise<void> {
    AppAnalytics.logEvent(events.click_on_reset_password);
    if (this.showLoader) return;
    if (!this.newPassword || !this.confirmation || this.code.length !== CODE_LENGTH) {
      this.setError('Please enter a valid OTP');
    } else if (this.newPassword !== this.confirmation) {
      this.setError('Password and confirm password do not match');
    } else {
      this.setError('');
      await this.verifyForgotPassword();
    }
  }

  async verifyForgotPassword(): Promise<void> {
    this.showLoader = true;
    try {
      const request = {
        username: this.phoneNumber,
        otp: this.code,
        otp_signature: this.signature,
        new_password: this.newPassword,
      };
      let result = await callAPIs(forgotPasswordVerify(coded(request)));
      if (result.outcome === 'unknown') this.sentPassword = this.newPassword;
      if (result.status === STATUS.ERROR && this.sentPassword !== undefined) {
        // The code serves once. Only a sign-in tells whether it has.
        const { phoneNumber: username, sentPassword: password } = this;
        const signIn = await requestSignIn({ username, phone_no: username, login_type: 'password', password });
        if (signIn.status === STATUS.SUCCESS) result = signIn;
      }
      if (this.isLeft) return;
      if (result.status === STATUS.ERROR) return this.setError(failureWords(result.error));
      await completeSignIn(result.data, {
        beforeHome: () => AppAnalytics.logEvent(events.navigate_to_home_screen, { userName: this.phoneNumber }),
        afterHome: checkAccountStatus,
      });
    } catch (error) {
      captureException(error);
      this.setError('Something went wrong. Please try again');
    } finally {
      this.showLoader = false;
    }
  }
}
