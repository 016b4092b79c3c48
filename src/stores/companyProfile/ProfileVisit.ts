import { observeFields } from '@/core/stores/observeFields';

/** One visit to the profile's screen, from its opening to its closing. */
export class ProfileVisit {
  /** True until the profile has loaded. Placeholders are shown meanwhile, so that nobody can edit or overwrite it. */
  skeletonLoad = true;
  /** 0: the company's details, 1: the employer's own. */
  currentTab = 0;
  #visit = Symbol();

  constructor() {
    observeFields(this);
  }

  /** Returns a function that tells whether this visit still goes on. */
  watch(): () => boolean {
    const visit = this.#visit;
    return () => visit === this.#visit;
  }

  end(): void {
    this.#visit = Symbol();
  }
}
