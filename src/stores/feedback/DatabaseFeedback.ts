import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import {
  type DbNpsResponse,
  getDBNPS,
  getNpsEvent,
  type NpsResponseOption,
  saveDBNPSResponse,
  skipDBNPS,
} from '@/api/endpoints/feedback';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { Latest } from '@/core/session/Latest';
import { later } from '@/core/session/timers';
import { bindActions } from '@/core/stores/bindActions';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { toastFailure } from '@/ui/failures';

const events = FeatureAnalyticsEvents.dbnps;

/** How long (ms) the closing text stays on the screen. */
const CLOSURE_TIME = 2000;

/** Key of the reason that the employer writes in their own words. */
export const OTHER = 'Other';

export const DbNpsStep = { MAIN: 'main', MAIN_REASON: 'main_reason', FOLLOW_UP: 'follow_up' } as const;

export interface DbNpsReasonChoice {
  key: string;
  label: string;
  selected: boolean;
  /** Only for main reasons: follow-up reasons, which are asked on a separate page. */
  options?: { main_reason: string }[];
  response_reason_question?: string;
}

interface TickedReason extends DbNpsReasonChoice {
  /** Follow-up reasons ticked on the page of this reason. Undefined if it has none to offer. */
  response_list?: { main_reason: string; open_feedback?: string }[];
}

const hasFollowUpPage = ({ key, options }: DbNpsReasonChoice) => Boolean(options?.length) && key !== OTHER;

const emptyAnswer = () => ({
  questionId: undefined as Id | undefined,
  header: undefined as string | undefined,
  question: undefined as string | undefined,
  /** "range" for a question, "closure" for the closing text. */
  responseType: undefined as string | undefined,
  options: [] as NpsResponseOption[],
  step: DbNpsStep.MAIN as (typeof DbNpsStep)[keyof typeof DbNpsStep],
  chosen: undefined as NpsResponseOption | undefined,
  /** Heading of the reasons on the current page. */
  reasonQuestion: undefined as string | undefined,
  entries: [] as DbNpsReasonChoice[],
  /** The ticked main reasons. Those with a follow-up page come first, so that `pages` can index them. */
  ticked: [] as TickedReason[],
  /** Number of follow-up pages opened so far. */
  pages: 0,
  openFeedback: '',
  closureIcon: undefined as string | undefined,
  closureText: undefined as string | undefined,
});

/** The survey about the candidate database, from the tab at the edge of a page to the closing text. */
export class DatabaseFeedback {
  isShown = false;
  isOpen = false;
  isSaving = false;
  answer = emptyAnswer();
  /** Makes the survey ignore responses that arrive after it was closed, or after its page has gone. */
  readonly #steps = new Latest();
  readonly #source: string;
  readonly #jobPostId: Id | undefined;

  constructor(source: string, jobPostId?: Id) {
    this.#source = source;
    this.#jobPostId = jobPostId;
    observeFields(this);
    bindActions(this);
  }

  #log(event: string, attributes: object = {}): void {
    AppAnalytics.logEvent(event, { source: this.#source, question_id: this.answer.questionId, ...attributes });
  }

  /** Loads a question if the marketplace has one. Returns a function that cancels the load. */
  start(): () => void {
    void this.#loadNpsEvent(this.#steps.begin());
    return () => this.#steps.drop();
  }

  async #loadNpsEvent(isWanted: () => boolean): Promise<void> {
    const result = await callAPIs(getNpsEvent(AppConstants.NPS_SOURCE.DBNPS));
    if (result.status === STATUS.SUCCESS) await this.#loadQuestion(result.data.event_name, isWanted);
  }

  async #loadQuestion(event: string | undefined, isWanted: () => boolean): Promise<void> {
    if (!event || !isWanted()) return;
    const result = await callAPIs(getDBNPS(event, AppConstants.SESSION_ID, this.#jobPostId));
    if (!isWanted()) return;
    const { should_ask_dbnps, dbnps_question_config: question } = result.status === STATUS.SUCCESS ? result.data : {};
    // A sheet without a question would be empty and couldn't be closed.
    this.isShown = should_ask_dbnps === true && question !== undefined;
    if (!question) return;
    this.answer = {
      ...emptyAnswer(),
      questionId: question.question_id,
      header: question.header,
      question: question.question,
      responseType: question.response_type,
      options: question.response_list ?? [],
    };
    this.#log(events.database_nps_sidebar_shown);
  }

  open(): void {
    this.isOpen = true;
    this.#log(events.database_nps_shown);
  }

  choose(option: NpsResponseOption): void {
    const { answer } = this;
    this.#log(events.database_nps_emoticon_clicked, { emoticon: option.response_id });
    this.#log(events.database_nps_main_reason_shown, { question_id: option.response_reason_question });
    answer.chosen = option;
    answer.reasonQuestion = option.response_reason_question;
    answer.step = DbNpsStep.MAIN_REASON;
    answer.entries = (option.response_reason_list ?? []).map(
      ({ main_reason, response_reason_list, response_reason_question }) => ({
        key: main_reason,
        label: main_reason,
        selected: false,
        options: response_reason_list,
        response_reason_question,
      }),
    );
  }

  setEntries(entries: DbNpsReasonChoice[]): void {
    const { answer } = this;
    answer.entries = entries;
    const ticked = entries.filter(({ selected }) => selected);
    if (answer.step === DbNpsStep.MAIN_REASON) {
      answer.ticked = [...ticked.filter(hasFollowUpPage), ...ticked.filter((entry) => !hasFollowUpPage(entry))].map(
        (entry) => ({
          ...entry,
          response_list: entry.options?.length ? [] : undefined,
        }),
      );
      return;
    }
    const reason = this.#reasonOfPage;
    if (!reason) return;
    const written = reason.response_list?.find(({ main_reason }) => main_reason === OTHER)?.open_feedback;
    reason.response_list = ticked.map(({ key }) => ({
      main_reason: key,
      ...(key === OTHER && { open_feedback: written }),
    }));
  }

  /** The main reason that the current follow-up page is about. */
  get #reasonOfPage(): TickedReason | undefined {
    return this.answer.ticked[this.answer.pages - 1];
  }

