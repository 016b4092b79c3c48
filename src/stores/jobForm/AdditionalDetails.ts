import { callAPIs } from '@/api/callAPIs';
import { getAdditionalDetailSections } from '@/api/endpoints/jobForm';
import { STATUS } from '@/core/ApiResult';
import { openNextPage, type NextPage } from '@/core/navigation/openNextPage';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { ADDITIONAL_INFO, type SectionKey } from './AdditionalInfoConstants';
import type { FormVariant } from './FormVariant';
import type { FormWork } from './FormWork';
import type { AgeRange } from './jobPost';
import type { JobPostRecord } from './JobPostRecord';
import { ageMessage } from './rules/age';
import type { Edit } from './requestBody';
import { sendEdit } from './sendEdit';

export interface DetailSection {
  key: SectionKey;
  label: string;
  /** Whether the section is open. */
  selected: boolean;
  is_mandatory: boolean;
}

const section = (key: SectionKey, label: string): DetailSection => ({
  key,
  label,
  selected: false,
  is_mandatory: false,
});

interface Form {
  job: JobPostRecord;
  variant: FormVariant;
  work: FormWork;
  editBody: () => Edit;
}

/** The optional requirements, which are asked for after the job was posted. */
export class AdditionalDetails {
  additionalDetailsConfig: Record<SectionKey, DetailSection> = {
    age: section(ADDITIONAL_INFO.KEY_AGE, 'Age'),
    language: section(ADDITIONAL_INFO.KEY_LANGUAGE, 'Preferred Language'),
    asset: section(ADDITIONAL_INFO.KEY_ASSET, 'Assets'),
    degree_and_specialization: section(ADDITIONAL_INFO.KEY_DEGREE_AND_SPECIALISATION, 'Degree and Specialisation'),
    work_industry: section(ADDITIONAL_INFO.KEY_WORK_INDUSTRY, 'Preferred Industry'),
    certification: section(ADDITIONAL_INFO.KEY_CERTIFICATION, 'Certification'),
  };

  readonly #form: Form;

  constructor(form: Form) {
    this.#form = form;
    observeFields(this);
  }

  /** Loads which sections are open at first. The service decides by the job. */
  async getAdditionalDetailsConfigFromApi(): Promise<void> {
    const { industry, qualification, work_experience } = this.#form.job.formInputJson;
    const { min_experience = '', max_experience = '' } = work_experience ?? {};
    const result = await callAPIs(getAdditionalDetailSections(industry, qualification, min_experience, max_experience));
    if (result.status === STATUS.ERROR || !result.data.fields) return;
    if (!industry) return showToast('Something went wrong');
    for (const [key, { is_visible = false, is_mandatory = false }] of Object.entries(result.data.fields)) {
      const known = this.additionalDetailsConfig[key as SectionKey];
      if (known) Object.assign(known, { selected: is_visible, is_mandatory });
    }
  }

  /** Shows the error message for an age range under its fields, and returns it. A valid range has the message "". */
  validateAge(age: AgeRange | null | undefined): string {
    const message = ageMessage(age ?? {});
    this.#form.job.formInputError.ageError = message;
    return message;
  }

  validateAdditonalInfo(): boolean {
    return this.validateAge(this.#form.job.formInputJson.age) === '';
  }

  /** Adds the optional requirements to the posted job. `screenKey` is the key of the page that asks for them. */
  async updateAdditionalInfo(navigateTo: NextPage, screenKey?: string): Promise<void> {
    const { job, variant, work, editBody } = this.#form;
    if (!this.validateAdditonalInfo()) return;
    // A link may have opened the page without a job post.
    if (!job.isPosted) return showToast('Something went wrong');
    await work.whileLoading(async () => {
      const praise = 'Updated your job post!!';
      const outcome = await sendEdit(job.job_post_id, editBody(), variant.jobPostSessionId, praise);
      if (outcome === 'done') openNextPage(screenKey, navigateTo, praise);
    });
  }
}
