import { toJS } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { saveFormLead } from '@/api/endpoints/jobPosts';
import { STATUS } from '@/core/ApiResult';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { LoginModel } from '@/core/session/LoginModel';
import type { JobPostRecord } from './JobPostRecord';
import { errorInAnswer } from './refusals';

/** Sends the marketplace a lead: who has begun a job post, and what is filled in. This happens once per form. */
export class FormLead {
  readonly #job: JobPostRecord;
  #isSent = false;

  constructor(job: JobPostRecord) {
    this.#job = job;
  }

  callSaveFormLead(is_job_posted = false): void {
    if (!this.#isSent) void this.#send(is_job_posted);
  }

  async #send(is_job_posted: boolean): Promise<void> {
    this.#isSent = true;
    const record = this.#job.formInputJson;
    const { email: email_id, phone_no } = record;
    const { userId: user_id } = LoginModel.data;
    const result = await callAPIs(
      saveFormLead({ email_id, phone_no, user_id, form_data: toJS(record), is_job_posted }),
    );
    if (result.status === STATUS.SUCCESS) {
      AppAnalytics.logEvent(AnalyticsEvents.SAVE_FORM_LEAD_API_SUCCESS);
      return;
    }
    AppAnalytics.logEvent(AnalyticsEvents.SAVE_FORM_LEAD_API_FAILURE, { error: String(result.error) });
    // Any answer means that the service has received the lead. It is sent again only if there was none.
    const isAnswered = result.kind === 'unreadable' || errorInAnswer(result) !== null;
    this.#isSent = isAnswered;
  }
}
