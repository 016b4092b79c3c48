/*
 * Sends a new status to the service and carries the outcome to three places: the search, which
 * needs it to work out page offsets, the record on the screen, and a queue of questions about
 * reasons. The search is told before the request starts and told the former status if the change
 * is refused. A question joins the end of the queue when its status is saved, and answering or
 * closing works on the first one.
 */
import { observableRef } from 'mobx';
import type { Id } from '@/api/endpoint';
import type { StatusFeedbackQuestion } from '@/api/endpoints/candidates';
import { STATUS } from '@/core/ApiResult';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { markStatus, saveStatusFeedback } from '@/stores/candidates/statusMarking';
import type { CandidateResults } from './CandidateResults';
import type { CandidateSearch } from './CandidateSearch';
import type { DatabasePlace } from './DatabasePlace';
import { toastFailure } from '@/ui/failures';

const COULD_NOT_UPDATE = 'Could not update candidate status';

interface StatusQuestion {
  question: StatusFeedbackQuestion;
  historyId: Id;
  /** The candidate's name. */
  name: string;
}

/** Saves the status of candidates, and asks for the reason if the service wants to know it. */
export class CandidateStatusMarks {
  /** The open questions. Only the first one is shown. */
  questions: StatusQuestion[] = [];
  /** Whether the answer to a question is being sent. */
  isSendingFeedback = false;
  readonly #place: DatabasePlace;
  readonly #results: CandidateResults;
  readonly #search: CandidateSearch;

  constructor(place: DatabasePlace, results: CandidateResults, search: CandidateSearch) {
    this.#place = place;
    this.#results = results;
    this.#search = search;
    observeFields(this, { questions: observableRef });
  }

  get atsFeedbackData(): StatusFeedbackQuestion | null {
    return this.questions[0]?.question ?? null;
  }

  /** Id of the status change that the shown question is about. */
  get status_history_id(): Id | null {
    return this.questions[0]?.historyId ?? null;
  }

  get showStatusQuestion(): boolean {
    return this.questions.length > 0;
  }

  async markCandidateStatus(current_status: string, candidate_id: Id): Promise<void> {
    // Read before the request, so that the event describes the page where the status was chosen,
    // even if the employer opens another tab meanwhile.
    const { jobpost_id, cardVersion, current_tab, filter_session_id, tabName: source } = this.#place;
    const { full_name: name = '', candidate_status: former } = this.#results.findCandidate(candidate_id) ?? {};
    // A page that is loaded while the status is being saved already counts this candidate as gone,
    // if the search doesn't find the new status.
    this.#search.noteStatus(candidate_id, current_status);
    const change = { job_post_id: jobpost_id, candidate_id, current_status, source };
    const result = await whileSignedIn(markStatus(change, this.#search.pageOnScreen()));
    if (!result) return;
    // An answer can arrive and still refuse the change with `success: false`. Without that field,
    // it counts as done.
    const isDone = result.status === STATUS.SUCCESS && result.data.success !== false;
    // With an unknown outcome the status may have been saved, so the search keeps the new one.
    if (!isDone && result.outcome !== 'unknown') this.#search.noteStatus(candidate_id, former);
    if (isDone) {
      this.#results.changeCandidate(candidate_id, { candidate_status: current_status });
      const { response_question = {}, status_history_id } = result.data;
      // An empty object, as in the default, means that there is nothing to ask.
      if (Object.keys(response_question).length && status_history_id !== undefined) {
        const question = { question: response_question, historyId: status_history_id, name };
        // A new array, because `questions` is observed by reference and a push would redraw
        // nothing.
        this.questions = [...this.questions, question];
      }
    } else if (result.status === STATUS.ERROR)
      toastFailure(result, { refused: COULD_NOT_UPDATE, notKnown: AppStrings.not_known_if_done });
    else showToast(COULD_NOT_UPDATE);
    AppAnalytics.logEvent(FeatureAnalyticsEvents.database_page.database_page_candidate_status_update, {
      status: isDone ? 'successful' : 'failed',
      cardVersion,
      candidate_id,
      new_status: current_status,
      tab: current_tab,
      jobpost_id,
      filter_session_id,
    });
  }

  closeStatusQuestion(): void {
    this.questions = this.questions.slice(1);
  }

  /** Saves the chosen answers, given by their codes. The question stays open if that fails. */
  async submitStatusFeedback(reasons: string[]): Promise<void> {
    // Kept for the comparison after the request, when another question may be first.
    const id = this.status_history_id;
    if (id === null || this.isSendingFeedback) return;
    this.isSendingFeedback = true;
    const result = await saveStatusFeedback(id, reasons);
    this.isSendingFeedback = false;
    if (result.status === STATUS.ERROR)
      return toastFailure(result, { refused: 'Could not save feedback', notKnown: AppStrings.not_known_if_done });
    showToast('Thank you for your feedback');
    // The employer may have closed this question meanwhile, and see the next one.
    if (this.status_history_id === id) this.closeStatusQuestion();
  }
}
