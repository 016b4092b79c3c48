import { knownAccount } from '@/api/employerConfiguration';
import { callGetProfileInfo } from '@/api/callGetProfileInfo';
import { get } from '@/api/endpoint';
import type { UserConfig } from '@/core/session/UserConfig';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { BaseStore } from '@/core/stores/BaseStore';
import { observeFields } from '@/core/stores/observeFields';

/** State of the side menu, with the employer's account and profile. */
export class ProfileStore extends BaseStore {
  showLogoutDialog = false;
  /** Whether the sheet for rating the app is open. */
  showRating = false;
  /** Whether the company profile was edited after it was last loaded. */
  isOutdated = false;

  constructor() {
    super();
    observeFields(this);
  }

  /** The employer's account, or null until it is loaded. */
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
    await callGetProfileInfo(get);
    this.isLoading = false;
  }

  /** Reloads the company profile after it was edited. */
  async update(): Promise<void> {
    // Set back before the load, since there may be another edit during it.
    this.isOutdated = false;
    if (!(await callGetProfileInfo())) this.isOutdated = true;
  }

  /** Loads the profile for the first display of the menu. If no account is stored yet, only the account is loaded. */
  async getDrawerData(): Promise<void> {
    if ((await UserConfigurationModel.restore()).user_id) await this.callApi();
    else await this.getUserConfigData();
  }

  /** Restores the account from storage, or downloads it if none is stored. */
  async getUserConfigData(): Promise<void> {
    await knownAccount();
  }
}
