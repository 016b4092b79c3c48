import { BaseStore } from './BaseStore';
import { observeFields } from './observeFields';

/** Base of a screen's store, with the state that the page frame `BaseViewNew` shows. */
export class ScreenBaseStore extends BaseStore {
  errorText = '';
  /** In px; 0 means the frame's default. */
  errorMarginTop = 0;

  constructor() {
    super();
    observeFields(this);
  }

  resetValues(): void {
    this.resetAll();
    this.errorText = '';
    this.errorMarginTop = 0;
  }
}
