/*
 * Sends an employer's like or dislike of a candidate, or the reason for it, and writes the answer
 * into the candidate's record in the results. Both kinds of request go through `#send`, which lets
 * one through per candidate and returns undefined if it brought no success. Events are logged only
 * after that, with the place, sort order and rank at that time. Closing the prompt sends no
 * rating: it changes a flag in the results and logs an event.
 */
import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { likeDislikeCandidate, postCandidateFeedback } from '@/api/endpoints/candidateDatabase';
import type { CandidateRecord, RelevanceFeedback } from '@/api/endpoints/candidateRecord';
import { STATUS } from '@/core/ApiResult';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { LoginModel } from '@/core/session/LoginModel';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { orFoundInList } from '@/stores/candidates/candidateReload';
import { toastFailure } from '@/ui/failures';
import { type CandidateResults, isUnlocked } from './CandidateResults';
import type { CandidateSearch } from './CandidateSearch';
import type { DatabasePlace } from './DatabasePlace';
import type { JobPreselection } from './JobPreselection';

const events = FeatureAnalyticsEvents.database_page.feedback;

/**
 * Compares only the fields that were sent: a sent `action_taken` of 'like' is part of a known
 * 'like' that also has a `feedback_id`. Extra known fields don't matter.
 */
const isPartOf = (sent: RelevanceFeedback, known: RelevanceFeedback) =>
  Object.entries(sent).every(([name, value]) => known[name as keyof RelevanceFeedback] === value);

/** The employer's ratings of how relevant the found candidates are. */
export class RelevanceRatings {
  /** Candidates whose rating, or the reason for it, is being sent. */
  readonly rating = new Set<Id>();
  readonly #place: DatabasePlace;
  /**
   * Read only for the sort order in events.
   */
  readonly #job: JobPreselection;
  readonly #results: CandidateResults;
  readonly #search: CandidateSearch;

  constructor(place: DatabasePlace, job: JobPreselection, results: CandidateResults, search: CandidateSearch) {
    this.#place = place;
    this.#job = job;
    this.#results = results;
    this.#search = search;
    observeFields(this);
  }

  /**
   * `more` is spread last, so its values replace those read from the candidate. `rank` counts from
   * 0; it is -1 if the candidate isn't in the list, and undefined if there is no list.
   */
  logFeedback(event: keyof typeof events, candidate: CandidateRecord, more: object = {}): void {
    const { jobpost_id, filter_session_id, page_no, current_tab } = this.#place;
    const { action_taken, feedback_id } = candidate.candidate_feedback_configuration ?? {};
    AppAnalytics.logEvent(events[event], {
      like: action_taken === 'like',
      isUnlocked: isUnlocked(candidate),
      matched_queries: candidate.matched_queries,
      feedback_id,
      user_id: LoginModel.data.userId,
      candidate_id: candidate.id,
      jobpost_id,
      filter_session_id,
      page_no,
      sort: this.#job.sort,
      tab_type: current_tab,
      rank: this.#results.candidatesData?.findIndex(({ id }) => id === candidate.id),
      lead_type: this.#place.leadTypeOf(candidate),
      ...more,
    });
  }

  async rateCandidate(candidate: CandidateRecord, action: 'like' | 'dislike'): Promise<void> {
    const body = {
      cid: candidate.id,
      jpid: this.#place.jobpost_id,
      eid: LoginModel.data.userId,
      action,
      source: 'app',
    } as const;
    const answer = await this.#send(candidate, () => likeDislikeCandidate(body), { action_taken: action });
    if (!answer) return;
    // The answer itself may lack the id, because `#send` returns it unmerged. `like` is passed
    // explicitly below, so the event doesn't depend on whether `candidate` already shows the new
    // rating.
    const feedback_id = answer.feedback_id || candidate.candidate_feedback_configuration?.feedback_id;
    this.logFeedback('like_button_pressed', candidate, { like: action === 'like', feedback_id });
  }

  /** Saves the reason for a rating. Returns whether that has succeeded. */
  async explainRating(candidate: CandidateRecord, feedback: string): Promise<boolean> {
    const { feedback_id = '' } = candidate.candidate_feedback_configuration ?? {};
    const answer = await this.#send(candidate, () => postCandidateFeedback({ feedback }, feedback_id), {
      feedback,
    });
    if (answer) this.logFeedback('view_candidate_form_submit', candidate, { open_text: feedback });
    // An answer without data arrives as an empty object, so it counts as success. Undefined means
    // that the request failed, gave no result or was not sent.
    return answer !== undefined;
  }

  /** Sends only one request at a time for each candidate. Fields that the answer lacks keep their values. */
  async #send(
    { id }: CandidateRecord,
    request: () => ReturnType<typeof likeDislikeCandidate>,
    sent: RelevanceFeedback,
  ): Promise<RelevanceFeedback | undefined> {
    // Ratings and reasons share this set, so a reason can't be sent while the rating of the same
    // candidate is under way. The second call ends without a toast. Other candidates aren't held
    // up.
    if (this.rating.has(id)) return undefined;
    // Added before the first `await`, so no second call can pass the check above in between.
    this.rating.add(id);
    const reload = this.#search.pageOnScreen();
    // The callback accepts a candidate's known rating as the answer only if it contains everything
    // that was sent. After a 'like', a record that still says 'dislike' gives undefined.
    const result = await whileSignedIn(
      orFoundInList(callAPIs(request()), id, reload, ({ candidate_feedback_configuration: known }) =>
        known && isPartOf(sent, known) ? known : undefined,
      ),
    );
    // Comes before the early returns, so that the candidate can be rated again after an error or a
    // missing result.
    this.rating.delete(id);
    if (!result) return undefined;
    if (result.status === STATUS.ERROR) {
      toastFailure(result, { notKnown: AppStrings.not_known_if_done });
      return undefined;
    }
    const answer = result.data ?? {};
    // Looked up after the wait, since the record may have changed during the request.
    const known = this.#results.findCandidate(id)?.candidate_feedback_configuration ?? {};
    // The configuration is replaced as a whole, so a field that isn't listed here would be lost.
    // With `||`, an empty string in the answer counts as lacking too: an answer with only a new
    // `feedback_id` keeps the known like and its reason.
    this.#results.changeCandidate(id, {
      candidate_feedback_configuration: {
        action_taken: answer.action_taken || known.action_taken,
        feedback: answer.feedback || known.feedback || '',
        feedback_id: answer.feedback_id || known.feedback_id,
      },
    });
    return answer;
  }

  closeFeedbackPrompt(candidate: CandidateRecord): void {
    this.#results.showCandidateFeedbackPrompt = false;
    this.logFeedback('recommendation_closed', candidate);
  }
}
