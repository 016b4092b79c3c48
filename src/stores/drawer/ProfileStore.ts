import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { callGetUserConfigAPI } from '@/api/employerConfiguration';
import { getProfileInfo } from '@/api/endpoints/account';
import { STATUS } from '@/core/ApiResult';
import { LoginModel } from '@/core/session/LoginModel';
import type { UserConfig } from '@/core/session/UserConfig';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { BaseStore } from '@/core/stores/BaseStore';
import { observeFields } from '@/core/stores/observeFields';

/** What the side drawer shows of the employer's account. */
export class ProfileStore extends BaseStore {
  userData: UserConfig | null = null;
  showLogoutDialog = false;
  /** The employer rates the app. */
  showRating = false;

  constructor() {
    super();
    observeFields(this, { userData: observableRef });
  }

  resetValues(): void {
    this.resetAll();
    this.userData = null;
    this.showLogoutDialog = false;
    this.showRating = false;
  }

  toggleShowLogoutDialog(isShown: boolean): void {
    this.showLogoutDialog = isShown;
  }

  async callApi(): Promise<void> {
    this.isLoading = true;
    const result = await callAPIs(getProfileInfo());
    if (result.status === STATUS.SUCCESS) LoginModel.data.profileInfo = result.data;
    this.isLoading = false;
  }

  /** Loads what a drawer that is shown for the first time lacks. */
  async getDrawerData(): Promise<void> {
    if (await UserConfigurationModel.readSaved()) return this.callApi();
    const config = await this.fetchConfig();
    if (!config) return;
    UserConfigurationModel.saveConfig(config);
    this.userData = config;
    this.isLoading = false;
  }

  /** Takes over the stored configuration. */
  async getUserConfigData(): Promise<void> {
    const config = await whileSignedIn(this.readConfig());
    if (config) this.userData = config;
  }

  /** The stored configuration, or a new one where its limits are missing. Null when nothing can be read. */
  private async readConfig(): Promise<UserConfig | null> {
    const saved = await UserConfigurationModel.readSaved();
    return saved && !saved.employer_configuration ? this.fetchConfig() : (saved ?? null);
  }

  private async fetchConfig(): Promise<UserConfig | null> {
    const { status, data } = await callGetUserConfigAPI();
    return status === STATUS.SUCCESS ? data : null;
  }
}
