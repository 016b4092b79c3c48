import { BaseStore } from './BaseStore';
import { observeFields } from './observeFields';

/** Loading and error state for a store in parts; the error can be drawn with a header. */
export class ErrorFrame extends BaseStore {
  showHeader = false;

  constructor() {
    super();
    observeFields(this);
  }

  showError(code: number, showHeader = false, showTryAgain = true): void {
    this.showErrorValue = code;
    this.showHeader = showHeader;
    this.showTryAgain = showTryAgain;
  }

  clearError(): void {
    this.showError(0, false, false);
  }
}
