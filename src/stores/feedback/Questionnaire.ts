/*
 * Runs a feedback sheet from the first question to the closing text. `getQuestion` loads a
 * question set, the setters collect ticks and text in `answer`, and the submit methods either move
 * to the next follow-up page or save. A successful save starts again with the next question set or
 * shows the closing text and closes after a delay. `isSaving` blocks a second save, and `#isOver`
 * stops responses that arrive after closing from changing the sheet.
 */
import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import {
  getNPSDataV2,
  type NpsResponseOption,
  type NpsSaveRequestV2,
  type NpsSaveResult,
  saveNPSResponseV2,
} from '@/api/endpoints/feedback';
import { raiseSupportTicket } from '@/api/endpoints/support';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { later } from '@/core/session/timers';
import { showToast } from '@/core/showToast';
import { bindActions } from '@/core/stores/bindActions';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { toastFailure } from '@/ui/failures';
import {
  followUpPagesOf,
  getCurrentStatusType,
  isOther,
  type NpsFollowUpChoice,
  type NpsReasonChoice,
  reasonChoicesOf,
  reasonsAnswer,
  shouldRaiseSupportTicket,
  type SupportTicketOption,
} from './npsAnswers';

const events = FeatureAnalyticsEvents.nps;

/** How long (ms) the closing text stays on the screen. */
const CLOSURE_TIME = 2000;

/** One set of questions from the marketplace, with the answers so far. */
const emptyAnswer = () => ({
  question: undefined as string | undefined,
  /** "range" or "single_select" for the first question, "subsequent-question" for follow-ups, "closure" at the end. */
  responseType: undefined as string | undefined,
  clickActivity: undefined as string | undefined,
  options: [] as NpsResponseOption[],
  questionId: undefined as Id | undefined,
  chosen: undefined as NpsResponseOption | undefined,
  reasons: [] as NpsReasonChoice[],
  /** Free text on the current page. */
  openFeedback: '',
  /** The choices on each follow-up page. */
  pages: [] as NpsFollowUpChoice[][],
  page: 0,
  /** The first free text that the employer wrote on any page. It goes into the support ticket. */
  ticketText: '',
});

/** Removes empty fields, so that they don't overwrite the closing text of an earlier question set. */
const withoutEmpty = (closure: NpsSaveResult): NpsSaveResult =>
  Object.fromEntries(Object.entries(closure).filter(([, value]) => value.length > 0));

/** A feedback sheet. The marketplace sends one question set after another, and a closing text. */
export class Questionnaire {
  isVisible = false;
  /**
   * True only while `#save` waits for its response. Choosing and submitting do nothing then, but
   * text and ticks can still change.
   */
  isSaving = false;
  header: string | undefined = undefined;
  /**
   * Replaced as a whole for each question set, so no tick or text carries over to the next one.
   */
  answer = emptyAnswer();
  ticketQuestion: string | undefined = undefined;
  ticketOptions: SupportTicketOption[] = [];
  closure: NpsSaveResult = {};
  #jobPostId: Id | undefined;
  /**
   * Set by `#end` and never reset: an instance serves one run of the sheet.
   */
  #isOver = false;
  readonly #onClose: () => void;

  constructor(onClose: () => void) {
    this.#onClose = onClose;
    // By reference, only assigning a new object notifies observers, so `closure` must be replaced
    // and not changed in place.
    observeFields(this, { closure: observableRef });
    // `#save` hands `close` to a timer without its object, so the method has to be bound to this
    // instance.
    bindActions(this);
  }

