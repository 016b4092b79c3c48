/*
 * Turns the ticked reasons into one saved feedback entry and tells the employer how it went. The
 * request goes through whileSignedIn, and its result decides the toast, the analytics event and
 * the returned flag.
 */
import type { Id } from '@/api/endpoint';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { toastFailure } from '@/ui/failures';
import { CandidateRejectReasons } from './CandidateStatus';
import { saveStatusFeedback } from './statusMarking';

/** Saves why a candidate was rejected, and shows the result in a toast. Returns false if it can be tried again. */
export async function explainRejection(historyId: Id, chosen: string[]): Promise<boolean> {
  // Filtering the known reasons, not `chosen`, fixes their order and drops unknown or repeated
  // values.
  const reasons = CandidateRejectReasons.map(({ value }) => value).filter((value) => chosen.includes(value));
  const result = await whileSignedIn(saveStatusFeedback(historyId, reasons));
  // Without a result there is no toast and no event, and true keeps the caller from offering
  // another try.
  if (!result) return true;
  const isAnswered = result.status === STATUS.SUCCESS;
  // A successful answer with empty data counts as not saved, though the event is still logged.
  const isSaved = isAnswered && Boolean(result.data);
  if (result.outcome === 'unknown') toastFailure(result, { notKnown: AppStrings.not_known_if_done });
  else showToast(isSaved ? 'Updated Status successfully' : AppConstants.api_erro_message);
  if (isAnswered) AppAnalytics.logEvent(AnalyticsEvents.CLICK_ON_VC_REJECT_OPTIONS, { options: reasons.join(',') });
  return isSaved;
}
