/*
 * Holds the state of the feedback screens for one job post at a time and sends the answers.
 * `setData` names the job post, which `callPostEmpFeedbackAPI` needs. For the smiley survey,
 * `getNPS` loads the question, `setOptionsArray` offers the reasons for a smiley, and
 * `saveNPSFeedback` sends the selection, fills the thank-you and can load the next question.
 * `resetValues` prepares the store for another job post without dropping the loaded question.
 */
import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import {
  getNPSData,
  type NpsOption,
  type Thanks,
  postEmployerFeedback,
  postNpsFeedback,
  saveNPSResponse,
} from '@/api/endpoints/feedback';
import { STATUS } from '@/core/ApiResult';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { storageKeys } from '@/core/session/keys';
import { later } from '@/core/session/timers';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { observeFields } from '@/core/stores/observeFields';
import { localMidnight } from '@/core/utility/dates';
import { DateTimeUtility } from '@/core/utility/DateTimeUtility';
import { storage } from '@/platform/storage';

/**
 * Must equal the marketplace's text for this reason, since `setOptionsArray` finds it by
 * comparison.
 */
const OTHER = 'Other';
const RATE_AGAIN_DAYS = 30;

/**
 * Each value draws its random place once, before sorting. Drawing inside the comparison would give
 * contradictory results for the same pair. The input array isn't changed.
 */
const inRandomOrder = <T>(values: T[]): T[] =>
  values
    .map((value) => ({ value, place: Math.random() }))
    .sort((a, b) => a.place - b.place)
    .map(({ value }) => value);

/** The fields that are reset for the next job post. */
const answerFields = [
  'title',
  'showTitleIcon',
  'showOptions',
  'topText',
  'optionsList',
  'showOtherTextInput',
  'otherText',
  'showRate',
  'showThankyou',
  'showThankyouLink',
  'feedbackId',
] as const satisfies readonly (keyof ActivateDeactivateaStore)[];

/** The older survey after a job post was activated or deactivated: a smiley, reasons for it, and a thank-you. */
export class ActivateDeactivateaStore {
  isFromActivate = false;
  jobPostId: Id = '';
  title = 'Job has been sent for deactivation';
  showTitleIcon = false;

  feedbackQuestion = '';
  npsQuestionId: Id | null = null;
  manualNPS: NpsOption[] = [];
  showFeedbackSmiley = false;
  /** The selected smiley, from 1 to 5. */
  response = 3;

  showOptions = false;
  topText = '';
  optionsList: { header: string; isSelected: boolean }[] = [];
  showOtherTextInput = false;
  otherText = '';

  showRate = false;
  /** The words of the thank-you text. */
  showThankyou: string[] = [];
  showThankyouLink: NonNullable<Thanks['link']> = [];
  /**
   * Id of the previous answer, to be sent with the next one. Empty if the next answer stands
   * alone.
   */
  feedbackId: Id = '';

  constructor() {
    observeFields(this);
  }

  /** Resets the answers for another job post. The loaded question stays. */
  resetValues(): void {
    // A new store supplies the initial values, so they are written down only once, and its arrays
    // aren't shared with this store. A new field is reset only if it is also listed in
    // `answerFields`.
    const first = new ActivateDeactivateaStore();
    for (const field of answerFields) Object.assign(this, { [field]: first[field] });
  }

  setData(isFromActivate: boolean, jobPostId: Id): void {
    this.isFromActivate = isFromActivate;
    this.jobPostId = jobPostId;
  }

  toggleFeedbackSmiley(isShown: boolean): void {
    this.showFeedbackSmiley = isShown;
  }

  /** `keepId`: whether the next answer belongs to this one. */
  async callPostEmpFeedbackAPI(response: string, comment: string, keepId = false): Promise<void> {
    // Any response other than "YES" gets the text for employers who are still looking.
    const hasHired = response === 'YES';
    this.showTitleIcon = hasHired;
    this.title = hasHired ? '' : 'All the best! Hope you get your hire soon';
    const { feedbackId } = this;
    // Cleared before the request, so an id isn't reused by accident. It is set again only if the
    // request succeeds and `keepId` is true: "YES" with `keepId` may return 5, the following "NO"
    // sends 5, and the id is then empty.
    this.feedbackId = '';
    const result = await whileSignedIn(
      callAPIs(
        postEmployerFeedback(this.jobPostId, {
          response,
          comment,
          source: 'app',
          action_type: this.isFromActivate ? 'activate_feedback' : 'deactivate_feedback',
          ...(feedbackId && { feedback_id: feedbackId }),
        }),
      ),
    );
    if (result?.status === STATUS.SUCCESS && keepId) this.feedbackId = result.data.feedback_id ?? '';
  }