  /** The "Other" entry of the current follow-up page, if it is ticked. */
  get #otherFollowUp() {
    return this.#reasonOfPage?.response_list?.find(({ main_reason }) => main_reason === OTHER);
  }

  /** Free text written on the current page. */
  get text(): string {
    const { step, openFeedback } = this.answer;
    return step === DbNpsStep.FOLLOW_UP ? (this.#otherFollowUp?.open_feedback ?? '') : openFeedback;
  }

  write(text: string): void {
    const other = this.#otherFollowUp;
    if (this.answer.step !== DbNpsStep.FOLLOW_UP) this.answer.openFeedback = text;
    else if (other) other.open_feedback = text;
  }

  /** Whether another follow-up page comes next. */
  get hasNext(): boolean {
    return this.answer.ticked.filter(hasFollowUpPage).length > this.answer.pages;
  }

  next(): void {
    const { answer } = this;
    const ticked = answer.entries.filter(({ selected }) => selected);
    this.#log(
      answer.step === DbNpsStep.MAIN_REASON
        ? events.database_nps_main_reason_submitted
        : events.database_nps_follow_up_submitted,
      {
        question: answer.reasonQuestion,
        open_feedback: answer.openFeedback,
        response: { ...ticked.map(({ key }) => ({ main_reason: key })) },
      },
    );
    const reason = answer.ticked[answer.pages];
    answer.step = DbNpsStep.FOLLOW_UP;
    answer.pages += 1;
    answer.entries = (reason?.options ?? []).map(({ main_reason }) => ({
      key: main_reason,
      label: main_reason,
      selected: false,
    }));
    answer.reasonQuestion = reason?.response_reason_question;
    this.#log(events.database_nps_follow_up_shown, { question: answer.reasonQuestion });
  }

  /** Sends the answer. If that fails, it shows a toast, keeps the answer and returns undefined. */
  async #save() {
    const { questionId, chosen, ticked, openFeedback } = this.answer;
    if (questionId === undefined || !chosen) return undefined;
    const body: DbNpsResponse = {
      dbnps_question_id: questionId,
      option_chosen: chosen.response_id,
      reasons_for_option_chosen: ticked.map(({ key, response_list }) => ({ main_reason: key, response_list })),
      source: 'app',
      ...(openFeedback && { open_feedback: openFeedback }),
    };
    this.isSaving = true;
    const result = await callAPIs(saveDBNPSResponse(body));
    this.isSaving = false;
    if (result.status === STATUS.ERROR) {
      toastFailure(result, { notKnown: AppStrings.feedback_may_have_come });
      return undefined;
    }
    this.#log(events.database_nps_submitted, { payload: JSON.stringify(body) });
    this.answer = emptyAnswer();
    return result;
  }

  async submit(): Promise<void> {
    if (this.isSaving) return;
    const isWanted = this.#steps.begin();
    const result = await this.#save();
    if (!result) return;
    const reply = result.data;
    if (!reply) {
      this.isShown = false;
      return;
    }
    if (reply.next_question) return this.#loadQuestion(reply.next_question, isWanted);
    this.answer.responseType = 'closure';
    this.answer.closureIcon = reply.closure_icon;
    this.answer.closureText = reply.closure_text;
    later(CLOSURE_TIME, () => {
      this.isShown = false;
    });
  }

  /** Closes the survey early. A chosen score is still sent, and may lead to another question. */
  async leave(): Promise<void> {
    const { questionId, chosen } = this.answer;
    const isWanted = this.#steps.begin();
    this.#log(events.database_nps_closed);
    this.isShown = false;
    // `submit` is already sending the answer.
    if (this.isSaving) return;
    if (chosen) {
      const reply = (await this.#save())?.data;
      await this.#loadQuestion(reply?.next_question, isWanted);
    } else if (questionId !== undefined) {
      await callAPIs(skipDBNPS(questionId));
      this.#log(events.database_nps_skipped);
      this.answer = emptyAnswer();
    }
  }
}
