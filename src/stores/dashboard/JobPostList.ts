import { computed } from 'mobx';
import { ask } from '@/api/askAhead';
import { path } from '@/api/endpoint';
import { getSuggetions } from '@/api/endpoints/jobForm';
import { getJobsV2, type JobListResponse } from '@/api/endpoints/jobPosts';
import { getPaymentOffers } from '@/api/endpoints/plans';
import { type ApiResult, type Failure, STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { Latest } from '@/core/session/Latest';
import { LoginModel } from '@/core/session/LoginModel';
import { startTransaction } from '@/core/startTransaction';
import type { ErrorFrame } from '@/core/stores/ErrorFrame';
import { observeFields } from '@/core/stores/observeFields';
import { PagedList } from '@/core/stores/PagedList';
import type { Transaction } from '@/platform/crashReports';
import { withTimeLimit } from '@/platform/withTimeLimit';
import { errorTypeOf, toastFailure } from '@/ui/failures';
import { errorTypes } from '@/ui/widgets/errorTypes';
import { type UnfinishedPost, unfinishedPosts } from '@/stores/unfinishedPosts/unfinishedPosts';
import { ALL_JOBS, idsIn } from './askForHome';
import type { HomeDialogs } from './HomeDialogs';
import { cardOf, draftKind, type JobFilterOption, type JobPostListItem, keyOf, keyOfJobPost } from './JobPostListItem';
import { JOB_STATUS_REJECTED_WALLET } from './jobStatus';
import type { Offers } from './Offers';

/** Puts up to two drafts before the job posts. Only employers with an even id get drafts. */
export function filterDrafts(list: readonly JobPostListItem[]): JobPostListItem[] {
  const waitingForPlan = list.filter((item) => draftKind(item) === 'recharge_redirect');
  const unfinished = list.filter((item) => draftKind(item) === 'edit_draft');
  const ofEachKind = waitingForPlan.length && unfinished.length ? 1 : 2;
  const drafts = [...waitingForPlan.slice(0, ofEachKind), ...unfinished.slice(0, ofEachKind)];
  const hasDrafts = (LoginModel.data.userId || 0) % 2 === 0;
  return [...(hasDrafts ? drafts : []), ...list.filter(({ job_card }) => job_card?.type === 'default')];
}

/** How long (ms) the list waits for the offers. They are shown above it and would push it down later. */
const OFFERS_TIMEOUT = 2000;

/** Age (ms) at which the list is reloaded when the home comes to the front. */
const MAX_AGE = 3_600_000;

const rejectedIn = (list: readonly JobPostListItem[]) =>
  list.filter((item) => item.dashboard_verification_status === JOB_STATUS_REJECTED_WALLET).map(({ id }) => id);

/** The list of job posts, page by page, and its filter. */
export class JobPostList {
  /** Charge for each call in rupees, by the job post's id. */
  perCallCharges: Record<number, number> = {};
  isRefreshing = false;

  filter = ALL_JOBS;
  filterData: JobFilterOption[] = [];
  showFilter = false;
  /** Whether the filter button is shown. It needs a loaded list. */
  isFilterDisplay = false;
  isFilterApplied = false;

  /** Whether to tell that a job post was rejected because of an empty wallet. */
  show_rejection_modal = false;

  /** The filter of the list on the screen. While the next list is loading, `filter` is already its filter. */
  listed = { filter: ALL_JOBS, isFilterApplied: false };

  /** Drafts that were changed or deleted on this phone, but are missing or out of date in the list from the service. */
  newerDrafts: UnfinishedPost[] = [];

  readonly jobPosts = new PagedList<JobPostListItem, JobListResponse>({
    ask: (page) => this.#ask(page),
    pageIn: ({ job_posts: { data, next } }) => ({ items: data, next }),
    keyOf,
  });

  readonly #frame: ErrorFrame;
  readonly #dialogs: HomeDialogs;
  readonly #offers: Offers;
  readonly #offerLoads = new Latest();
  /** Whether the list on the screen was loaded without a filter. */
  #isOfAllJobs = false;
  /** When the list was loaded, in epoch milliseconds. Undefined until the first load of a visit has succeeded. */
  #loadedAt: number | undefined;
  /** Whether the list lacks changes of job posts or drafts, since the reload for them hasn't succeeded yet. */
  isOutdated = false;
  /** Ids of the job posts that were added on this phone. They are missing in the list if it couldn't be reloaded. */
  readonly #added: number[] = [];
  /** Resolves when the offers have loaded or failed to load. */
  #offersLoaded = Promise.resolve();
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
    const former = new Set(this.newerDrafts.map((draft) => keyOf(cardOf(draft))));
    const written = this.newerDrafts.filter(({ isDeleted }) => !isDeleted).map(cardOf);
    return filterDrafts([...written, ...items.filter((item) => !former.has(keyOf(item)))]);
  }

  /** Ids of the employer's job posts, at least those of the first page. Undefined if they aren't known. */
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

  /** Whether the list has to be reloaded because of its age, or because it is still that of an earlier visit. */
  get isListOld(): boolean {
    return this.#loadedAt === undefined || Math.abs(Date.now() - this.#loadedAt) > MAX_AGE;
  }

  /** The list for the screen. Unlike `jobPosts`, it doesn't have all drafts. */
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

  /** Finds a job post by its id. Use this after each wait, since the list may have been reloaded. */
  findJob(id: number): JobPostListItem | undefined {
    return this.jobPosts.find(keyOfJobPost(id));
  }

  /**
   * Changes a job post in the list. With a filter, the job post may drop out of the service's list, so the next page
   * starts one job post earlier.
   */
  changeJob(id: number, changes: Partial<JobPostListItem>): void {
    this.jobPosts.change(keyOfJobPost(id), changes);
    if (this.listed.isFilterApplied) this.jobPosts.shorten(1);
  }

  setActivateAction(id: number, on_activate_pressed_action: string): void {
    this.jobPosts.change(keyOfJobPost(id), { on_activate_pressed_action });
  }

  /** Loads the offers and the first page in parallel. The offers are applied first. */
  async getPaymentOffers(refresh = false, isQuiet = false): Promise<void> {
    this.#trace = startTransaction('dashboard');
    if (!isQuiet) this.toggleLoading(true);
    // The list is requested first: if other requests hang, there may be only one free connection to the host.
    const list = this.callGetJobsAPI(false, refresh, isQuiet);
    this.#offersLoaded = this.#takeOffers();
    await list;
  }

  async #takeOffers(): Promise<void> {
    const isWanted = this.#offerLoads.begin();
    const offers = await ask(getPaymentOffers);
    if (isWanted() && offers.status === STATUS.SUCCESS) this.#offers.takeOffers(offers.data);
  }

  /**
   * Loads the first page, or appends the next one. `isQuiet` is for a reload that the employer hasn't asked for: it shows
   * no failure over the list, and doesn't repeat that job posts were rejected.
   */
  async callGetJobsAPI(append = false, refresh = false, isQuiet = false): Promise<void> {
    if (!append) {
      this.isOutdated ||= AppConstants.IS_JOB_ADDED_EDITED || AppConstants.REFETCH_JOBPOST_HOME;
      // Reset before the request, since the answer may lack changes that are made during it.
      AppConstants.IS_JOB_ADDED_EDITED = AppConstants.REFETCH_JOBPOST_HOME = false;
      this.isRefreshing = refresh;
      if (!refresh) this.toggleLoading(true);
      // If the first load of this visit has failed, the filter is that of the list from before.
      if (refresh && this.#loadedAt === undefined) this.#resetFilter();
    }
    const rejected = rejectedIn(this.jobPosts.items);
    const result = await (append ? this.jobPosts.loadMore() : this.jobPosts.load());
    if (!result) return;
    this.isRefreshing = false;
    if (result.status === STATUS.ERROR) return this.#handleFailure(result, isQuiet);
    if (!append) {
      // The service reports rejections as long as the wallet is empty. A quiet reload opens the dialog only for new ones,
      // which can't be told apart after a list with a filter.
      const isNew = (id: number) => !this.listed.isFilterApplied && !rejected.includes(id);
      const isDue = !isQuiet || this.show_rejection_modal || rejectedIn(this.jobPosts.items).some(isNew);
      this.show_rejection_modal = isDue && Boolean(result.data.show_rejection_modal);
    }
    this.#takePage(result.data, append);
  }

  async #ask(page: string): Promise<ApiResult<JobListResponse>> {
    const result = await ask(getJobsV2, this.filter + page);
    await withTimeLimit(this.#offersLoaded, OFFERS_TIMEOUT).catch(() => {});
    if (result.status === STATUS.ERROR) {
      AppAnalytics.logEvent(AnalyticsEvents.JOB_LIST_API_FAILURE, { error: result.error });
      return result;
    }
    AppAnalytics.logEvent(AnalyticsEvents.JOB_LIST_API_SUCCESS);
    await this.listNewerDrafts();
    // Keeps the suggestion ribbon of each card until the suggestions are reloaded. Otherwise the cards below would move
    // twice.
    for (const item of result.data.job_posts.data) {
      item.should_show_suggestion = Boolean(this.jobPosts.find(keyOf(item))?.should_show_suggestion);
    }
    return result;
  }

  async listNewerDrafts(): Promise<void> {
    const unsent = await unfinishedPosts.unsent();
    const keys = unsent.map(({ key }) => key);
    const sent = this.isOutdated ? this.newerDrafts.filter(({ key }) => !keys.includes(key)) : [];
    // A post that is no longer stored was posted or deleted.
    const current = sent.map((post) => unfinishedPosts.get(post.key) ?? { ...post, isDeleted: true });
    this.newerDrafts = [...unsent, ...current];
  }

  /** Marks the job posts of a page for which there are requirement suggestions. */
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
    this.isFilterDisplay = true;
    this.#frame.showHeader = true;
    const charges = answer.jobpost_wise_per_call_charges;
    if (append) {
      Object.assign(this.perCallCharges, charges);
    } else {
      this.isOutdated = false;
      this.#loadedAt = Date.now();
      this.#dialogs.showReasonDialog ??= false;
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

  /** Shows the error. A list from before stays, with its filter and the filter button. */
  #handleFailure(failure: Failure, isQuiet: boolean): void {
    this.toggleLoading(false);
    // The home loads the list again when it next gets the focus.
    if (this.isOutdated) AppConstants.REFETCH_JOBPOST_HOME = true;
    if (!this.jobPosts.items.length) return this.#frame.showError(errorTypeOf(failure));
    Object.assign(this, this.listed, { isFilterDisplay: true });
    if (!isQuiet) toastFailure(failure);
  }

  /** Filters the list. Without an option, or with `reset`, it shows all job posts. */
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

  /** If no card is left, loads the next page or, if there is none, shows that the list is empty. */
  showErrorOnEmpty(): void {
    if (this.data.length) return;
    if (this.loadMore) void this.callGetJobsAPI(true);
    else this.#frame.showError(errorTypes.NO_DATA_FOUND, true, false);
  }

  /** Removes a card. `kind` is the card's `draftKind`. */
  removeJobCard(id: number, kind?: 'recharge_redirect' | 'edit_draft'): void {
    if (kind === 'edit_draft') this.newerDrafts = this.newerDrafts.filter((draft) => cardOf(draft).id !== id);
    const card = this.jobPosts.items.find((item) => item.id === id && draftKind(item) === kind);
    if (card) this.jobPosts.remove(keyOf(card));
  }

  toggleFilter(isShown: boolean): void {
    this.showFilter = isShown;
  }

  toggleShowLowBalanceRejectDialog(isShown: boolean): void {
    this.show_rejection_modal = isShown;
  }

  #resetFilter(): void {
    this.filter = ALL_JOBS;
    this.isFilterApplied = false;
  }

  /** Resets the filter for a new visit of the home. The former list stays until the next load has succeeded. */
  resetList(): void {
    this.#offerLoads.drop();
    this.#loadedAt = undefined;
    this.#resetFilter();
    this.isFilterDisplay = false;
  }
}
