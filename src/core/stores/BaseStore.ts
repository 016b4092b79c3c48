import type { UserConfig } from '../session/UserConfig';
import { UserConfigurationModel } from '../session/UserConfigurationModel';
import { observeFields } from './observeFields';

/** Loading and error state, and the employer configuration, for the root store and the stores of some features. */
export class BaseStore {
  isLoading = false;
  isIntrusiveLoading = false;
  loadingMessage = '';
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
