import { computed } from 'mobx';
import { ask } from '@/api/askAhead';
import { path } from '@/api/endpoint';
import { getSuggetions } from '@/api/endpoints/jobForm';
import { getJobsV2, type JobListResponse } from '@/api/endpoints/jobPosts';
import { getPaymentOffers } from '@/api/endpoints/plans';
import { type ApiResult, type Failure, STATUS } from '@/core/ApiResult';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { Latest } from '@/core/session/Latest';
import { LoginModel } from '@/core/session/LoginModel';
import { startTransaction } from '@/core/startTransaction';
import type { ErrorFrame } from '@/core/stores/ErrorFrame';
import { observeFields } from '@/core/stores/observeFields';
import { PagedList } from '@/core/stores/PagedList';
import type { Transaction } from '@/platform/crashReports';
import { inTime } from '@/platform/inTime';
import { errorTypeOf, toastFailure } from '@/ui/failures';
import { errorTypes } from '@/ui/widgets/errorTypes';
import { type UnfinishedPost, unfinishedPosts } from '@/stores/unfinishedPosts/unfinishedPosts';
import { ALL_JOBS, idsIn } from './askForHome';
import type { HomeDialogs } from './HomeDialogs';
import { cardOf, draftKind, type JobFilterOption, type JobPostListItem, keyOf, keyOfJobPost } from './JobPostListItem';
import type { Offers } from './Offers';

/** At most two drafts, on top, for every second employer; then the job posts. */
export function filterDrafts(list: readonly JobPostListItem[]): JobPostListItem[] {
  const waitingForPlan = list.filter((item) => draftKind(item) === 'recharge_redirect');
  const unfinished = list.filter((item) => draftKind(item) === 'edit_draft');
  const ofEachKind = waitingForPlan.length && unfinished.length ? 1 : 2;
  const drafts = [...waitingForPlan.slice(0, ofEachKind), ...unfinished.slice(0, ofEachKind)];
  const hasDrafts = (LoginModel.data.userId || 0) % 2 === 0;
  return [...(hasDrafts ? drafts : []), ...list.filter(({ job_card }) => job_card?.type === 'default')];
}

/** They stand above the job posts, which would move down. Nobody waits for a service that hangs. */
const OFFERS_AWAITED = 2000;

/** The list of job posts, page by page, and its filter. */
export class JobPostList {
  /** By the job post's id. */
  perCallCharges: Record<number, number> = {};
  isRefreshing = false;

  filter = ALL_JOBS;
  filterData: JobFilterOption[] = [];
  showFilter = false;
  /** The list has come. */
  isFilterDisplay = false;
  isFilterApplied = false;

  /** A job post was rejected because the wallet is empty. */
  show_rejection_modal = false;

  /** The filter of the list on the screen. */
  listed = { filter: ALL_JOBS, isFilterApplied: false };

  /** Unfinished job posts that were written or deleted on this phone, and the service doesn't know it yet. */
  unsentDrafts: UnfinishedPost[] = [];

  readonly jobPosts = new PagedList<JobPostListItem, JobListResponse>({
    ask: (page) => this.#ask(page),
    pageIn: ({ job_posts: { data, next } }) => ({ items: data, next }),
    keyOf,
  });

  readonly #frame: ErrorFrame;
  readonly #dialogs: HomeDialogs;
  readonly #offers: Offers;
  readonly #offerLoads = new Latest();
  /** The list on the screen came without a filter. */
  #isOfAllJobs = false;
  /** The ids of the job posts that were added on this phone. A list that couldn't be reloaded lacks them. */
  readonly #added: number[] = [];
  /** The offers' load, which the list waits for a while. */
  #offersTaken = Promise.resolve();
  #trace: Transaction | undefined;

  constructor(frame: ErrorFrame, dialogs: HomeDialogs, offers: Offers) {
    this.#frame = frame;
    this.#dialogs = dialogs;
    this.#offers = offers;
    observeFields(this, { data: computed, pages: computed });
  }

