import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { getNpsStatus, type NpsData } from '@/api/endpoints/feedback';
import { STATUS } from '@/core/ApiResult';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { observeFields } from '@/core/stores/observeFields';
import { pause } from '@/core/utility/pause';

/** Surveys (`nps`) about a single job post. */
const jobSurveys = [
  'specific-job-feedback',
  'specific-job-feedback-NA',
  'first-jp-feedback',
  'specific-job-feedback-hide',
  'specific-job-feedback-deactivate',
  'specific-job-feedback-responses',
  'specific-job-feedback-matches',
];

/** Whether the marketplace wants a rating from the employer. Each page that can ask has one of these in its store. */
export class RatingSurvey {
  showNpsFeedback = false;
  npsData: NpsData = {};

  constructor() {
    observeFields(this, { npsData: observableRef });
  }

  setNpsValue(isShown: boolean): void {
    this.showNpsFeedback = isShown;
  }

  async getNpsStatus(job?: { jobId: Id; location: string }): Promise<void> {
    const result = await whileSignedIn(callAPIs(getNpsStatus(job)));
    if (result?.status !== STATUS.SUCCESS) return;
    const { nps, config } = result.data;
    if (!nps || !config) return;
    this.npsData = result.data;
    if (!job) return this.setNpsValue(true);
    // Let the job's page appear before the sheet covers it.
    await pause(500);
    if (jobSurveys.includes(nps)) this.setNpsValue(true);
  }
}
