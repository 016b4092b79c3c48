import { callEditJob } from '@/api/callEditJob';
import type { IndustryOption, IndustryQuestion } from '@/api/endpoints/confirmationRecords';
import { STATUS } from '@/core/ApiResult';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import type { ConfirmationPage } from './ConfirmationPage';
import type { ConfirmedJob } from './ConfirmedJob';
import { answersIn, errorIn } from './industryAnswers';

/** The employer's answers to questions that candidates of the job's industry often ask. */
export class IndustryQuestions {
  industrySpecificDetailsLoader = false;
  /** Disables the save button, while there is nothing to save or a save is in progress. */
  industrySpecificDetailsDisable = true;
  /** Whether all answers on the screen are saved. */
  areAnswersSaved = false;
  readonly #page: ConfirmationPage;
  readonly #job: ConfirmedJob;

  constructor(page: ConfirmationPage, job: ConfirmedJob) {
    this.#page = page;
    this.#job = job;
    observeFields(this);
  }

  typeAnswer(question: IndustryQuestion, text: string): void {
    question.value = question.input_type === 'number' ? text.replace(/\D/g, '') : text;
    this.#markUnsaved();
  }

  pickAnswer({ type, options = [] }: IndustryQuestion, picked: IndustryOption): void {
    if (type === 'checkbox') picked.selected = !picked.selected;
    else for (const option of options) option.selected = option === picked;
    this.#markUnsaved();
  }

  /**
   * Marks the answers as unsaved after one was changed. Groups of questions with an error are validated again, so that
   * the error ends with the correction.
   */
  #markUnsaved(): void {
    for (const group of this.#job.industrySpecificDetails ?? []) group.errorMessage &&= errorIn(group);
    this.industrySpecificDetailsDisable = false;
    this.areAnswersSaved = false;
  }

  /** Sets the error message of each group of questions. Returns whether all answers are valid. */
  validateIndustrySpecificDetails(): boolean {
    const groups = this.#job.industrySpecificDetails ?? [];
    for (const group of groups) group.errorMessage = errorIn(group);
    return groups.every(({ errorMessage }) => !errorMessage);
  }

  async saveAnswers(): Promise<void> {
    if (this.industrySpecificDetailsLoader) return;
    this.areAnswersSaved = false;
    if (!this.validateIndustrySpecificDetails()) return;
    const { isHere, jobPostId: jobId } = this.#page;
    const answers = answersIn(this.#job.industrySpecificDetails ?? []);
    const body = { added_from: 'industry_specific_details', ...answers };
    this.industrySpecificDetailsLoader = true;
    this.industrySpecificDetailsDisable = true;
    for (const [name, value] of Object.entries(answers)) {
      AppAnalytics.logEvent(AnalyticsEvents.getIndustrySpecificEventName(name), { jobId, value });
    }
    const { proxy_captcha_response } = this.#job.confirmDetailData ?? {};
    const result = await whileSignedIn(callEditJob(jobId ?? '', body, answers, proxy_captcha_response));
    if (!result) return;
    const isSaved = result.status === STATUS.SUCCESS;
    const failure = result.outcome === 'unknown' ? AppStrings.not_known_if_done : 'Something went wrong';
    showToast(isSaved ? 'Updated Successfully' : failure);
    const event = isSaved ? AnalyticsEvents.ISD_UPDATE_SUCCESS : AnalyticsEvents.ISD_UPDATE_FAILURE;
    AppAnalytics.logEvent(event, { ...body, jobId });
    if (!isHere()) return;
    this.industrySpecificDetailsLoader = false;
    if (!isSaved) this.industrySpecificDetailsDisable = false;
    // An answer that was changed during the request isn't saved yet. The change has enabled the button again.
    this.areAnswersSaved = this.industrySpecificDetailsDisable;
  }
}
