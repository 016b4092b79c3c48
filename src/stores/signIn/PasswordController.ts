import { callAPIs } from '@/api/callAPIs';
import { callGetUserConfigAPI } from '@/api/employerConfiguration';
import { patiently } from '@/api/endpoint';
import { generatePassword } from '@/api/endpoints/account';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { handleEmployerDataCollectFlagSmithMigration } from '@/core/flags/FlagSmithSetup';
import type { RouteNames } from '@/core/navigation/RouteNames';
import type { LoginData } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { beforeSignIn } from '@/core/session/StorageKeys';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { failureWords } from '@/ui/failures';
import { SentPasswords } from './SentPasswords';

interface Credentials {
  username: string;
  password: string;
}

/** The page that follows a first job post. */
export type AfterJobPost = typeof RouteNames.AdditionalInfo | typeof RouteNames.JobPostInfo;

/** Creates the password for an account that was created by a first job post, and signs in. */
export class PasswordController {
  isLoading = false;
  password: string | undefined = undefined;
  confirmPassword: string | undefined = undefined;
  passwordError: string | undefined = undefined;
  confirmPasswordError: string | undefined = undefined;
  isPasswordSecureText = true;
  isConfirmPasswordSecureText = true;
  /**
   * The password that was created already. An account accepts a first password only once, so a retry skips that
   * request.
   */
  private createdPassword: string | undefined = undefined;
  private readonly sentPasswords = new SentPasswords();

  private readonly navigateTo: AfterJobPost;
  private readonly openNext: () => void;

  /** `openNext` opens the page `navigateTo` after the sign-in. */
  constructor(navigateTo: AfterJobPost, openNext: () => void) {
    this.navigateTo = navigateTo;
    this.openNext = openNext;
    observeFields(this);
  }

  setPassword(text: string): void {
    this.password = text;
    this.clearErrors();
  }

  setConfirmPassword(text: string): void {
    this.confirmPassword = text;
    this.clearErrors();
  }

  private clearErrors(): void {
    this.passwordError = undefined;
    this.confirmPasswordError = undefined;
  }

  callSignUpAPI(username: string): void {
    if (this.isLoading) return;
    const { password, confirmPassword } = this;
    this.clearErrors();
    if (!password || !confirmPassword) {
      this.passwordError = 'Please enter password';
      this.confirmPasswordError = 'Please enter confirm password';
    } else if (password !== confirmPassword) {
      this.confirmPasswordError = 'Passwords do not match';
    } else {
      void this.callGeneratePasswordAPI({ username, password });
    }
  }

  async callGeneratePasswordAPI(credentials: Credentials): Promise<void> {
    this.isLoading = true;
    if (credentials.password === this.createdPassword || (await this.createPassword(credentials))) await this.goOn();
    this.isLoading = false;
  }

  private async createPassword(credentials: Credentials): Promise<boolean> {
    const { username, password } = credentials;
    const result = await callAPIs(generatePassword(credentials));
    if (result.status === STATUS.SUCCESS) {
      await this.takePassword(password, result.data);
      return true;
    }
    if (result.outcome === 'unknown') this.sentPasswords.add(password);
    // If a password is refused, the account may have accepted an earlier one whose answer got lost.
    const found = await this.sentPasswords.signIn(username);
    if (found) {
      await this.takePassword(found.password, found.record);
      if (found.password !== password) showToast(AppStrings.first_password_holds);
      return true;
    }
    const { kind, error } = result;
    AppAnalytics.logEvent(AnalyticsEvents.PASSWORD_DIALOG_API_ERROR, { error: String(error) });
    // In the analytics, a refusal with a success status isn't a failure.
    if (kind !== 'refused' || result.statusCode) AppAnalytics.sendEventToMetabase(AnalyticsEvents.JP_PASSWORD_FAILURE);
    this.confirmPasswordError = kind === 'offline' ? failureWords(error) : AppConstants.api_erro_message;
    return false;
  }

  private async takePassword(password: string, record: LoginData): Promise<void> {
    this.createdPassword = password;
    this.sentPasswords.add(password);
    await beforeSignIn();
    this.holdRecord(record);
  }

  private holdRecord(record: LoginData): void {
    AppAnalytics.sendEventToMetabase(AnalyticsEvents.JP_PASSWORD_SUCCESS);
    AppAnalytics.logEvent(AnalyticsEvents.PASSWORD_DIALOG_API_SUCCESS);
    LoginModel.setDataWithoutFlagSmith(record);
    void handleEmployerDataCollectFlagSmithMigration(this.navigateTo);
    const install_referrer = AppConstants.INSTALL_REFERRER;
    if (install_referrer) AppAnalytics.logEvent(AnalyticsEvents.install_referrer_captured, { install_referrer });
  }

  /** Opens the next page, which needs the employer's configuration. The home doesn't. */
  private async goOn(): Promise<void> {
    const configuration = await callGetUserConfigAPI(false, patiently.get);
    if (configuration.status === STATUS.ERROR) {
      this.passwordError = AppConstants.SOMETHING_WENT_WRONG;
      return;
    }
    this.openNext();
    void LoginModel.saveToken();
  }
}
