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

/** An applicant in the list; the contact and the details are folded out one at a time. */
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

/** The query of the page after this one. */
const nextOf = (page: string) => page.replace(/offset=(\d+)/, (_, offset) => `offset=${Number(offset) + PAGE_LENGTH}`);

/** The applicants to all job posts, page by page, with the headline counts. */
export class ApplicantList {
  /** The filter in force: ids of job posts and codes of statuses, joined by ",". */
  jobs = '';
  status = '';
  skeletonLoad = false;
  isRefreshing = false;
  summary = firstSummary();
  /** Whose status sheet was opened last. */
  statusValue: AtsCandidateEntry | null = null;
  readonly applicants: PagedList<AtsCandidateEntry, ApplicantPage>;
  readonly #frame: ErrorFrame;
  readonly #interviews: InterviewList;
  readonly #firstLoads = new Latest();
  #page = '';

  constructor(frame: ErrorFrame, interviews: InterviewList) {
    this.#frame = frame;
    this.#interviews = interviews;
    this.applicants = new PagedList<AtsCandidateEntry, ApplicantPage>({
      firstPage: `limit=${PAGE_LENGTH}&offset=0`,
      ask: (page) => {
        this.#page = page;
        return callAPIs(getATSList(page, this));
      },
      pageIn: ({ results = [], isFull }) => ({
        items: results,
        next: isFull ? nextOf(this.#page) : undefined,
      }),
      keyOf: ({ id }) => id,
    });
    observeFields(this, { applicants: false, statusValue: observableRef });
  }

  get DATA(): readonly AtsCandidateEntry[] {
    return this.applicants.items;
  }

  get loadMore(): boolean {
    return this.applicants.hasMore;
  }

  clearApplicants(): void {
    this.#firstLoads.drop();
    this.applicants.clear();
    this.jobs = '';
    this.status = '';
    this.skeletonLoad = false;
    this.isRefreshing = false;
    this.summary = firstSummary();
    this.statusValue = null;
  }

  /** A first load waits until the service has brought the tracking data up to date. */
  async getList(withSummary = true, isPaging = false, isRefresh = false): Promise<void> {
    if (isPaging) {
      await this.applicants.loadMore();
      return;
    }
    this.#frame.clearError();
    if (isRefresh) this.isRefreshing = true;
    else if (!(await this.#bringUpToDate())) return;
    await this.#loadFirstPage(withSummary);
  }

  onReachedEnd(): Promise<void> {
    return this.getList(false, true);
  }

  handleRefresh(): Promise<void> {
    return this.getList(true, false, true);
  }

  /** Tells whether the list can be loaded now. */
  async #bringUpToDate(): Promise<boolean> {
    const isWanted = this.#firstLoads.begin();
    // What is listed, or on its way, may belong to another filter.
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
      // Any answer but a failure tells that the service is still at work, also one that says nothing of `success`.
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

  async #loadFirstPage(withSummary: boolean): Promise<void> {
    const result = await this.applicants.load();
    if (!result) return;
    this.isRefreshing = false;
    // An empty list would say that there are no applicants.
    if (result.status === STATUS.ERROR && !this.DATA.length) return this.#endWithError();
    this.skeletonLoad = false;
    if (result.status === STATUS.SUCCESS && withSummary) {
      await Promise.all([this.#readSummary(), this.#interviews.readInterviews()]);
    }
  }

  #endWithError(): void {
    this.isRefreshing = false;
    this.skeletonLoad = false;
    this.#frame.showError(errorTypes.SOMETHING_WENT_WRONG);
  }

  async #readSummary(): Promise<void> {
    const result = await whileSignedIn(callAPIs(getATSSummary()));
    if (result?.status !== STATUS.SUCCESS) return;
    for (const [name, entry] of Object.entries(this.summary)) entry.count = result.data[name] ?? entry.count;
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
