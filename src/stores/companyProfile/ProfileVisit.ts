import { observeFields } from '@/core/stores/observeFields';

/** The profile's screen from its opening to its closing. */
export class ProfileVisit {
  /** Until the profile is there, placeholders stand for it: nothing can be edited or saved over it. */
  skeletonLoad = true;
  /** 0 the company's details, 1 the employer's own */
  currentTab = 0;
  #visit = Symbol();

  constructor() {
    observeFields(this);
  }

  /** The result tells later whether the same visit still goes on. */
  watch(): () => boolean {
    const visit = this.#visit;
    return () => visit === this.#visit;
  }

  end(): void {
    this.#visit = Symbol();
  }
}
