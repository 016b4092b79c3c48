import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { ApiCallWrappers } from '@/api/ApiCallWrappers';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { callAPIs, STATUS } from '@/api/callAPIs';
import { path } from '@/api/endpoint';
import { getSuggetions } from '@/api/endpoints/jobForm';
import { withoutNulls } from '@/api/withoutNulls';
import { startTransaction } from '@/app/crashReporting';
import { LoginModel } from '@/core/session/LoginModel';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { observeFields } from '@/core/stores/observeFields';
import { isConnectionLost } from '@/ui/failures';
import { captureException, type Transaction } from '@/platform/crashReports';
import { errorTypes } from '@/ui/widgets/errorTypes';
import { type JobFilterOption, type JobListResponse, type JobPostListItem, keyOf } from './JobPostListItem';
import { Offers } from './Offers';

const PAGE_SIZE = 10;
const FIRST_PAGE = `offset=0&limit=${PAGE_SIZE}`;
const ALL_JOBS = '?f=all&';

const draftKind = ({ job_card }: JobPostListItem) =>
  job_card?.type === 'default' ? undefined : job_card?.cta?.primary?.on_click;

/** A draft may have the same id. */
const jobPostIn = (list: JobPostListItem[], id: number) => list.find((item) => item.id === id && !draftKind(item));

/** The list of job posts, page by page. */
export class JobPostList extends Offers {
  /** Its records, and the charges, are observed field by field: a change redraws one card, a further page none. */
  data: JobPostListItem[] = [];
  /** By the job post's id. */
  perCallCharges: Record<number, number> = {};
  /** Another page follows. */
  loadMore = false;
  isRefreshing = false;
  showHeader = false;

  filter = ALL_JOBS;
  /** Where the next page begins. */
  offset = FIRST_PAGE;
  filterData: JobFilterOption[] = [];
  showFilter = false;
  isFilterDisplay = false;
  isFilterApplied = false;

  /** A job post was rejected because the wallet is empty. */
  show_rejection_modal = false;

  /** The filter of the list on the screen. */
  listed = { filter: ALL_JOBS, isFilterApplied: false };
  /** The page that is being loaded. A first page takes the place of whatever is on its way. */
  request: symbol | undefined = undefined;
  private trace: Transaction | undefined = undefined;

  constructor() {
    super();
    observeFields(this);
  }

  get getList(): JobPostListItem[] {
    return this.data;
  }

  /** The list may have been loaded anew since a tap: a job post is looked up by its id when it is needed. */
  protected findJob(id: number): JobPostListItem | undefined {
    return jobPostIn(this.data, id);
  }

  /** Loads the offers and then, whatever came of them, the first page. */
  async getPaymentOffers(refresh = false): Promise<void> {
    this.trace = startTransaction('dashboard');
    this.toggleLoading(true);
    const result = await whileSignedIn(ApiCallWrappers.callPaymentOffers());
    if (!result) return;
    try {
      if (result.status === STATUS.SUCCESS) this.takeOffers(result.data);
    } catch (error) {
      captureException(error);
    }
    await this.callGetJobsAPI(false, refresh);
  }

  /** Loads the first page, or appends the next one. */
  async callGetJobsAPI(append = false, refresh = false): Promise<void> {
    if (append && this.request) return;
    const request = Symbol();
    this.request = request;
    if (!append && !refresh) this.toggleLoading(true);
    this.isRefreshing = refresh;
    const page = this.filter + (append ? this.offset : FIRST_PAGE);
    const result = await whileSignedIn(ApiCallWrappers.callGetJobsListAPI<JobListResponse>(page));
    if (!result) return;
    if (result.status === STATUS.SUCCESS) AppAnalytics.logEvent(AnalyticsEvents.JOB_LIST_API_SUCCESS);
    else AppAnalytics.logEvent(AnalyticsEvents.JOB_LIST_API_FAILURE, { error: result.error });
    if (request !== this.request) return;
    this.isRefreshing = false;
    try {
      if (result.status === STATUS.SUCCESS) await this.takePage(result.data, append);
      else this.handleFailure(result.error);
    } catch (error) {
      captureException(error);
      this.keepListed();
      this.showError(errorTypes.SOMETHING_WENT_WRONG);
    }
    if (request === this.request) this.request = undefined;
  }

  private async takePage(answer: JobListResponse, append: boolean): Promise<void> {
    if (answer.show_rejection_modal) this.show_rejection_modal = true;
    this.toggleReasonDialog(false);
    const { job_posts } = answer;
    job_posts.data = withoutNulls(job_posts.data);
    await this.getIQTSuggestions(answer, job_posts.data, append);
  }

  private handleFailure(error: unknown): void {
    this.keepListed();
    if (this.data.length) return;
    this.showError(isConnectionLost(error) ? errorTypes.NO_INTERNET_CONNECTION : errorTypes.SOMETHING_WENT_WRONG);
  }

