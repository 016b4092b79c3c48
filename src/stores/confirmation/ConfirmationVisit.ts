import { when } from 'mobx';
import type { Id } from '@/api/endpoint';
import { Latest } from '@/core/session/Latest';
import { later } from '@/core/session/timers';
import { observeFields } from '@/core/stores/observeFields';

/** The time during which the page is open for one job post. */
export class ConfirmationVisit {
  jobPostId: Id | null = null;
  /** False while another screen covers the page, e.g. one opened by a notification. */
  isInFront = true;
  /** Whether the page is still open. Each visit has a function of its own: take it before an `await`, call it after. */
  isHere = () => false;
  readonly #visits = new Latest();
  #stopWaiting = () => {};

  constructor() {
    observeFields(this);
  }

  begin(): void {
    this.isHere = this.#visits.begin();
  }

  /** Ends the visit when the page closes, and cancels `goOnAfter`. */
  leave(): void {
    this.#stopWaiting();
    this.#visits.drop();
  }

  /** Runs `step` after a delay, or later when the page is in front. A new call replaces the previous one. */
  goOnAfter(ms: number, step: () => void): void {
    this.#stopWaiting();
    this.#stopWaiting = later(ms, () => {
      this.#stopWaiting = when(() => this.isInFront, step);
    });
  }
}
