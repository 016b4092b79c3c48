import { knownAccount } from '@/api/employerConfiguration';
import { callGetProfileInfo } from '@/api/callGetProfileInfo';
import type { UserConfig } from '@/core/session/UserConfig';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { BaseStore } from '@/core/stores/BaseStore';
import { observeFields } from '@/core/stores/observeFields';

/** What the side drawer shows of the employer's account. */
export class ProfileStore extends BaseStore {
  showLogoutDialog = false;
  /** The employer rates the app. */
  showRating = false;
  /** The company's profile has changed since it was read. */
  isOutdated = false;

  constructor() {
    super();
    observeFields(this);
  }

  /** The account, once it is known. */
  get userData(): UserConfig | null {
    return this.userConfig.user_id ? this.userConfig : null;
  }

  resetValues(): void {
    this.resetAll();
    this.showLogoutDialog = false;
    this.showRating = false;
  }

  toggleShowLogoutDialog(isShown: boolean): void {
    this.showLogoutDialog = isShown;
  }

  async callApi(): Promise<void> {
    this.isLoading = true;
    await callGetProfileInfo();
    this.isLoading = false;
  }

  /** Reads the profile anew, once for all that was saved there. */
  async update(): Promise<void> {
    this.isOutdated = false;
    await callGetProfileInfo();
  }

  /** Loads what a drawer that is shown for the first time lacks. */
  async getDrawerData(): Promise<void> {
    if ((await UserConfigurationModel.restore()).user_id) await this.callApi();
    else await this.getUserConfigData();
  }

  /** Reads the account where the phone doesn't know it yet. */
  async getUserConfigData(): Promise<void> {
    await knownAccount();
  }
}