  /** A list that is there stays, and so does the filter it was made with. */
  private keepListed(): void {
    this.toggleLoading(false);
    if (this.data.length) Object.assign(this, this.listed);
  }

  /** Marks the job posts of a page that have requirement suggestions, and shows the page. */
  async getIQTSuggestions(answer: JobListResponse, page: JobPostListItem[], append: boolean): Promise<void> {
    const { request } = this;
    const result = await whileSignedIn(callAPIs(getSuggetions({ job_post_ids: page.map(({ id }) => id) })));
    if (!result || request !== this.request) return;
    try {
      if (result.status === STATUS.SUCCESS) {
        for (const { job_post_id, should_show_suggestion } of result.data) {
          const item = jobPostIn(page, job_post_id);
          if (item) item.should_show_suggestion = should_show_suggestion;
        }
        this.trace?.finish();
        this.trace = undefined;
      }
    } catch (error) {
      captureException(error);
    }
    this.loadList(answer, append);
  }

  loadList({ job_posts, jobpost_wise_per_call_charges, job_post_filter }: JobListResponse, append: boolean): void {
    const { data: page, next } = job_posts;
    this.loadMore = Boolean(next) && page.length >= PAGE_SIZE;
    if (next) this.offset = next.replace('?', '');
    this.isFilterDisplay = true;
    this.data = this.filterDrafts(append ? this.followedBy(page) : page);
    this.showHeader = true;
    if (append) {
      Object.assign(this.perCallCharges, jobpost_wise_per_call_charges);
    } else {
      this.perCallCharges = jobpost_wise_per_call_charges ?? {};
      this.listed = { filter: this.filter, isFilterApplied: this.isFilterApplied };
      this.filterData = (job_post_filter?.options ?? []).map(({ display, selected, opt }) => ({
        header: display,
        isSelected: selected,
        value: opt,
      }));
      this.showError(0, true, false);
    }
    this.toggleLoading(false);
    this.request = undefined;
    this.showErrorOnEmpty();
  }

  /** One that was added meanwhile has moved the others on: the next page begins with what is listed already. */
  private followedBy(page: JobPostListItem[]): JobPostListItem[] {
    const listed = new Set(this.data.map(keyOf));
    return [...this.data, ...page.filter((item) => !listed.has(keyOf(item)))];
  }

  /** At most two drafts, on top, for every second employer; then the job posts. */
  filterDrafts(list: JobPostListItem[]): JobPostListItem[] {
    const waitingForPlan = list.filter((item) => draftKind(item) === 'recharge_redirect');
    const unfinished = list.filter((item) => draftKind(item) === 'edit_draft');
    const ofEachKind = waitingForPlan.length && unfinished.length ? 1 : 2;
    const drafts = [...waitingForPlan.slice(0, ofEachKind), ...unfinished.slice(0, ofEachKind)];
    const hasDrafts = (LoginModel.data.userId || 0) % 2 === 0;
    return [...(hasDrafts ? drafts : []), ...list.filter(({ job_card }) => job_card?.type === 'default')];
  }

  /** Shows the job posts of one choice; without a choice, or to reset, all of them. */
  async applyFilter(option?: JobFilterOption | null, reset = false): Promise<void> {
    this.showError(0, true, false);
    const choice = reset ? null : option;
    this.isFilterApplied = Boolean(choice);
    this.filter = choice ? path`?f=${choice.value}&` : ALL_JOBS;
    await this.callGetJobsAPI();
  }

  toggleLoading(isLoading: boolean): void {
    this.isLoading = isLoading;
    if (!isLoading) return;
    this.showErrorValue = 0;
    this.showTryAgain = false;
  }

  showError(code: number, showHeader = false, showTryAgain = true): void {
    this.showErrorValue = code;
    this.showHeader = showHeader;
    this.showTryAgain = showTryAgain;
  }

  /** A page can hold nothing but drafts that aren't listed, and cards go: the list is empty only when no page follows. */
  showErrorOnEmpty(): void {
    if (this.data.length) return;
    if (this.loadMore) void this.callGetJobsAPI(true);
    else this.showError(errorTypes.NO_DATA_FOUND, true, false);
  }

  /** `kind`: the card is a draft's, which waits for a plan ("recharge_redirect") or is unfinished ("edit_draft"). */
  removeJobCard(id: number, kind?: 'recharge_redirect' | 'edit_draft'): void {
    const rest = this.data.filter((item) => item.id !== id || draftKind(item) !== kind);
    const removed = this.data.length - rest.length;
    this.data = rest;
    // The server's list becomes shorter as well: from the old place on, the next page would lack a job post.
    this.offset = this.offset.replace(/offset=(\d+)/, (_, place) => `offset=${Math.max(0, Number(place) - removed)}`);
  }

  toggleFilter(isShown: boolean): void {
    this.showFilter = isShown;
  }

  toggleShowLowBalanceRejectDialog(isShown: boolean): void {
    this.show_rejection_modal = isShown;
  }
}
