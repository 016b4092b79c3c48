import { callAPIs } from '@/api/callAPIs';
import { callEditJob } from '@/api/callEditJob';
import type { Id } from '@/api/endpoint';
import { getJobById } from '@/api/endpoints/jobPosts';
import { type Outcome, STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { toastFailure } from '@/ui/failures';
import type { FormVariant } from './FormVariant';
import type { JobPostRecord } from './JobPostRecord';
import type { Edit } from './requestBody';

/** The parts of the form that an edit needs. */
export interface EditingForm {
  job: JobPostRecord;
  variant: FormVariant;
  editBody: (latest?: Record<string, unknown>) => Edit;
}

/** Sends an edited job post, and shows the result as a toast. */
export async function sendEdit(job_id: Id, { job, variant, editBody }: EditingForm, praise: string): Promise<Outcome> {
  // Another device may have changed the job post since the form loaded it.
  const latest = await whileSignedIn(callAPIs(getJobById(job_id)));
  if (!latest) return 'refused';
  const { body, changes } = editBody(latest.status === STATUS.SUCCESS ? latest.data.sent : undefined);
  const result = await callEditJob(job_id, body, changes);
  if (result.outcome !== 'refused') job.fieldsInDoubt = result.outcome === 'unknown' ? job.changedFields : [];
  // Makes the home reload its jobs, also after a lost answer: the employer is asked to check there.
  if (result.outcome !== 'refused') AppConstants.IS_JOB_ADDED_EDITED = true;
  if (result.status === STATUS.ERROR) {
    const refused = result.kind === 'offline' ? undefined : 'Something went wrong';
    toastFailure(result, { refused, notKnown: AppStrings.not_known_if_done });
    return result.outcome;
  }
  AppAnalytics.logEvent(AnalyticsEvents.JOB_EDITED, { job_id, jobPostSessionId: variant.jobPostSessionId });
  AppAnalytics.trackSingularEvent(AnalyticsEvents.JOB_EDITED, { job_id });
  showToast(praise);
  return 'done';
}
