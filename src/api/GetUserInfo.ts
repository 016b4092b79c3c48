import { forgetOnLogout } from '@/core/session/accountData';
import { LoginModel } from '@/core/session/LoginModel';
import { emptyUserConfig, type UserConfig } from '@/core/session/UserConfig';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { observeFields } from '@/core/stores/observeFields';
import { captureException } from '@/platform/crashReports';
import { failureText } from './callAPIs';
import { mergeConfiguration, requestConfiguration } from './employerConfiguration';

export const ApiResponseCodes = { API_RESPONSE_OK: 200, API_RESPONSE_ERROR: 400 } as const;

const NOT_ANSWERED = -1;

/** The employer configuration for screens that watch how its read goes. */
class ObservedConfiguration {
  userInfo = UserConfigurationModel.response;
  loading = true;
  /** The HTTP status of the last read. */
  status: number = NOT_ANSWERED;

  constructor() {
    observeFields(this);
  }

  /**
   * With a store, the configuration is saved and put into the store; without one it is only yielded.
   * An answer that arrives after a logout or another sign-in touches nothing.
   */
  async fetchUserInfo(store?: { userConfig: UserConfig }): Promise<UserConfig | undefined> {
    const { userId } = LoginModel.data;
    this.userInfo = UserConfigurationModel.response;
    this.loading = true;
    try {
      const answers = await requestConfiguration();
      if (LoginModel.data.userId !== userId) return undefined;
      this.loading = false;
      this.status = answers[0].status;
      if (this.status !== ApiResponseCodes.API_RESPONSE_OK) return undefined;
      const config = mergeConfiguration(answers);
      this.userInfo = config;
      if (!store) return config;
      store.userConfig = config;
      UserConfigurationModel.saveConfig(config);
    } catch (failure) {
      if (LoginModel.data.userId !== userId) return undefined;
      this.loading = false;
      this.status = NOT_ANSWERED;
      captureException(`Error in emp config--->${failureText(failure)}`);
    }
    return undefined;
  }
}

export const GetUserInfo = new ObservedConfiguration();

forgetOnLogout(() => Object.assign(GetUserInfo, { userInfo: emptyUserConfig(), loading: true, status: NOT_ANSWERED }));
