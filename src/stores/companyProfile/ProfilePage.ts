import { observeFields } from '@/core/stores/observeFields';

/** The profile's screen, from its opening to its closing. */
export class ProfilePage {
  /** True until the profile has loaded. Placeholders are shown meanwhile, so that nobody can edit or overwrite it. */
  skeletonLoad = true;
  /** 0: the company's details, 1: the employer's own. */
  currentTab = 0;
  #opening = Symbol();

  constructor() {
    observeFields(this);
  }

  /** Returns a function that tells whether the screen is still open. */
  watch(): () => boolean {
    const opening = this.#opening;
    return () => opening === this.#opening;
  }

  end(): void {
    this.#opening = Symbol();
  }
}
