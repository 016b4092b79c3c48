import { callAPIs } from '@/api/callAPIs';
import { stopNPSGet } from '@/api/endpoints/feedback';
import { RatingSurvey } from '@/stores/feedback/RatingSurvey';
import type { HomeNotices } from './HomeNotices';

/** The rating that the marketplace asks for on the home. */
export class HomeRating extends RatingSurvey {
  readonly #notices: HomeNotices;

  constructor(notices: HomeNotices) {
    super();
    this.#notices = notices;
  }

  /** Who closes it isn't asked again, except after a deactivation. */
  override setNpsValue(isShown: boolean): void {
    super.setNpsValue(isShown);
    if (!isShown && !this.#notices._fromManual) void callAPIs(stopNPSGet());
  }
}
