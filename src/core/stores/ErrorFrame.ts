import { BaseStore } from './BaseStore';
import { observeFields } from './observeFields';

/** Loading and error state, as a part of a store that is made with `facadeOf`. */
export class ErrorFrame extends BaseStore {
  /** Whether the error is shown with a header. */
  showHeader = false;
  /** Empty: the page frame's text for the error. */
  errorText = '';
  /** In px; 0 means the frame's default. */
  errorMarginTop = 0;

  /** `noError`: the value of `showErrorValue` before any error. */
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