  get data(): JobPostListItem[] {
    const { items } = this.jobPosts;
    if (this.listed.isFilterApplied) return filterDrafts(items);
    const former = new Set(this.unsentDrafts.map((draft) => keyOf(cardOf(draft))));
    const written = this.unsentDrafts.filter(({ isDeleted }) => !isDeleted).map(cardOf);
    return filterDrafts([...written, ...items.filter((item) => !former.has(keyOf(item)))]);
  }

  /** The ids of the job posts that are there, or at least of the first ones; undefined while they aren't known. */
  get postsListed(): number[] | undefined {
    if (!this.#isOfAllJobs) return undefined;
    const posts = this.jobPosts.items.filter((item) => draftKind(item) !== 'edit_draft');
    return posts.length || !this.loadMore ? [...this.#added, ...posts.map(({ id }) => id)] : undefined;
  }

  noteJobPost(id: number): void {
    this.#added.push(id);
  }

  get loadMore(): boolean {
    return this.jobPosts.hasMore;
  }

  /** For the list on the screen, which shows fewer drafts than there are. */
  get pages() {
    const { isLoadingMore } = this.jobPosts;
    return {
      items: this.data,
      hasMore: this.loadMore,
      isLoadingMore,
      keyOf,
      loadMore: () => this.callGetJobsAPI(true),
    };
  }

  /** The list may have been loaded anew since a tap: a job post is looked up by its id when it is needed. */
  findJob(id: number): JobPostListItem | undefined {
    return this.jobPosts.find(keyOfJobPost(id));
  }

  /** With a filter on, a job post in another state may have left the list of the service. */
  changeJob(id: number, changes: Partial<JobPostListItem>): void {
    this.jobPosts.change(keyOfJobPost(id), changes);
    if (this.listed.isFilterApplied) this.jobPosts.shorten(1);
  }

  setActivateAction(id: number, on_activate_pressed_action: string): void {
    this.jobPosts.change(keyOfJobPost(id), { on_activate_pressed_action });
  }

  /** Loads the offers and the first page. Whatever came of them, the offers take effect first. */
  async getPaymentOffers(refresh = false): Promise<void> {
    this.#trace = startTransaction('dashboard');
    this.toggleLoading(true);
    this.#offersTaken = this.#takeOffers();
    await this.callGetJobsAPI(false, refresh);
  }

  async #takeOffers(): Promise<void> {
    const isWanted = this.#offerLoads.begin();
    const offers = await ask(getPaymentOffers);
    if (isWanted() && offers.status === STATUS.SUCCESS) this.#offers.takeOffers(offers.data);
  }

  /** Loads the first page, or appends the next one. */
  async callGetJobsAPI(append = false, refresh = false): Promise<void> {
    if (!append) {
      this.isRefreshing = refresh;
      if (!refresh) this.toggleLoading(true);
    }
    const result = await (append ? this.jobPosts.loadMore() : this.jobPosts.load());
    if (!result) return;
    this.isRefreshing = false;
    if (result.status === STATUS.SUCCESS) this.#takePage(result.data, append);
    else this.#handleFailure(result);
  }

  async #ask(page: string): Promise<ApiResult<JobListResponse>> {
    const result = await ask(getJobsV2, this.filter + page);
    await inTime(this.#offersTaken, OFFERS_AWAITED).catch(() => {});
    if (result.status === STATUS.ERROR) {
      AppAnalytics.logEvent(AnalyticsEvents.JOB_LIST_API_FAILURE, { error: result.error });
      return result;
    }
    AppAnalytics.logEvent(AnalyticsEvents.JOB_LIST_API_SUCCESS);
    await this.listUnsentDrafts();
    // Until it is known anew, a card keeps its mark: the cards below would move twice.
    for (const item of result.data.job_posts.data) {
      item.should_show_suggestion = Boolean(this.jobPosts.find(keyOf(item))?.should_show_suggestion);
    }
    return result;
  }

  async listUnsentDrafts(): Promise<void> {
    this.unsentDrafts = await unfinishedPosts.unsent();
  }

  /** Marks the listed job posts of a page that have requirement suggestions. */
  async #markSuggestions(page: JobListResponse): Promise<void> {
    const suggestions = await ask(getSuggetions, idsIn(page));
    if (suggestions.status === STATUS.ERROR) return;
    for (const { job_post_id, should_show_suggestion } of suggestions.data) {
      const job = this.findJob(job_post_id);
      if (job && job.should_show_suggestion !== should_show_suggestion)
        this.jobPosts.change(keyOf(job), { should_show_suggestion });
    }
    this.#trace?.finish();
    this.#trace = undefined;
  }

