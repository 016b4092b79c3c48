import { BaseStore } from './BaseStore';
import { observeFields } from './observeFields';

/** What a page frame reads from the store of its screen, and how it all starts anew. */
export class ScreenBaseStore extends BaseStore {
  errorText = '';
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
