import type { UserConfig } from '../session/UserConfig';
import { UserConfigurationModel } from '../session/UserConfigurationModel';
import { observeFields } from './observeFields';

/** Base of the stores: loading and error state, and the account configuration. */
export class BaseStore {
  isLoading = false;
  isIntrusiveLoading = false;
  loadingMessage = '';
  /** 0 or null: none, 1 no data, 2 no internet, 3 something went wrong */
  showErrorValue: number | null = 0;
  showTryAgain = false;

  constructor() {
    observeFields(this);
  }

  get userConfig(): UserConfig {
    return UserConfigurationModel.response;
  }

  resetAll(): void {
    this.isLoading = false;
    this.isIntrusiveLoading = false;
    this.loadingMessage = '';
    this.showErrorValue = 0;
    this.showTryAgain = false;
  }
}
