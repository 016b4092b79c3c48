import { type Failure, STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { observeFields } from '@/core/stores/observeFields';
import { ScreenBaseStore } from '@/core/stores/ScreenBaseStore';
import { captureException } from '@/platform/crashReports';
import { EventTransfer } from '@/platform/eventTransfer';
import { failureWords } from '@/ui/failures';
import { completeSignIn, type SignInPath } from './completeSignIn';
import { requestCode, requestSignIn, type SignInRequest } from './signInRequests';

interface CodeAnswer {
  /** The phone number for which the code is valid. */
  authentication_phone_no?: string;
}

/** Base of the stores that sign in with a given phone number, by password or by code. */
export abstract class PhoneSignInStore extends ScreenBaseStore {
  /** The phone number. */
  userId = '';

  constructor() {
    super();
    observeFields(this);
  }

  /** Shows an error under the field, or hides it if the text is empty. */
  protected abstract showError(words: string): void;

  toggleLoading(isShown: boolean, message = ''): void {
    this.isIntrusiveLoading = isShown;
    this.loadingMessage = message;
  }

  protected tellFailure({ error }: Failure, _secret: string): void {
    this.showError(failureWords(error));
  }

  /** Runs the work while a spinner covers the screen. */
  private async withSpinner(message: string, work: () => Promise<void>): Promise<void> {
    this.showError('');
    this.toggleLoading(true, message);
    try {
      await work();
    } catch (error) {
      captureException(error);
      this.showError(failureWords(error));
    } finally {
      this.toggleLoading(false);
    }
  }

  protected signIn(credentials: SignInRequest, path: SignInPath): Promise<void> {
    return this.withSpinner(AppConstants.LOGGING_IN, async () => {
      const result = await requestSignIn(credentials);
      if (result.status === STATUS.SUCCESS) await completeSignIn(result.data, path);
      else this.tellFailure(result, credentials.password);
    });
  }

  /** Requests a code by SMS, and makes the phone read it from there. */
  protected sendCode(onSent: (answer: CodeAnswer) => void): Promise<void> {
    return this.withSpinner(AppConstants.SEND_OTP, async () => {
      const result = await requestCode(this.userId);
      if (result.status === STATUS.ERROR) return this.showError(failureWords(result.error));
      EventTransfer.setOtpAutoReadListener();
      onSent(result.data);
    });
  }
}
