import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { getStore } from '@/core/stores/useStore';
import { FormController } from '@/stores/jobForm/FormController';
import { reportJobPostAnalytics } from '@/stores/jobForm/reportJobPostAnalytics';

/** Where the form was opened from. */
export interface FormOrigin {
  /** A new employer signs up with this job post. */
  fromCreateUser: boolean;
  /** The "Add" tab. */
  fromBottomBar: boolean;
  /** A posted job is edited. */
  fromEdit: boolean;
}

/** Reports what an employer does on a step of the form. */
export function reportOnForm(event: string, attributes: object = {}): void {
  const { fromCreateUserGlobal, jobPostSessionId } = getStore(FormController);
  reportJobPostAnalytics(fromCreateUserGlobal, event, { jobPostSessionId, ...attributes });
}

interface LandingEvents {
  newEmployer: string;
  employer: string;
  fromBottomBar: string;
  fromEdit: string;
  otherwise: string;
}

/** Reports that a step is shown, and sets the event that will report a job posted from here. */
export function reportLanding({ fromCreateUser, fromBottomBar, fromEdit }: FormOrigin, events: LandingEvents): void {
  const form = getStore(FormController);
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
