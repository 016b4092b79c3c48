import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import type { PartOfJob } from '@/api/endpoints/formRecords';
import { getJobById } from '@/api/endpoints/jobPosts';
import { type ApiResult, STATUS } from '@/core/ApiResult';
import { startTransaction } from '@/core/startTransaction';
import { makeFirstLetterCaps } from '@/core/utility/labels';
import type { CityOptions } from './CityOptions';
import type { FormVariant } from './FormVariant';
import { type JobPost, type LoadedJob, recordOf } from './jobPost';
import type { JobPostRecord } from './JobPostRecord';
import type { JobTitles } from './JobTitles';
import type { RequirementPresets } from './RequirementPresets';

interface Form {
  job: JobPostRecord;
  variant: FormVariant;
  cityOptions: CityOptions;
  presets: RequirementPresets;
  titles: JobTitles;
}

/** Fills the form from a posted job, or from a draft. */
export class JobLoading {
  readonly #form: Form;

  constructor(form: Form) {
    this.#form = form;
  }

  /** Loads the job to edit. */
  async callGetJobByIdAPI(jobId: Id): Promise<ApiResult> {
    const { job } = this.#form;
    const transaction = startTransaction('edit-job');
    const result = await callAPIs(getJobById(jobId));
    transaction?.finish();
    if (result.status === STATUS.ERROR) return result;
    const { skills_required = [], ...loaded } = result.data.read;
    this.putAlreadyFilledData({ ...loaded, skills_required: skills_required.map(({ value }) => value) });
    job.markArrival(result.data.sent);
    return result;
  }

  /**
   * Puts a loaded job or draft into the form. `filledIn` contains the answers that the app had filled in. If it is
   * passed, the form treats the draft as a new post.
   */
  putAlreadyFilledData(loaded: LoadedJob, filledIn?: PartOfJob): void {
    const { job, variant, cityOptions, presets } = this.#form;
    if (filledIn) presets.filledIn = filledIn;
    else job.editData = loaded;
    const record = Object.assign(job.formInputJson, recordOf(loaded), { referrer: job.formInputJson.referrer });
    job.displayCity = makeFirstLetterCaps(record.city);

    if (loaded.jobcategory_constant_value && loaded.rolecategory_constant_value)
      variant.role_category_collection = true;
    this.#takeAnswers(loaded);

    // A draft can have a typed title whose sector is still to be chosen.
    presets.showIndustry = record.job_title !== '' && record.industry === '';
    presets.keepAnswers();
    presets.prePopulateData();
    if (record.city) {
      void cityOptions.getSubCities(loaded);
      void cityOptions.checkCallTimings();
    }
    void this.#offerDepartments();
    this.#chooseForm(loaded);
  }

  /** Applies an employer's unsaved changes to the loaded job in the form. */
  putChanges(changes: PartOfJob, hasBonus = false): void {
    const { job, cityOptions } = this.#form;
    const record = recordOf(changes);
    const fields = Object.keys(changes) as (keyof JobPost)[];
    Object.assign(job.formInputJson, Object.fromEntries(fields.map((field) => [field, record[field]])));
    if (changes.salary_bonus) job.hasBonus = hasBonus;
    if (changes.location) void cityOptions.getSubCities(job.editData);
  }

  #takeAnswers({ salary_bonus_value, salary_bonus_type }: LoadedJob): void {
    const { job } = this.#form;
    const record = job.formInputJson;
    if (salary_bonus_value && salary_bonus_type) {
      record.salary_bonus = { amount: salary_bonus_value, purpose: salary_bonus_type };
      job.hasBonus = true;
    }
    if (job.isEdit) {
      const selected = Number(record.additional_charges.amount) > 0;
      record.additional_charges = { ...record.additional_charges, selected };
    }
  }

  async #offerDepartments(): Promise<void> {
    const { variant, titles } = this.#form;
    await variant.newDataCollectSectorV2Check();
    if (variant.role_category_collection) await titles.loadDepartments();
  }

  /** A job that was posted with a range of experience is edited in the newer form, since only that one shows it. */
  #chooseForm({ work_experience }: LoadedJob): void {
    if (work_experience?.min_experience == null || work_experience.max_experience == null) return;
    const { variant } = this.#form;
    variant.newSkillsForm = true;
    variant.logNewSkillsForm();
  }
}
