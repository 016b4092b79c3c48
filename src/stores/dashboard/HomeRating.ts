import { callAPIs } from '@/api/callAPIs';
import { stopNPSGet } from '@/api/endpoints/feedback';
import { RatingSurvey } from '@/stores/feedback/RatingSurvey';
import type { HomeNotices } from './HomeNotices';

/** The survey on the home in which employers rate the marketplace. */
export class HomeRating extends RatingSurvey {
  readonly #notices: HomeNotices;

  constructor(notices: HomeNotices) {
    super();
    this.#notices = notices;
  }

  /** Opens or closes the survey. After closing, the service doesn't ask again, unless a job post was deactivated. */
  override setNpsValue(isShown: boolean): void {
    super.setNpsValue(isShown);
    if (!isShown && !this.#notices._fromManual) void callAPIs(stopNPSGet());
  }
}
