import type { UserConfig } from '../session/UserConfig';
import { UserConfigurationModel } from '../session/UserConfigurationModel';
import { observeFields } from './observeFields';

/** What a page frame reads from the store of its screen, and how it all starts anew. */
export class ScreenBaseStore {
  isLoading = false;
  isIntrusiveLoading = false;
  loadingMessage = '';
  /** 0 or null: none, 1 no data, 2 no internet, 3 something went wrong */
  showErrorValue: number | null = 0;
  showTryAgain = false;
  errorText = '';
  errorMarginTop = 0;

  constructor() {
    observeFields(this);
  }

  get userConfig(): UserConfig {
    return UserConfigurationModel.response;
  }

  resetValues(): void {
    this.isLoading = false;
    this.isIntrusiveLoading = false;
    this.loadingMessage = '';
    this.showErrorValue = 0;
    this.showTryAgain = false;
    this.errorText = '';
    this.errorMarginTop = 0;
  }
}
