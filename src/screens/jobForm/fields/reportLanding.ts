import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import type { FormController } from '@/stores/jobForm/FormController';

/** Where the form was opened from. */
export interface FormOrigin {
  /** A new employer signs up with this job post. */
  fromCreateUser: boolean;
  /** The form was opened by the tab "POST JOB". */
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

/** Logs that a step was opened, and sets the event to be logged when the job is posted. */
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