  async getQuestion(event: string): Promise<void> {
    const result = await callAPIs(getNPSDataV2(event));
    // The sheet may have been closed during the request. Going on would show it again or call
    // `#onClose` a second time.
    if (this.#isOver) return;
    const isRead = result.status === STATUS.SUCCESS;
    // An empty object means that there is nothing to ask. The sheet ends without a message, and
    // the event below isn't logged.
    if (isRead && !Object.keys(result.data).length) return this.#end();
    AppAnalytics.logEvent(events.nps_get_questions_api_call, {
      action: event,
      status: isRead ? 'successful' : 'failed',
    });
    if (!isRead) {
      if (result.kind === 'unreadable') showToast('Something went wrong');
      return this.#end();
    }
    const { data } = result;
    this.header = data.header;
    this.ticketQuestion = data.support_ticket_question;
    this.ticketOptions = data.support_ticket_options ?? [];
    this.#jobPostId = data.jobpost_id;
    this.answer = {
      ...emptyAnswer(),
      question: data.question,
      responseType: data.response_type,
      clickActivity: data.response_click_activity,
      options: data.response_list ?? [],
      questionId: data.nps_question_id,
    };
    // Set last, so that the sheet appears with its question already filled in.
    this.isVisible = true;
  }

  choose(option: NpsResponseOption): void {
    const { answer } = this;
    if (this.isSaving) return;
    AppAnalytics.logEvent(answer.responseType === 'range' ? events.nps_range_choice : events.nps_single_select_choice, {
      nps_question_id: answer.questionId,
      chosen_response: option.response_id,
    });
    answer.chosen = option;
    // Choosing another score builds the list anew, with nothing ticked, because each option brings
    // its own reasons.
    if (answer.clickActivity === 'show_multiselect') answer.reasons = reasonChoicesOf(option);
    if (answer.clickActivity === 'save') void this.#save();
  }

  /** Unticking "Other" also clears its free text. */
  setReasons(reasons: NpsReasonChoice[]): void {
    this.answer.reasons = reasons;
    const others = reasons.filter(isOther);
    // A list without "Other" leaves the text alone, since nothing was unticked.
    if (others.length && !others.some(({ selected }) => selected)) this.answer.openFeedback = '';
  }

  setFollowUps(choices: NpsFollowUpChoice[]): void {
    this.answer.pages[this.answer.page] = choices;
  }

  write(text: string): void {
    const { answer } = this;
    answer.openFeedback = text;
    // On a follow-up page the reasons are already submitted, and ticking "Other" among them would
    // add a reason to the answer. Emptying the text doesn't untick it either.
    if (!text || answer.responseType === 'subsequent-question') return;
    for (const reason of answer.reasons) if (isOther(reason)) reason.selected = true;
  }

  setTicketOptions(options: SupportTicketOption[]): void {
    this.ticketOptions = options;
  }

  submitReasons(): void {
    const { answer } = this;
    if (this.isSaving) return;
    const text = answer.openFeedback;
    for (const reason of answer.reasons) if (isOther(reason) && reason.selected) reason.openFeedback = text;
    // Must come before the field is cleared below. It overwrites the earlier value, so submitting
    // again after a failed save uses the current text.
    answer.ticketText = text;
    answer.pages = followUpPagesOf(answer.reasons);
    answer.page = 0;
    if (!answer.pages.length) return this.#submit();
    // If a call is wanted, the text stays in the field on the first follow-up page.
    if (!shouldRaiseSupportTicket(this.ticketOptions)) answer.openFeedback = '';
    // From here on `write` leaves the main reasons alone, and closing early reports status 2
    // instead of 4.
    answer.responseType = 'subsequent-question';
  }

  submitFollowUps(): void {
    const { answer } = this;
    if (this.isSaving) return;
    for (const choice of answer.pages[answer.page] ?? []) {
      if (isOther(choice)) choice.openFeedback = answer.openFeedback;
    }
    // Keeps the first text that isn't empty: with "Nobody came" from the main page, "Too far away"
    // written here doesn't replace it.
    answer.ticketText ||= answer.openFeedback;
    // With two pages, page 0 moves on to page 1, and page 1 submits. If saving fails, the sheet
    // stays on the last page, so it can be submitted again.
    if (answer.page === answer.pages.length - 1) return this.#submit();
    answer.page += 1;
    answer.openFeedback = '';
  }

  #submit(): void {
    const { questionId, chosen, openFeedback, reasons } = this.answer;
    AppAnalytics.logEvent(events.nps_click_on_multiselect_submit, {
      nps_question_id: questionId,
      chosen_response: chosen?.response_id,
      open_feedback: openFeedback,
      multiselect_choices: reasons.filter(({ selected }) => selected),
      nps_version: 2,
    });
    void this.#save();
  }

