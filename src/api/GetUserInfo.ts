import { forgetOnLogout } from '@/core/session/accountData';
import { LoginModel } from '@/core/session/LoginModel';
import type { UserConfig } from '@/core/session/UserConfig';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { observeFields } from '@/core/stores/observeFields';
import { captureException } from '@/platform/crashReports';
import { quietly } from './endpoint';
import { failureText } from './failureOf';
import { loadAccount } from './employerConfiguration';

/** Stands for the HTTP status before the first answer, and after a failed request. */
const NO_STATUS = -1;

/** The employer configuration with its loading state, for screens that show both. */
class ObservedConfiguration {
  loading = true;
  /** HTTP status of the last request. */
  status: number = NO_STATUS;

  constructor() {
    observeFields(this);
  }

  get userInfo(): UserConfig {
    return UserConfigurationModel.response;
  }

  /** Reloads the configuration. Unlike in `callGetUserConfigAPI`, a refusal doesn't sign the employer out. */
  async fetchUserInfo(): Promise<void> {
    const { userId } = LoginModel.data;
    this.loading = true;
    let status = NO_STATUS;
    try {
      status = await loadAccount(quietly.get);
    } catch (failure) {
      captureException(`Error in emp config--->${failureText(failure)}`);
    }
    if (LoginModel.data.userId === userId) Object.assign(this, { loading: false, status });
  }
}

export const GetUserInfo = new ObservedConfiguration();

forgetOnLogout(() => Object.assign(GetUserInfo, { loading: true, status: NO_STATUS }));
