import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { observeFields } from '@/core/stores/observeFields';
import { getStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { holds } from '@/core/utility/holds';
import type { FormController } from '@/stores/jobForm/FormController';
import type { JobTitleObject } from '@/stores/jobForm/jobTitleRecords';
import { JobTitleSkillsMap } from '@/stores/jobForm/JobTitleSkillsMap';
import { textCleaner, withSingleBlanks } from '@/stores/jobForm/inputCleaners';
import { type JobPost, titleFields } from '@/stores/jobForm/jobPost';

const events = FeatureAnalyticsEvents.job_post_form.job_detail;

export const MAX_LENGTH = 35;
const MIN_LENGTH = 4;
const SHOWN_SUGGESTIONS = 6;

/**
 * Delay (ms) before a typed title is stored after a blur. A tap on a suggestion also blurs the field, shortly before it
 * picks the suggestion.
 */
const BLUR_DELAY = 200;

interface Suggestion {
  name: string;
  isCustomTitle?: boolean;
}

/** The job title while it is typed. It is stored in the job post when a suggestion is picked or the field is left. */
export class TitleInput {
  jobTitle: string;
  showAutocomplete = false;
  readonly #form: FormController;
  /** Whether something was typed that hasn't been stored. */
  #isTyped = false;
  /** The last title that was picked or restored. The minimum length applies only to other titles. */
  #picked: string;
  /** The title before the stored one, with the fields that belonged to it. */
  #former: { job_title: string; fields: Partial<JobPost> } | undefined;
  #blurTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(form: FormController) {
    this.#form = form;
    this.jobTitle = this.#picked = this.#form.formInputJson.job_title;
    observeFields(this);
  }

  get suggestions(): Suggestion[] {
    const { role_category_collection, jobTitlesList } = this.#form;
    if (role_category_collection) return jobTitlesList.slice(0, SHOWN_SUGGESTIONS);
    return getStore(JobTitleSkillsMap)
      .jobTitles.filter((title) => holds(title, this.jobTitle))
      .slice(0, SHOWN_SUGGESTIONS)
      .map((name) => ({ name }));
  }

  get isLongEnough(): boolean {
    return this.jobTitle.trim().length >= MIN_LENGTH;
  }

  type(text: string): void {
    const job_title = textCleaner(text).slice(0, MAX_LENGTH);
    if (this.#form.role_category_collection) this.#form.debouncedJobTitleSearch({ job_title });
    this.#form.report(events.text_change_on_job_title_on_jpf, { job_title });
    this.jobTitle = job_title;
    this.#isTyped = true;
    this.showAutocomplete = text !== '';
    this.#form.formInputError.jobTitleError = '';
  }

  /**
   * Call this once it is known that the form asks for department and role. Loads them for the stored title. If another
   * one is being typed, suggests titles for it instead.
   */
  takeRoles(): void {
    const { jobTitle: job_title } = this;
    if (this.#isTyped) this.#form.debouncedJobTitleSearch({ job_title });
    else if (job_title) void this.#form.loadDepartments();
  }

  pick({ name }: Suggestion): void {
    clearTimeout(this.#blurTimer);
    const form = this.#form;
    const isSame = name === this.#picked && name === form.formInputJson.job_title;
    this.showAutocomplete = false;
    this.#isTyped = false;
    this.jobTitle = this.#picked = name;
    // Storing the same title again would undo a correction of its sector.
    if (isSame) return;
    this.#store(() => (form.role_category_collection ? this.#pickSuggested(name) : this.#pickKnown(name)));
    form.replaceLostDistance();
    form.formInputError.jobTitleError = '';
    form.prePopulateData();
    form.updateJobSpecificQuestion();
  }

  /** For a form that asks for department and role, which come with the suggested title. */
  #pickSuggested(name: string): void {
    const jobTitles: JobTitleObject[] = this.#form.jobTitlesList;
    void this.#form.setJobTitleObject({ job_title: name, jobTitles });
    const job_title_constant = jobTitles.find((title) => title.name === name)?.value;
    this.#form.report(events.selected_job_title_on_jpf, { job_title: name, job_title_constant });
  }

  /** For a form that asks for the sector, unless the table of titles has it. */
  #pickKnown(name: string): void {
    const industry = getStore(JobTitleSkillsMap).getJobIndustryFromTitle(name) ?? '';
    Object.assign(this.#form.formInputJson, { job_title: name, industry });
    if (industry) this.#form.report(events.selected_job_category_on_jpf, { job_category_constant: industry });
    this.#form.showIndustry = industry === '';
    this.#form.report(events.selected_job_title_on_jpf, { job_title: name });
  }

  /** Stores the title after a tap beside the input. Also shows its sector, so that the employer can correct it. */
  tapBeside(): void {
    this.commit();
    const { role_category_collection, formInputJson } = this.#form;
    if (!role_category_collection && formInputJson.job_title) this.#form.showIndustry = true;
  }

  leave(): void {
    this.#blurTimer = setTimeout(() => this.commit(), BLUR_DELAY);
  }

  /**
   * Stores a typed title in the job post. Another title than before clears department and role, or the chips that it
   * doesn't offer. A space that is left at the end makes no difference.
   */
  commit(): void {
    clearTimeout(this.#blurTimer);
    this.showAutocomplete = false;
    if (!this.#isTyped) return;
    this.#isTyped = false;
    const job_title = withSingleBlanks(this.jobTitle);
    if (job_title && job_title.length < MIN_LENGTH && job_title !== this.#picked) {
      this.#form.formInputError.jobTitleError = AppStrings.jobtitle_too_short;
    }
    if (job_title === withSingleBlanks(this.#form.formInputJson.job_title)) return;
    this.#store(() => {
      if (this.#form.role_category_collection) {
        void this.#form.fetchJobCategoryForCustomTitle({ job_title });
      } else {
        this.#form.showIndustry = true;
        this.#form.formInputJson.job_title = job_title;
        this.#form.dropFormerSkills();
      }
    });
  }

  /** Calls `change`, which stores another title. If that is the former one again, its fields are restored. */
  #store(change: () => void): void {
    const record = this.#form.formInputJson;
    const former = this.#former;
    const fields = Object.fromEntries(titleFields.map((field) => [field, record[field]]));
    this.#former = { job_title: record.job_title, fields };
    change();
    // Another title may have filled in these fields, or cleared them.
    Object.assign(this.#form.formInputError, {
      jobIndustryError: '',
      jobCategoryError: '',
      roleCategoryError: '',
      jobAndRoleCategoryError: '',
    });
    // A typed title may have been left before its sector was known.
    if (!former?.fields.industry || former.job_title !== record.job_title.trim()) return;
    record.industry = former.fields.industry;
    // The employer may have corrected the sector, so it is shown.
    this.#form.showIndustry = true;
    void this.#form.setIndustryRelatedData();
    // Has to come last, since another sector drops the skills.
    Object.assign(record, former.fields);
  }
}
