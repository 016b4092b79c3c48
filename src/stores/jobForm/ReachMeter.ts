/*
 * Turns the current answers of the form into a request and keeps the reply for display. The job
 * record and the form variant are shared with the rest of the form and are read at each call, so a
 * request has the answers of that moment. When calls overlap, only the newest one may store its
 * reply or show a toast.
 */
import { callAPIs } from '@/api/callAPIs';
import { getCandidateReachMeterConfig, type ReachMeterConfig, type ReachMeterRequest } from '@/api/endpoints/jobForm';
import { STATUS } from '@/core/ApiResult';
import { Latest } from '@/core/session/Latest';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { getWorkExperienceForReachMeter } from './experience';
import type { FormVariant } from './FormVariant';
import type { JobPostRecord } from './JobPostRecord';

/** Loads what share of the candidates meets the requirements of the job post. */
export class ReachMeter {
  /** Empty until the first answer. */
  reach_meter_config: ReachMeterConfig = {};

  readonly #job: JobPostRecord;
  readonly #variant: FormVariant;
  readonly #requests = new Latest();

  constructor(job: JobPostRecord, variant: FormVariant) {
    this.#job = job;
    this.#variant = variant;
    observeFields(this);
  }

  /** Body of the request. Undefined as long as title, sector or city is missing. */
  get reachMeterRequest(): ReachMeterRequest | undefined {
    const record = this.#job.formInputJson;
    const { job_title, industry, city, english_score, qualification, gender, max_distance_allowed_in_km } = record;
    // An empty string counts as missing too. The other requirements may be empty and are sent as
    // they are.
    if (!job_title || !industry || !city) return undefined;
    return {
      city,
      sector: industry,
      job_title,
      english_score,
      qualification,
      gender,
      max_distance: max_distance_allowed_in_km,
      ...getWorkExperienceForReachMeter({ ...record, newSkillsForm: this.#variant.newSkillsForm }),
    };
  }

  async setCandidateReachMeterConfig(): Promise<void> {
    const request = this.reachMeterRequest;
    if (!request) return;
    // This comes before the await, so that a later call can make this one outdated while it waits.
    const isWanted = this.#requests.begin();
    const result = await callAPIs(getCandidateReachMeterConfig(request));
    if (!isWanted()) return;
    // A failure keeps the former config. A signed-out result shows no toast.
    if (result.status === STATUS.SUCCESS) this.reach_meter_config = result.data;
    else if (result.kind !== 'signedOut') showToast('Something went wrong');
  }
}
