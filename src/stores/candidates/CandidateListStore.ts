import { computed } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { type Id, patiently } from '@/api/endpoint';
import {
  type CandidateListResponse,
  type CandidateRecord,
  getCandidates,
  type RejectionReasonCard,
} from '@/api/endpoints/candidates';
import { type Failure, STATUS } from '@/core/ApiResult';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { startTransaction } from '@/core/startTransaction';
import { observeFields } from '@/core/stores/observeFields';
import { PagedList } from '@/core/stores/PagedList';
import { ScreenBaseStore } from '@/core/stores/ScreenBaseStore';
import { getStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { JobTitleSkillsMap } from '@/stores/jobForm/JobTitleSkillsMap';
import { errorTypeOf, toastFailure } from '@/ui/failures';
import { errorTypes } from '@/ui/widgets/errorTypes';
import { CandidateSearch } from './CandidateSearch';
import { type CandidateTab, CandidateTabType } from './CandidateTabType';
import { KnownCandidates } from './KnownCandidates';
import { hidesUnlocked, type Look, withUnlocked } from './lookAgain';
import { VerificationStatus } from './VerificationStatus';

export interface ListedCandidate extends CandidateRecord {
  /** The skills are shown in full. */
  showLess?: boolean;
}

/** Under which names the services know the tabs. */
const listPaths = {
  [CandidateTabType.MATCHED_CANDIDATES]: 'matched',
  [CandidateTabType.CONTACTED_CANDIDATES]: 'responses',
  [CandidateTabType.UNLOCKED_CANDIDATES]: 'unlocked',
};

const PAGE = 10;

/** One tab of a job post's candidates: its list, page by page, and what came with it. */
export class CandidateListStore extends ScreenBaseStore {
  jobPostId: Id = '';
  readonly search = new CandidateSearch();
  isRefreshing = false;
  /** All candidates that fit the filter, listed or not. */
  matchedCount = 0;
  hiddenUnlockedCandidatesCount = 0;
  /** The job's sector. */
  industry = '';
  isVerified = false;
  showRechargeToViewPhoneCTA = false;
  /** The template of messages to candidates. */
  smsText = '';
  rejectionReason: RejectionReasonCard = {};

  readonly known = getStore(KnownCandidates);
  readonly candidates = new PagedList<ListedCandidate, CandidateListResponse>({
    ask: (page) => {
      this.#askedAt = performance.now();
      return callAPIs(getCandidates(listPaths[this.type], this.jobPostId, page, this.search.searchParams));
    },
    pageIn: ({ candidates_data: { data, next } }) => {
      for (const candidate of data) this.known.takeListed(this.jobPostId, candidate, this.#askedAt);
      return { items: data, next: data.length ? next : undefined };
    },
    keyOf: ({ id }) => id,
  });
  #askedAt = 0;
  /** So many of those listed have left the list of the service, because the filter hides who is unlocked. */
  #gone = 0;

  constructor(readonly type: CandidateTab) {
    super();
    observeFields(this, { type: false, known: false, candidates: false, pages: computed });
  }

  /** For the list on the screen. An unlock or a new status may come after the list, or from another tab. */
  get pages() {
    const { items, hasMore, isLoadingMore, keyOf } = this.candidates;
    return {
      items: items.map((candidate) => this.known.update(this.jobPostId, candidate)),
      hasMore,
      isLoadingMore,
      keyOf,
      loadMore: () => this.callAPI(true),
    };
  }

  /** Whoever was unlocked in another list, or in the database, belongs into the one of the unlocked. */
  get lacksUnlocked(): boolean {
    const isOfUnlocked = this.type === CandidateTabType.UNLOCKED_CANDIDATES;
    return isOfUnlocked && this.known.hasUnlockSince(this.#askedAt, this.jobPostId);
  }

  /** For each one who has gone since the last page, also by an unlock in another list, the next page begins earlier. */
  protected moveUp(): void {
    if (!hidesUnlocked(this.search.searchParams ?? {})) return;
    const known = this.pages.items;
    const gone = this.candidates.items.filter((one, place) => one.is_unlocked !== known[place]?.is_unlocked).length;
    this.candidates.shorten(gone - this.#gone);
    this.#gone = gone;
  }

  /** Asks for the page once more that has listed a candidate, also when the filter hides who is unlocked. */
  protected pageOf(id: Id): Look {
    const { type, jobPostId, hiddenUnlockedCandidatesCount } = this;
    const { searchParams } = this.search;
    const position = this.candidates.items.findIndex((item) => item.id === id);
    const page = `offset=${position - (position % PAGE)}&limit=${PAGE + hiddenUnlockedCandidatesCount}`;
    const search = searchParams && withUnlocked(searchParams);
    return () => callAPIs(getCandidates(listPaths[type], jobPostId, page, search, patiently.get));
  }

  /** Begins with a job post. `searchedBy` may come from a link. */
  open(jobPostId: Id, jobTitle: string, searchedBy: unknown): void {
    this.jobPostId = jobPostId;
    this.search.begin(searchedBy);
    void this.callAPI();
    void this.#offerSkillsOf(jobTitle);
  }

  /** The filter offers the skills of the job's title as soon as they are known. */
  async #offerSkillsOf(jobTitle: string): Promise<void> {
    const { search } = this;
    const table = getStore(JobTitleSkillsMap);
    await table.load();
    search.offerSkills(table.getSkillSetsFromTitle(jobTitle));
  }

  /** Loads the first page, or appends the next one. */
  async callAPI(isPaging = false, isRefreshing = false): Promise<void> {
    if (!isPaging) {
      this.showErrorValue = 0;
      this.isRefreshing = isRefreshing;
      this.isLoading = !isRefreshing;
    }
    const filtersApplied = this.search.searchParams ?? '';
    const trace = startTransaction(`view-candidates-${listPaths[this.type]}`);
    if (isPaging) this.moveUp();
    const result = await (isPaging ? this.candidates.loadMore() : this.candidates.load());
    trace?.finish();
    if (!result) return;
    if (!isPaging) this.#gone = 0;
    if (result.status === STATUS.ERROR) {
      AppAnalytics.logEvent(AnalyticsEvents.API_MATCHED_CANDIDATE_FAILURE, { error: String(result.error) });
      if (isPaging) toastFailure(result);
      else this.#showFailure(result);
    } else {
      const hiddenUnlockedCandidatesCount = result.data.search_stats?.exclusion_count?.unlocked?.value ?? 0;
      this.hiddenUnlockedCandidatesCount = hiddenUnlockedCandidatesCount;
      AppAnalytics.logEvent(AnalyticsEvents.API_MATCHED_CANDIDATE_SUCCESS, {
        filtersApplied,
        hiddenUnlockedCandidatesCount,
      });
      if (result.data.candidates_data.data.length) this.#take(result.data, !isPaging);
      else if (!isPaging) this.#showNobody();
    }
    if (isPaging) return;
    this.isRefreshing = false;
    this.isLoading = false;
  }

  #take(answer: CandidateListResponse, isFirstPage: boolean): void {
    const { verification_status: status, candidates_data } = answer;
    this.industry = answer.industry ?? '';
    if (candidates_data.search_map) this.search.takeEcho(candidates_data.search_map, isFirstPage);
    this.isVerified = VerificationStatus.isVerified(status);
    this.showRechargeToViewPhoneCTA = VerificationStatus.mustRecharge(status);
    this.matchedCount = answer.count ?? 0;
    this.smsText = answer.sms_content ?? '';
    this.rejectionReason = answer.rejection_reason_card ?? {};
  }

  #showNobody(): void {
    this.matchedCount = 0;
    this.showErrorValue = errorTypes.NO_DATA_FOUND;
    this.errorText = AppStrings.no_candidates_are_available_for_this_job_right_now;
    this.errorMarginTop = 50;
    this.showTryAgain = false;
  }

  /** What is listed may belong to another filter. */
  #showFailure(failure: Failure): void {
    this.candidates.clear();
    this.matchedCount = 0;
    this.hiddenUnlockedCandidatesCount = 0;
    this.showErrorValue = errorTypeOf(failure);
    this.errorText = '';
    this.errorMarginTop = 0;
    this.showTryAgain = true;
  }
}
