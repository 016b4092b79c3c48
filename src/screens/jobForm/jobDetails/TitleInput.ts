import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { observeFields } from '@/core/stores/observeFields';
import { getStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { holds } from '@/core/utility/holds';
import type { FormController } from '@/stores/jobForm/FormController';
import type { JobTitleObject } from '@/stores/jobForm/jobTitleRecords';
import { JobTitleSkillsMap } from '@/stores/jobForm/JobTitleSkillsMap';
import { textCleaner } from '@/stores/jobForm/inputCleaners';

const events = FeatureAnalyticsEvents.job_post_form.job_detail;

const LONGEST = 35;
const SHORTEST = 4;
const SHOWN_SUGGESTIONS = 6;

/** A tap on a suggestion takes the focus from the field before it is a tap. */
const TAP = 200;

interface Suggestion {
  name: string;
  isCustomTitle?: boolean;
}

/** The job title while it is written. It goes into the record when it is picked, or when the field is left. */
export class TitleInput {
  jobTitle: string;
  showAutocomplete = false;
  readonly #form: FormController;
  /** Typed since it was last taken into the record. */
  #isTyped = false;
  #leaving: ReturnType<typeof setTimeout> | undefined;

  constructor(form: FormController) {
    this.#form = form;
    this.jobTitle = this.#form.formInputJson.job_title;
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
    return this.jobTitle.trim().length >= SHORTEST;
  }

  type(text: string): void {
    const job_title = textCleaner(text).slice(0, LONGEST);
    if (this.#form.role_category_collection) this.#form.debouncedJobTitleSearch({ job_title });
    this.#form.report(events.text_change_on_job_title_on_jpf, { job_title });
    this.jobTitle = job_title;
    this.#isTyped = true;
    this.showAutocomplete = text !== '';
    this.#form.formInputError.jobTitleError = '';
  }

  /** Titles, departments and roles come from the suggestion service, which may be known only after the first letters. */
  takeRoles(): void {
    const { jobTitle: job_title } = this;
    if (this.#isTyped) this.#form.debouncedJobTitleSearch({ job_title });
    else if (job_title) void this.#form.fetchJobCategoryForCustomTitle({ job_title });
  }

  pick({ name }: Suggestion): void {
    clearTimeout(this.#leaving);
    const form = this.#form;
    const record = form.formInputJson;
    this.showAutocomplete = false;
    this.#isTyped = false;
    this.jobTitle = record.job_title = name;
    if (form.role_category_collection) this.#pickSuggested(name);
    else this.#pickKnown(name);
    form.replaceLostDistance();
    form.formInputError.jobTitleError = '';
    form.prePopulateData();
    form.updateJobSpecificQuestion();
  }

  /** Its departments and roles come from the suggestion service. */
  #pickSuggested(name: string): void {
    const jobTitles: JobTitleObject[] = this.#form.jobTitlesList;
    void this.#form.setJobTitleObject({ job_title: name, jobTitles });
    const job_title_constant = jobTitles.find((title) => title.name === name)?.value;
    this.#form.report(events.selected_job_title_on_jpf, { job_title: name, job_title_constant });
  }

  /** The table of titles tells the sector, so that it needn't be asked for. */
  #pickKnown(name: string): void {
    const industry = getStore(JobTitleSkillsMap).getJobIndustryFromTitle(name) ?? '';
    this.#form.formInputJson.industry = industry;
    if (industry) this.#form.report(events.selected_job_category_on_jpf, { job_category_constant: industry });
    this.#form.showIndustry = industry === '';
    this.#form.report(events.selected_job_title_on_jpf, { job_title: name });
  }

  /** A tap beside the input takes what is typed, and shows the sector that a picked title has brought: it may be wrong. */
  tapBeside(): void {
    this.commit();
    const { role_category_collection, formInputJson } = this.#form;
    if (!role_category_collection && formInputJson.job_title) this.#form.showIndustry = true;
  }

  leave(): void {
    this.#leaving = setTimeout(() => this.commit(), TAP);
  }

  /** Takes a typed title into the record. One that hasn't changed keeps its department, role and sector. */
  commit(): void {
    clearTimeout(this.#leaving);
    this.showAutocomplete = false;
    if (!this.#isTyped) return;
    this.#isTyped = false;
    this.#form.formInputJson.job_title = this.jobTitle;
    if (this.jobTitle && this.jobTitle.length < SHORTEST) {
      this.#form.formInputError.jobTitleError = AppStrings.jobtitle_too_short;
    }
    if (this.#form.role_category_collection) {
      void this.#form.fetchJobCategoryForCustomTitle({ job_title: this.jobTitle });
    } else {
      this.#form.showIndustry = true;
      this.#form.dropFormerSkills();
    }
  }
}
