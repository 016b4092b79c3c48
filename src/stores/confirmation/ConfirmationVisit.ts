import { when } from 'mobx';
import type { Id } from '@/api/endpoint';
import { Latest } from '@/core/session/Latest';
import { later } from '@/core/session/timers';
import { observeFields } from '@/core/stores/observeFields';

/** The time for which the page is open for one job post. */
export class ConfirmationVisit {
  jobPostId: Id | null = null;
  /** A notification may have opened another screen over the page: nobody is moved away from there. */
  isInFront = true;
  /** Tells an answer, also later on, whether the page that asked for it is still open. */
  isHere = () => false;
  readonly #visits = new Latest();
  #stopWaiting = () => {};

  constructor() {
    observeFields(this);
  }

  begin(): void {
    this.isHere = this.#visits.begin();
  }

  /** The page calls it when it goes: from then on nothing happens by itself. */
  leave(): void {
    this.#stopWaiting();
    this.#visits.drop();
  }

  /** Takes the next step by itself after a while, once the page is in front. A newer one takes its place. */
  goOnAfter(ms: number, step: () => void): void {
    this.#stopWaiting();
    this.#stopWaiting = later(ms, () => {
      this.#stopWaiting = when(() => this.isInFront, step);
    });
  }
}