  /**
   * Builds the request from the current answers, also when nothing is chosen yet: the response id
   * is then null.
   */
  #bodyOf(questionId: Id, status: 2 | 4): NpsSaveRequestV2 {
    const { chosen, reasons, pages } = this.answer;
    return {
      nps_question_id: questionId,
      source: 'app',
      response_list: [
        { response_id: chosen?.response_id ?? null, response_reason_list: reasonsAnswer(reasons, pages) },
      ],
      raise_support_ticket: shouldRaiseSupportTicket(this.ticketOptions),
      device_fingerprint: AppConstants.GAID,
      current_status_type: status,
    };
  }

  /** Sends the answers. They stay in the sheet if that fails. */
  async #save(): Promise<void> {
    const { questionId, ticketText } = this.answer;
    if (questionId === undefined) return this.close();
    const body = this.#bodyOf(questionId, 2);
    // Set before the first `await`, so that a second tap in the same moment already finds it.
    this.isSaving = true;
    const result = await callAPIs(saveNPSResponseV2(body));
    this.isSaving = false;
    if (result.status === STATUS.ERROR) return toastFailure(result, { notKnown: AppStrings.feedback_may_have_come });
    AppAnalytics.logEvent(events.nps_save_responses_api_call, {
      status: 'successful',
      nps_question_id: questionId,
      payload: JSON.stringify(body),
    });
    const { next_question, ...closure } = result.data ?? {};
    // Comes before the `#isOver` check, so that closing during the save doesn't lose the ticket.
    // The request body tells whether a call was wanted when the answers were sent, as the options
    // can change meanwhile. Nothing waits for the ticket, so the next question isn't held up.
    if (next_question && body.raise_support_ticket) void this.#raiseTicket(questionId, ticketText);
    if (this.#isOver) return;
    this.closure = { ...this.closure, ...withoutEmpty(closure) };
    const { chosen } = this.answer;
    // The question id is gone while the next set loads, so leaving in that time doesn't send the
    // saved answers again.
    this.answer = emptyAnswer();
    if (next_question) return this.getQuestion(next_question);
    // The event that `close` logs contains the last choice.
    Object.assign(this.answer, { chosen, responseType: 'closure' });
    later(CLOSURE_TIME, this.close);
  }

  async #raiseTicket(questionId: Id, feedback: string): Promise<void> {
    // Read before the request, because the next question set can replace the field while the
    // ticket is being raised.
    const job_post_id = this.#jobPostId;
    const result = await callAPIs(raiseSupportTicket({ feedback, job_post_id }));
    // Without this toast the employer would wait for a call that may never come.
    if (result.status === STATUS.ERROR) return toastFailure(result, { notKnown: AppStrings.call_may_come });
    const { ticket_raised, ticket_id } = result.data;
    AppAnalytics.logEvent(events.nps_v2_support_ticket_created, {
      ticket_raised,
      ticket_id,
      job_post_id,
      nps_question_id: questionId,
    });
  }

  /** Closes the sheet early. The answers so far are sent, unless they are being saved already. */
  leave(): void {
    const { questionId, responseType } = this.answer;
    if (questionId !== undefined && !this.isSaving) {
      // The body is built before the sheet closes, but the response isn't awaited or looked at, so
      // a failure doesn't keep the sheet open.
      void callAPIs(saveNPSResponseV2(this.#bodyOf(questionId, getCurrentStatusType(responseType))));
    }
    this.close();
  }

  close(): void {
    const { questionId, responseType, chosen } = this.answer;
    AppAnalytics.logEvent(events.nps_click_on_close_cta, {
      nps_question_id: questionId,
      response_type: responseType,
      chosen_response: chosen?.response_id,
    });
    this.#end();
  }

  #end(): void {
    // Set before the callback runs, so that requests still under way find the sheet over when they
    // return.
    this.#isOver = true;
    this.isVisible = false;
    this.#onClose();
  }
}
