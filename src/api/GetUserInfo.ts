import { forgetOnLogout } from '@/core/session/accountData';
import { LoginModel } from '@/core/session/LoginModel';
import type { UserConfig } from '@/core/session/UserConfig';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { observeFields } from '@/core/stores/observeFields';
import { captureException } from '@/platform/crashReports';
import { failureText } from './failureOf';
import { loadAccount } from './employerConfiguration';

const NOT_ANSWERED = -1;

/** The employer configuration for screens that watch how its read goes. */
class ObservedConfiguration {
  loading = true;
  /** The HTTP status of the last read. */
  status: number = NOT_ANSWERED;

  constructor() {
    observeFields(this);
  }

  get userInfo(): UserConfig {
    return UserConfigurationModel.response;
  }

  /** Reads the account anew. A refusal doesn't end the session. */
  async fetchUserInfo(): Promise<void> {
    const { userId } = LoginModel.data;
    this.loading = true;
    let status = NOT_ANSWERED;
    try {
      status = await loadAccount();
    } catch (failure) {
      captureException(`Error in emp config--->${failureText(failure)}`);
    }
    if (LoginModel.data.userId === userId) Object.assign(this, { loading: false, status });
  }
}

export const GetUserInfo = new ObservedConfiguration();

forgetOnLogout(() => Object.assign(GetUserInfo, { loading: true, status: NOT_ANSWERED }));
