import { observableRef } from 'mobx';
import type { Id } from '@/api/endpoint';
import type { StatusFeedbackQuestion } from '@/api/endpoints/candidates';
import { STATUS } from '@/core/ApiResult';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { markStatus, saveStatusFeedback } from '@/stores/candidates/statusMarking';
import type { CandidateResults } from './CandidateResults';
import type { DatabasePlace } from './DatabasePlace';

/** How far candidates have come, and the question that may follow a change. */
export class CandidateStatusMarks {
  atsFeedbackData: StatusFeedbackQuestion | null = null;
  /** The change that the question is about. */
  status_history_id: Id | null = null;
  readonly #place: DatabasePlace;
  readonly #results: CandidateResults;

  constructor(place: DatabasePlace, results: CandidateResults) {
    this.#place = place;
    this.#results = results;
    observeFields(this, { atsFeedbackData: observableRef });
  }

  get showStatusQuestion(): boolean {
    return this.atsFeedbackData !== null && this.status_history_id !== null;
  }

  async markCandidateStatus(current_status: string, candidate_id: Id): Promise<void> {
    const { jobpost_id, cardVersion, current_tab, filter_session_id, tabName: source } = this.#place;
    const change = { job_post_id: jobpost_id, candidate_id, current_status, source };
    const result = await whileSignedIn(markStatus(change));
    if (!result) return;
    const isDone = result.status === STATUS.SUCCESS && result.data.success !== false;
    if (isDone) {
      this.#results.changeCandidate(candidate_id, { candidate_status: current_status });
      const { response_question = {}, status_history_id } = result.data;
      if (Object.keys(response_question).length && status_history_id !== undefined) {
        this.atsFeedbackData = response_question;
        this.status_history_id = status_history_id;
      }
    } else {
      showToast('Could not update candidate status');
    }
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
    this.atsFeedbackData = null;
    this.status_history_id = null;
  }

  /** `reasons`: the codes of the chosen answers. */
  async submitStatusFeedback(reasons: string[]): Promise<void> {
    const id = this.status_history_id;
    this.closeStatusQuestion();
    if (id === null) return;
    const result = await whileSignedIn(saveStatusFeedback(id, reasons));
    if (result) showToast(result.status === STATUS.SUCCESS ? 'Thank you for your feedback' : 'Could not save feedback');
  }
}
