import { callEditJob } from '@/api/callEditJob';
import type { Id } from '@/api/endpoint';
import { type Outcome, STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { toastFailure } from '@/ui/failures';
import type { Edit } from './requestBody';

/** Sends an edited job post, and shows the result as a toast. */
export async function sendEdit(
  job_id: Id,
  { body, changes }: Edit,
  jobPostSessionId: string,
  praise: string,
): Promise<Outcome> {
  const result = await callEditJob(job_id, body, changes);
  // Makes the home reload its jobs, also after a lost answer: the employer is asked to check there.
  if (result.outcome !== 'refused') AppConstants.IS_JOB_ADDED_EDITED = true;
  if (result.status === STATUS.ERROR) {
    const refused = result.kind === 'offline' ? undefined : 'Something went wrong';
    toastFailure(result, { refused, notKnown: AppStrings.not_known_if_done });
    return result.outcome;
  }
  AppAnalytics.logEvent(AnalyticsEvents.JOB_EDITED, { job_id, jobPostSessionId });
  AppAnalytics.trackSingularEvent(AnalyticsEvents.JOB_EDITED, { job_id });
  showToast(praise);
  return 'done';
}
