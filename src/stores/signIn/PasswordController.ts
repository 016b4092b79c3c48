import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { ApiCallWrappers } from '@/api/ApiCallWrappers';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { failureText, readAnswer, STATUS } from '@/api/callAPIs';
import { generatePassword } from '@/api/endpoints/account';
import type { Id } from '@/api/endpoint';
import { AppConstants } from '@/core/AppConstants';
import { handleEmployerDataCollectFlagSmithMigration } from '@/core/flags/FlagSmithSetup';
import { NavigationService } from '@/app/navigation/NavigationService';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { LoginData } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { failureWords } from '@/ui/failures';
import { observeFields } from '@/core/stores/observeFields';

interface Credentials {
  username: string;
  password: string;
}

/** The page that follows a first job post. */
export type AfterJobPost = typeof RouteNames.AdditionalInfo | typeof RouteNames.JobPostInfo;

/** Gives the account that a first job post has created a password, and signs its employer in. */
export class PasswordController {
  isLoading = false;
  password: string | undefined = undefined;
  confirmPassword: string | undefined = undefined;
  passwordError: string | undefined = undefined;
  confirmPasswordError: string | undefined = undefined;
  isPasswordSecureText = true;
  isConfirmPasswordSecureText = true;
  /** The account takes a first password only once: a try after this one goes on from there. */
  private createdPassword: string | undefined = undefined;

  constructor() {
    observeFields(this);
  }

  setPassword(text: string): void {
    this.password = text;
  }

  setConfirmPassword(text: string): void {
    this.confirmPassword = text;
  }

  callSignUpAPI(username: string, navigateTo: AfterJobPost, jobId: Id): void {
    if (this.isLoading) return;
    const { password, confirmPassword } = this;
    this.passwordError = undefined;
    this.confirmPasswordError = undefined;
    if (!password || !confirmPassword) {
      this.passwordError = 'Please enter password';
      this.confirmPasswordError = 'Please enter confirm password';
    } else if (password !== confirmPassword) {
      this.confirmPasswordError = 'Passwords do not match';
    } else {
      void this.callGeneratePasswordAPI({ username, password }, navigateTo, jobId);
    }
  }

  async callGeneratePasswordAPI(credentials: Credentials, navigateTo: AfterJobPost, jobId: Id): Promise<void> {
    this.isLoading = true;
    if (credentials.password === this.createdPassword || (await this.createPassword(credentials, navigateTo))) {
      await this.goOn(navigateTo, jobId);
    }
    this.isLoading = false;
  }

  private async createPassword(credentials: Credentials, navigateTo: AfterJobPost): Promise<boolean> {
    try {
      const { status, data, error } = readAnswer(await generatePassword(credentials));
      if (status === STATUS.SUCCESS && data.userId) {
        this.createdPassword = credentials.password;
        this.holdRecord(data, navigateTo);
        return true;
      }
      if (!error) throw new Error('The answer has no sign-in record');
      AppAnalytics.logEvent(AnalyticsEvents.PASSWORD_DIALOG_API_ERROR, { error: String(error) });
      this.confirmPasswordError = AppConstants.api_erro_message;
    } catch (failure) {
      const error = failureText(failure);
      AppAnalytics.sendEventToMetabase(AnalyticsEvents.JP_PASSWORD_FAILURE);
      AppAnalytics.logEvent(AnalyticsEvents.PASSWORD_DIALOG_API_ERROR, { error });
      this.confirmPasswordError = error === 'Network Error' ? failureWords(error) : AppConstants.api_erro_message;
    }
    return false;
  }

  private holdRecord(record: LoginData, navigateTo: AfterJobPost): void {
    AppAnalytics.sendEventToMetabase(AnalyticsEvents.JP_PASSWORD_SUCCESS);
    AppAnalytics.logEvent(AnalyticsEvents.PASSWORD_DIALOG_API_SUCCESS);
    LoginModel.setDataWithoutFlagSmith(record);
    void handleEmployerDataCollectFlagSmithMigration(navigateTo);
    const install_referrer = AppConstants.INSTALL_REFERRER;
    if (install_referrer) AppAnalytics.logEvent(AnalyticsEvents.install_referrer_captured, { install_referrer });
  }

  /** The pages after the job post need the configuration, unlike the home. */
  private async goOn(navigateTo: AfterJobPost, jobId: Id): Promise<void> {
    const configuration = await ApiCallWrappers.callGetUserConfigAPI();
    if (configuration.status === STATUS.ERROR) {
      this.passwordError = AppConstants.SOMETHING_WENT_WRONG;
      return;
    }
    UserConfigurationModel.saveConfig(configuration.data);
    if (navigateTo === RouteNames.AdditionalInfo) this.goToAdditionalInfoPage(jobId);
    else void NavigationService.navigateAndReset(RouteNames.JobPostInfo, confirmationOf(jobId));
    void LoginModel.saveToken();
  }

  goToAdditionalInfoPage(jobId: Id): void {
    NavigationService.replace(RouteNames.AdditionalInfo, {
      showBack: false,
      jobId,
      navigateTo: { className: RouteNames.JobPostInfo, pageParams: confirmationOf(jobId), isReset: true },
    });
  }
}

const confirmationOf = (jobId: Id) => ({ showBack: false, jobId, showSkip: true });
