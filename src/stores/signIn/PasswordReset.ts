import { callAPIs } from '@/api/callAPIs';
import { forgotPasswordInitiate, forgotPasswordVerify } from '@/api/endpoints/account';
import { STATUS } from '@/core/ApiResult';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { CODE_LENGTH, type LatestCode, mayBeUsedUp } from '@/core/utility/oneTimeCode';
import { captureException } from '@/platform/crashReports';
import { failureWords } from '@/ui/failures';
import { completeSignIn } from './completeSignIn';
import { SentPasswords } from './SentPasswords';
import { coded } from './signInRequests';

const events = FeatureAnalyticsEvents.reset_password;

/**
 * Replaces a forgotten password with the help of a one-time code, and signs in. A new instance is created each time the
 * screen opens.
 */
export class PasswordReset {
  code = '';
  newPassword = '';
  confirmation = '';
  error = '';
  showLoader = false;
  latestCode: LatestCode = 'asked';
  /** Signature from the service, which has to be sent back with the code. */
  private signature: string | null = null;
  private readonly sentPasswords = new SentPasswords();
  /** Whether the screen was closed. Later answers are ignored then. */
  private isLeft = false;

  constructor(private readonly phoneNumber: string) {
    observeFields(this);
  }

  private setError(error: string): void {
    if (error && error !== this.error) AppAnalytics.logEvent(events.error_resetting_password, { error });
    this.error = error;
  }

  /** Stores what was typed into a field. That ends an error, which was about the former text. */
  type(field: 'code' | 'newPassword' | 'confirmation', text: string): void {
    this[field] = text;
    this.setError('');
  }

  leave(): void {
    this.isLeft = true;
  }

  /** Requests a code by SMS. */
  async initiateForgotPassword(): Promise<void> {
    this.setError('');
    this.latestCode = 'asked';
    const result = await callAPIs(forgotPasswordInitiate(coded({ username: this.phoneNumber })));
    if (this.isLeft) return;
    this.latestCode = result.status === STATUS.SUCCESS ? 'sent' : 'useless';
    if (result.status === STATUS.ERROR) return this.setError(failureWords(result.error));
    this.signature = result.data.otp_signature ?? this.signature;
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
    const { phoneNumber: username, code: otp, signature: otp_signature, newPassword: new_password } = this;
    this.showLoader = true;
    try {
      const request = forgotPasswordVerify(coded({ username, otp, otp_signature, new_password }));
      const result = await callAPIs(request);
      const isUsedUp = mayBeUsedUp(otp, result);
      if (result.outcome === 'unknown') this.sentPasswords.add(new_password);
      const holding =
        result.status === STATUS.SUCCESS
          ? { password: new_password, record: result.data }
          : await this.sentPasswords.signIn(username);
      if (this.isLeft) return;
      if (!holding) {
        if (isUsedUp) this.latestCode = 'useless';
        return this.setError(isUsedUp ? AppStrings.otp_may_be_used : failureWords(result.error));
      }
      await completeSignIn(holding.record, {
        beforeHome: () => AppAnalytics.logEvent(events.navigate_to_home_screen, { userName: username }),
      });
      if (holding.password !== new_password) showToast(AppStrings.first_password_holds);
    } catch (error) {
      captureException(error);
      this.setError('Something went wrong. Please try again');
    } finally {
      this.showLoader = false;
    }
  }
}