  async postNPSFeedback(actionId: Id): Promise<void> {
    const { response } = this;
    const answer = { question: 'deactivated_jobs_feedback', response, open_feedback: '', source: 'app_manual' };
    await callAPIs(postNpsFeedback(actionId, answer));
    // The status of the request isn't read, so the reasons are offered after a failure, too.
    this.showOptions = true;
  }

  /**
   * Loads a question. After a failure the previous question stays. If the response has no list of
   * smileys, the question is stored, but the smileys aren't shown by this call and `onLoaded`
   * isn't called.
   */
  async getNPS(source: Id, onLoaded?: () => void): Promise<void> {
    const result = await whileSignedIn(callAPIs(getNPSData(source)));
    if (result?.status !== STATUS.SUCCESS) return;
    const { nps_question_id, question, response_list } = result.data;
    this.npsQuestionId = nps_question_id;
    this.feedbackQuestion = question;
    this.manualNPS = response_list ?? [];
    if (!response_list) return;
    this.toggleFeedbackSmiley(true);
    if (onLoaded) later(100, onLoaded);
  }

  /** Saves an answer. `nextStep` is called when the next question has loaded. */
  async saveNPSFeedback(
    questionId: Id,
    responseId: Id | null,
    nextStep?: () => void,
    withReasons = false,
    isFollowUp = false,
  ): Promise<void> {
    // Collected before the request, so changes made while it runs don't affect the answer. The
    // reasons and the typed text are sent only if `withReasons` is true; otherwise both are null.
    const reasons = this.optionsList.filter(({ isSelected }) => isSelected).map(({ header }) => header);
    const answer = {
      nps_question_id: questionId,
      source: 'app' as const,
      response_list: [{ response_id: responseId, response_reason_list: withReasons ? reasons : null }],
      open_feedback: (withReasons && this.otherText) || null,
    };
    const result = await whileSignedIn(callAPIs(saveNPSResponse(answer)));
    if (result?.status !== STATUS.SUCCESS) return;
    // Not awaited, so the thank-you appears without waiting for the next question. A follow-up
    // loads the question for source 3, other answers the one for source 1.
    if (nextStep) void this.getNPS(isFollowUp ? 3 : 1, nextStep);
    this.showThankyou = result.data.description?.split(' ') ?? [];
    this.showThankyouLink = result.data.link ?? [];
    // Reached only after a successful save. After a failure the reasons stay open with their
    // selection, so the employer can send them again.
    if (withReasons) this.showOptions = false;
  }

  /** Offers the reasons for a smiley in random order, with "Other" at the end. */
  setOptionsArray(index: number): void {
    // `index` counts from 0, while `response` counts from 1. If the smiley has no list of reasons,
    // the options offered before stay.
    const reasons = this.manualNPS[index]?.response_reason_list;
    if (!reasons) return;
    // "Other" is taken out before the shuffle and appended afterwards. From A, Other, B the result
    // is A, B, Other or B, A, Other. If the marketplace doesn't send it, none is added.
    const named = reasons.filter((reason) => reason !== OTHER);
    const others = reasons.filter((reason) => reason === OTHER);
    this.optionsList = [...inRandomOrder(named), ...others].map((header) => ({ header, isSelected: false }));
  }

  /** Asks for a rating of the app unless `IS_RATED` holds a day of the last 30 days. */
  async checkIsRated(): Promise<void> {
    // The day is only read here. Showing the request doesn't record anything, so the next check
    // asks again until a day is stored.
    const day = await storage.read(storageKeys.IS_RATED);
    this.showRate = !day || DateTimeUtility.getGapsBetweenTwoDates(localMidnight(), day) >= RATE_AGAIN_DAYS;
    if (this.showRate) AppAnalytics.logEvent(AnalyticsEvents.RATE_US_ON_DEACTIVATION_SHOWN);
  }
}
