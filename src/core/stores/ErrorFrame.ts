import { BaseStore } from './BaseStore';
import { observeFields } from './observeFields';

/** Loading and error state, with an error that can be drawn with a header. A store in parts has it as one of them. */
export class ErrorFrame extends BaseStore {
  showHeader = false;
  /** The words and the place of the error, where they aren't those of the page frame. */
  errorText = '';
  errorMarginTop = 0;

  /** `noError`: how the store says that nothing has failed yet. */
  constructor(noError: 0 | null = 0) {
    super();
    this.showErrorValue = noError;
    observeFields(this);
  }

  setIsLoading(isLoading: boolean): void {
    this.isLoading = isLoading;
  }

  showError(code: number | null, showHeader = false, showTryAgain = true): void {
    this.showErrorValue = code;
    this.showHeader = showHeader;
    this.showTryAgain = showTryAgain;
  }

  clearError(): void {
    this.showError(null, false, false);
  }
}
