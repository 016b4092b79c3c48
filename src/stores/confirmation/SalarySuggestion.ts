/*
 * Shows a suggested salary range, lets the employer edit it and saves it to the job post.
 * `getSuggestions` fills the two text fields, `typeSalary` changes them, and `saveSalary` converts
 * them to amounts, checks these and sends them together with details taken from the loaded job.
 * The outcome reaches the screen through `#tell`. Edits withdraw the saved state, including edits
 * made while a request is running. Responses that arrive after the page has closed don't change
 * the fields here.
 */
import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { callEditJob } from '@/api/callEditJob';
import type { Id } from '@/api/endpoint';
import type { SalarySuggestionRecord } from '@/api/endpoints/confirmationRecords';
import { getJobPostInfo } from '@/api/endpoints/jobForm';
import { STATUS } from '@/core/ApiResult';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { endOfRange, HIGHEST_SALARY, inRupees, LOWEST_SALARY, rupeesIn } from '@/core/utility/amounts';
import type { ConfirmationPage } from './ConfirmationPage';
import type { ConfirmedJob } from './ConfirmedJob';

/**
 * Returns "" for a valid range. Only the minimum is compared with the lower limit and only the
 * maximum with the upper one. That is enough, because the last check rejects a minimum above the
 * maximum, so both amounts lie within the limits. Equal amounts are valid.
 */
function errorIn(min: number, max: number): string {
  // Negated, so that it also rejects amounts that are NaN.
  if (!(min >= LOWEST_SALARY && max <= HIGHEST_SALARY)) {
    return `Salary should be between ${inRupees(LOWEST_SALARY)} to ${inRupees(HIGHEST_SALARY)}`;
  }
  return min > max ? 'Max Salary should be greater than min salary' : '';
}

/** A salary range suggested by the marketplace. The employer can edit it and apply it to the job post. */
export class SalarySuggestion {
  jobSuggestions: SalarySuggestionRecord | null = null;
  showJobSuggestions = false;
  /** The range in the text fields. */
  minSalary = '';
  maxSalary = '';
  /** The suggested minimum, which typing doesn't change. */
  minSalaryHeader = '';
  /**
   * `isError` and `isSuccess` are never both true: `#tell` sets them to opposite values, and
   * typing clears both.
   */
  isError = false;
  isSuccess = false;
  errorSuccessMsg = '';
  /**
   * True while a save is running; it also blocks a second one.
   */
  suggestionUpdateLoader = false;
  /** Whether the range on the screen is saved. */
  isSalarySaved = false;
  readonly #page: ConfirmationPage;
  readonly #job: ConfirmedJob;

  constructor(page: ConfirmationPage, job: ConfirmedJob) {
    this.#page = page;
    this.#job = job;
    observeFields(this, { jobSuggestions: observableRef });
  }

  async getSuggestions(jobPostId: Id): Promise<void> {
    const { isHere } = this.#page;
    const result = await callAPIs(getJobPostInfo(jobPostId));
    if (!isHere() || result.status === STATUS.ERROR) return;
    // The response is keyed by the id of the job post. A missing or empty entry means that there
    // is no suggestion, and then nothing is shown or logged.
    const suggestion = result.data[jobPostId];
    if (!suggestion || !Object.keys(suggestion).length) return;
    this.jobSuggestions = suggestion;
    this.showJobSuggestions = true;
    // Both fields start with the same text, but `typeSalary` changes only `minSalary`, so the
    // header keeps the suggested amount.
    this.minSalary = this.minSalaryHeader = suggestion.min_salary?.display ?? '';
    this.maxSalary = suggestion.max_salary?.display ?? '';
    AppAnalytics.logEvent(AnalyticsEvents.NEW_CONFIRM_DETAILS_SUGGESTIONS_SHOWN, { job_post_id: jobPostId });
  }

  typeSalary(bound: 'minSalary' | 'maxSalary', text: string): void {
    this[bound] = text;
    this.isError = false;
    this.#markUnsaved();
  }

  /** Also hides the message that the salary was updated. */
  #markUnsaved(): void {
    this.isSalarySaved = false;
    this.isSuccess = false;
  }

  /**
   * Shows one message, as an error unless `isSuccess` is passed.
   */
  #tell(message: string, isSuccess = false): void {
    this.errorSuccessMsg = message;
    this.isSuccess = isSuccess;
    this.isError = !isSuccess;
  }

  async saveSalary(): Promise<void> {
    if (this.suggestionUpdateLoader) return;
    this.#markUnsaved();
    const { isHere, jobPostId } = this.#page;
    // Remembers the text that is being sent. If the employer changes "10000" to "12000" during the
    // request, the comparison at the end differs and the range counts as unsaved, even though the
    // request succeeded.
    const typed = this.minSalary + '-' + this.maxSalary;
    const min_salary = rupeesIn(endOfRange(this.minSalary, false));
    const max_salary = rupeesIn(endOfRange(this.maxSalary, true));
    const error = errorIn(min_salary, max_salary);
    // Returns before the loader is set, so the employer can correct the range and save again at
    // once.
    if (error) return this.#tell(error);

    AppAnalytics.logEvent(AnalyticsEvents.NEW_SUGGESTION_UPDATE_CLICK, { job_post_id: jobPostId });
    this.suggestionUpdateLoader = true;
    const { proxy_captcha_response, job_post } = this.#job.confirmDetailData ?? {};
    const { experience, qualification, english_score } = job_post ?? {};
    const body = { added_from: 'suggestions', min_salary, max_salary, experience, qualification, english_score };
    const result = await callEditJob(jobPostId ?? '', body, { min_salary, max_salary }, proxy_captcha_response);
    const isSaved = result.status === STATUS.SUCCESS;
    // Logged before the check of `isHere`, so a successful save counts even if the employer has
    // left the page.
    if (isSaved) AppAnalytics.logEvent(AnalyticsEvents.NEW_SUGGESTION_UPDATE_SUCCESS, { job_post_id: jobPostId });
    if (!isHere()) return;
    this.suggestionUpdateLoader = false;
    // With the outcome `unknown`, the job post may have been changed all the same, so the message
    // doesn't claim a failure.
    const failure = result.outcome === 'unknown' ? AppStrings.not_known_if_done : 'Something went wrong';
    this.#tell(isSaved ? 'Salary updated sucessfully' : failure, isSaved);
    this.isSalarySaved = isSaved;
    // A range that was edited during the request isn't saved yet.
    if (typed !== this.minSalary + '-' + this.maxSalary) this.#markUnsaved();
  }
}
