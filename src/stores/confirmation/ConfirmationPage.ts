import { when } from 'mobx';
import type { Id } from '@/api/endpoint';
import { Latest } from '@/core/session/Latest';
import { later } from '@/core/session/timers';
import { observeFields } from '@/core/stores/observeFields';

/** The page while it is open for one job post. */
export class ConfirmationPage {
  jobPostId: Id | null = null;
  /** False while another screen covers the page, e.g. one opened by a notification. */
  isInFront = true;
  /** Whether the page is still open. Each opening has its own function: read it before an `await`, call it after. */
  isHere = () => false;
  readonly #openings = new Latest();
  #stopWaiting = () => {};

  constructor() {
    observeFields(this);
  }

  begin(): void {
    this.isHere = this.#openings.begin();
  }

  /** Called when the page closes. Cancels `goOnAfter`. */
  leave(): void {
    this.#stopWaiting();
    this.#openings.drop();
  }

  /** Runs `step` after a delay, or later when the page is in front. A new call replaces the previous one. */
  goOnAfter(ms: number, step: () => void): void {
    this.#stopWaiting();
    this.#stopWaiting = later(ms, () => {
      this.#stopWaiting = when(() => this.isInFront, step);
    });
  }
}
