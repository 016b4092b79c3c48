import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import {
  type Applicant,
  type ApplicantPage,
  bulkUpdateAts,
  getATSList,
  getATSSummary,
} from '@/api/endpoints/businessTools';
import { STATUS } from '@/core/ApiResult';
import { Latest } from '@/core/session/Latest';
import { poll } from '@/core/session/timers';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import type { ErrorFrame } from '@/core/stores/ErrorFrame';
import { PAGE_LENGTH } from '@/api/endpoints/fullPages';
import { observeFields } from '@/core/stores/observeFields';
import { PagedList } from '@/core/stores/PagedList';
import { errorTypes } from '@/ui/widgets/errorTypes';
import type { InterviewList } from './InterviewList';

/** An applicant in the list. Either the contact or the details can be unfolded. */
export interface AtsCandidateEntry extends Applicant {
  showContact?: boolean;
  showDetails?: boolean;
}

const MAX_POLLS = 15;

const firstSummary = () => ({
  jobpost_count: { title: 'Jobs', count: 0 },
  candidates_count: { title: 'Candidates', count: 0 },
  interviewed_count: { title: 'Interviewed', count: 0 },
  hired_count: { title: 'Hired', count: 0 },
});

const pageAt = (offset: number) => `limit=${PAGE_LENGTH}&offset=${offset}`;

/** The applicants to all job posts, page by page, with the headline counts. */
export class ApplicantList {
  /** This and `status` are the applied filter: ids of job posts and codes of statuses, joined by ",". */
  jobs = '';
  status = '';
  readonly limit = PAGE_LENGTH;
  /** The query of the last request for a page. */
  queryParam = pageAt(0);
  /** True until a page has turned out to be the last one. */
  loadMore = true;
  skeletonLoad = false;
  isRefreshing = false;
  summary = firstSummary();
  /** The applicant whose status sheet was opened last. */
  statusValue: AtsCandidateEntry | '' = '';
  readonly applicants: PagedList<AtsCandidateEntry, ApplicantPage>;
  readonly #frame: ErrorFrame;
  readonly #interviews: InterviewList;
  readonly #firstLoads = new Latest();

  constructor(frame: ErrorFrame, interviews: InterviewList) {
    this.#frame = frame;
    this.#interviews = interviews;
    this.applicants = new PagedList<AtsCandidateEntry, ApplicantPage>({
      firstPage: pageAt(0),
      ask: (page) => {
        this.queryParam = `${page}&status=${this.status}&jobs=${this.jobs}`;
        return callAPIs(getATSList(this.queryParam));
      },
      pageIn: ({ results = [], isFull }) => ({
        items: results,
        next: isFull ? pageAt(this.offset + PAGE_LENGTH) : undefined,
      }),
      keyOf: ({ id }) => id,
    });
    observeFields(this, { applicants: false, limit: false, statusValue: observableRef });
  }

  get DATA(): readonly AtsCandidateEntry[] {
    return this.applicants.items;
  }

  /** Where the last requested page begins. */
  get offset(): number {
    return Number(/offset=(\d+)/.exec(this.queryParam)?.[1]);
  }

  isChosen({ id }: Applicant): boolean {
    return this.statusValue !== '' && this.statusValue.id === id;
  }

  clearApplicants(): void {
    this.#firstLoads.drop();
    this.applicants.clear();
    this.jobs = '';
    this.status = '';
    this.queryParam = pageAt(0);
    this.loadMore = true;
    this.skeletonLoad = false;
    this.isRefreshing = false;
    this.summary = firstSummary();
    this.statusValue = '';
  }

  /** Loads the list. The first time, this waits until the service has brought the tracking data up to date. */
  async getList(withSummary = true, isPaging = false, isRefresh = false): Promise<void> {
    if (!isPaging) this.#frame.clearError();
    const isReady = isPaging || isRefresh || (await this.#bringUpToDate());
    if (isReady) await this.getListFromApi(withSummary, isPaging, isRefresh);
  }

  onReachedEnd(): Promise<void> {
    return this.getList(false, true);
  }

  handleRefresh(): Promise<void> {
    return this.getList(true, false, true);
  }

  /** Waits until the tracking data is up to date. Returns whether the list can then be loaded. */
  async #bringUpToDate(): Promise<boolean> {
    const isWanted = this.#firstLoads.begin();
    // The listed applicants, and those still to come, may not match the present filter.
    this.applicants.clear();
    this.#frame.loadingMessage = 'Loading data... \n This might take a few seconds';
    this.skeletonLoad = true;
    const isReady = await this.#isUpToDate(isWanted);
    if (!isWanted()) return false;
    this.#frame.loadingMessage = '';
    if (!isReady) this.#endWithError();
    return isReady;
  }

  async #isUpToDate(isWanted: () => boolean): Promise<boolean> {
    const ask = async () => {
      const result = await callAPIs(bulkUpdateAts());
      // Any answer without an error means that the service is still at work, even if it lacks `success`.
      return {
        isReady: result.status === STATUS.SUCCESS && result.data?.success === 1,
        hasFailed: result.error !== null && result.kind !== 'unreadable',
      };
    };
    const first = await ask();
    if (first.isReady || first.hasFailed || !isWanted()) return first.isReady;
    const isReady = async () => (await ask()).isReady;
    return (await poll({ interval: 2000, times: MAX_POLLS, ask: isReady, isWanted })) === 'settled';
  }

  /** Loads a page, and then the counts and the interviews. */
  async getListFromApi(withSummary = true, isPaging = false, isRefresh = false): Promise<void> {
    if (isRefresh) this.isRefreshing = true;
    const result = await (isPaging ? this.applicants.loadMore() : this.applicants.load());
    if (!result) return;
    this.isRefreshing = false;
    // An empty list would say that there are no applicants.
    if (result.status === STATUS.ERROR && !this.DATA.length) return this.#endWithError();
    this.skeletonLoad = false;
    if (result.status === STATUS.ERROR) return;
    this.loadMore = this.applicants.hasMore;
    if (withSummary) await Promise.all([this.#readSummary(), this.#interviews.readInterviews()]);
  }

  /** Shows a page instead of the present list, or with `isPaging` below it. */
  handleData({ results = [] }: { results?: AtsCandidateEntry[] }, isPaging = false, isRefresh = false): void {
    this.applicants.items = isPaging ? [...this.DATA, ...results] : results;
    if (isRefresh) this.isRefreshing = false;
  }

  #endWithError(): void {
    this.isRefreshing = false;
    this.skeletonLoad = false;
    this.#frame.showError(errorTypes.SOMETHING_WENT_WRONG);
  }

  async #readSummary(): Promise<void> {
    const result = await whileSignedIn(callAPIs(getATSSummary()));
    if (result?.status === STATUS.SUCCESS) this.handleSummary(result.data);
  }

  handleSummary(counts: Record<string, number>): void {
    for (const [name, entry] of Object.entries(this.summary)) entry.count = counts[name] ?? entry.count;
  }

  handleContactPress(index: number): void {
    const entry = this.DATA[index];
    if (entry) this.applicants.change(entry.id, { showContact: !entry.showContact, showDetails: false });
  }

  handleDetailPress(index: number): void {
    const entry = this.DATA[index];
    if (entry) this.applicants.change(entry.id, { showDetails: !entry.showDetails, showContact: false });
  }
}
