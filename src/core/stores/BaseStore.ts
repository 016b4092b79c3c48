import { observableRef } from 'mobx';
import { ApiCallWrappers } from '@/api/ApiCallWrappers';
import type { ModalContent } from '@/api/endpoints/account';
import { LoginModel } from '../session/LoginModel';
import type { UserConfig } from '../session/UserConfig';
import { UserConfigurationModel } from '../session/UserConfigurationModel';
import { whileSignedIn } from '../session/whileSignedIn';
import { observeFields } from './observeFields';

function readConfig(text: string): UserConfig | null {
  try {
    return JSON.parse(text) as UserConfig | null;
  } catch {
    return null;
  }
}

/** App-wide state. The root store is its one direct instance; the stores of some features extend it. */
export class BaseStore {
  isLoading = false;
  isIntrusiveLoading = false;
  loadingMessage = '';
  showErrorValue = 0;
  showTryAgain = false;
  userConfig = UserConfigurationModel.response;
  isHiredPlanApplicable = false;
  isHiredPlanBought = false;
  /** Unread messages of the support chat. */
  count: number | undefined = undefined;
  showChatTooltip = false;
  restrictUserModalContent: ModalContent | null = null;
  /** While set, screens of critical flows hold back the restart that installs an update. */
  disallowCodepushRestartOnCriticalUserFlow = false;

  constructor() {
    observeFields(this, { userConfig: observableRef });
  }

  resetAll(): void {
    this.isLoading = false;
    this.isIntrusiveLoading = false;
    this.loadingMessage = '';
    this.showErrorValue = 0;
    this.showTryAgain = false;
    this.isHiredPlanApplicable = false;
    this.isHiredPlanBought = false;
    this.count = undefined;
  }

  setRestrictUserModalContent(content: ModalContent | null): void {
    this.restrictUserModalContent = content;
  }

  /** Takes the hired-plan flags from a configuration's JSON text, unless the way leads out of the account. */
  handleHirePlan(configText: string | null, params?: { fromLogout?: boolean }): void {
    const config = configText ? readConfig(configText) : null;
    if (!config || params?.fromLogout) return;
    this.isHiredPlanApplicable = Boolean(config.is_hired_plan_applicable);
    this.isHiredPlanBought = Boolean(config.is_hired_plan_bought);
  }

  async callGetProfileInfo(stopLoading = false): Promise<void> {
    const result = await whileSignedIn(ApiCallWrappers.callGetProfileInfo());
    if (result?.data) LoginModel.data.profileInfo = result.data;
    if (stopLoading) this.isLoading = false;
  }
}