  #takePage(answer: JobListResponse, append: boolean): void {
    void this.#markSuggestions(answer);
    if (answer.show_rejection_modal) this.show_rejection_modal = true;
    this.isFilterDisplay = true;
    this.#frame.showHeader = true;
    const charges = answer.jobpost_wise_per_call_charges;
    if (append) {
      Object.assign(this.perCallCharges, charges);
    } else {
      this.#dialogs.toggleReasonDialog(false);
      this.perCallCharges = charges ?? {};
      this.listed = { filter: this.filter, isFilterApplied: this.isFilterApplied };
      this.#isOfAllJobs = !this.isFilterApplied;
      this.filterData = (answer.job_post_filter?.options ?? []).map(({ display, selected = false, opt }) => ({
        header: display,
        isSelected: selected,
        value: opt,
      }));
      this.#frame.showError(0, true, false);
    }
    this.toggleLoading(false);
    this.showErrorOnEmpty();
  }

  /** A list that is there stays, and so do its filter and the button for another one. */
  #handleFailure(failure: Failure): void {
    this.toggleLoading(false);
    if (!this.jobPosts.items.length) return this.#frame.showError(errorTypeOf(failure));
    Object.assign(this, this.listed, { isFilterDisplay: true });
    toastFailure(failure);
  }

  /** Shows the job posts of one choice; without a choice, or to reset, all of them. */
  async applyFilter(option?: JobFilterOption | null, reset = false): Promise<void> {
    this.#frame.showError(0, true, false);
    const choice = reset ? null : option;
    this.isFilterApplied = Boolean(choice);
    this.filter = choice ? path`?f=${choice.value}&` : ALL_JOBS;
    await this.callGetJobsAPI();
  }

  toggleLoading(isLoading: boolean): void {
    this.#frame.isLoading = isLoading;
    if (!isLoading) return;
    this.#frame.showErrorValue = 0;
    this.#frame.showTryAgain = false;
  }

  /** A page can hold nothing but drafts that aren't listed, and cards go: the list is empty only when no page follows. */
  showErrorOnEmpty(): void {
    if (this.data.length) return;
    if (this.loadMore) void this.callGetJobsAPI(true);
    else this.#frame.showError(errorTypes.NO_DATA_FOUND, true, false);
  }

  /** `kind`: the card is a draft's, which waits for a plan ("recharge_redirect") or is unfinished ("edit_draft"). */
  removeJobCard(id: number, kind?: 'recharge_redirect' | 'edit_draft'): void {
    if (kind === 'edit_draft') this.unsentDrafts = this.unsentDrafts.filter((draft) => cardOf(draft).id !== id);
    const card = this.jobPosts.items.find((item) => item.id === id && draftKind(item) === kind);
    if (card) this.jobPosts.remove(keyOf(card));
  }

  toggleFilter(isShown: boolean): void {
    this.showFilter = isShown;
  }

  toggleShowLowBalanceRejectDialog(isShown: boolean): void {
    this.show_rejection_modal = isShown;
  }

  /** A new visit begins with all job posts, whatever is on its way. What is listed stays until they have come. */
  resetList(): void {
    this.#offerLoads.drop();
    this.jobPosts.drop();
    this.filter = ALL_JOBS;
    this.isFilterApplied = false;
    this.isFilterDisplay = false;
    this.listed = { filter: ALL_JOBS, isFilterApplied: false };
  }
}
