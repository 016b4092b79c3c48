import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import type { FormController } from '@/stores/jobForm/FormController';

/** Where the form was opened from. */
export interface FormOrigin {
  /** A new employer signs up with this job post. */
  fromCreateUser: boolean;
  /** The "Add" tab. */
  fromBottomBar: boolean;
  /** A posted job is edited. */
  fromEdit: boolean;
}

interface LandingEvents {
  newEmployer: string;
  employer: string;
  fromBottomBar: string;
  fromEdit: string;
  otherwise: string;
}

/** Reports that a step is shown, and sets the event that will report a job posted from here. */
export function reportLanding(
  form: FormController,
  { fromCreateUser, fromBottomBar, fromEdit }: FormOrigin,
  events: LandingEvents,
): void {
  const log = (event: string) => AppAnalytics.logEvent(event, { jobPostSessionId: form.jobPostSessionId });
  if (fromCreateUser) {
    log(events.newEmployer);
    return;
  }
  log(events.employer);
  if (fromBottomBar) {
    log(events.fromBottomBar);
    form.job_posted_event = AnalyticsEvents.JOB_POSTED_FROM_BB;
  } else if (fromEdit) {
    log(events.fromEdit);
  } else {
    log(events.otherwise);
    form.job_posted_event = AnalyticsEvents.JOB_POSTED_FROM_FAQ;
  }
}
