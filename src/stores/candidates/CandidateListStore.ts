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
import { statusLabel } from './CandidateStatus';
import { type CandidateTab, CandidateTabType } from './CandidateTabType';
import { KnownCandidates } from './KnownCandidates';
import { findsStatus, hidesUnlocked, type ReloadCandidates, includeUnlocked } from './candidateReload';
import { VerificationStatus } from './VerificationStatus';

export interface ListedCandidate extends CandidateRecord {
  /** Whether the skills are shown in full. The link below them then says "show less". */
  showLess?: boolean;
}

/** The tabs' names in the service's paths. */
const listPaths = {
  [CandidateTabType.MATCHED_CANDIDATES]: 'matched',
  [CandidateTabType.CONTACTED_CANDIDATES]: 'responses',
  [CandidateTabType.UNLOCKED_CANDIDATES]: 'unlocked',
};

const PAGE_SIZE = 10;

/** The list of candidates in one tab of a job post, with its search and what the service says about the job post. */
export class CandidateListStore extends ScreenBaseStore {
  jobPostId: Id = '';
  readonly search = new CandidateSearch();
  isRefreshing = false;
  /** Number of candidates that match the filter, including those on pages that aren't loaded yet. */
  matchedCount = 0;
  hiddenUnlockedCandidatesCount = 0;
  /** Sector of the job. The cards show a candidate's experience in it. */
  industry = '';
  isVerified = false;
  showRechargeToViewPhoneCTA = false;
  /** Template of a message to a candidate. */
  smsText = '';
  rejectionReason: RejectionReasonCard = {};

  readonly known = getStore(KnownCandidates);
  readonly candidates = new PagedList<ListedCandidate, CandidateListResponse>({
    ask: (page) => {
      this.#askedAt = performance.now();
      return callAPIs(getCandidates(listPaths[this.type], this.jobPostId, page, this.search.searchParams));
    },
    pageIn: ({ candidates_data: { data, next } }) => {
      for (const candidate of data) this.known.learnFromList(this.jobPostId, candidate, this.#askedAt);
      return { items: data, next: data.length ? next : undefined };
    },
    keyOf: ({ id }) => id,
  });
  /** When the newest page was requested (ms, `performance.now()`). */
  #askedAt = 0;
  /** Number of candidates who have left the service's list since it was loaded, by an unlock or a new status. */
  #goneSinceLoad = 0;

  constructor(readonly type: CandidateTab) {
    super();
    observeFields(this, { type: false, known: false, candidates: false, pages: computed });
  }

  /** The list as the screen shows it, with newer unlocks and statuses, also those from other tabs. */
  get pages() {
    const { items, hasMore, isLoadingMore, keyOf } = this.candidates;
    return {
      items: items.map((candidate) => this.known.latest(this.jobPostId, candidate)),
      hasMore,
      isLoadingMore,
      keyOf,
      loadMore: () => this.callAPI(true),
    };
  }

  /** Whether this is the tab of unlocked candidates, and somebody was unlocked elsewhere since it was loaded. */
  get lacksUnlocked(): boolean {
    const isOfUnlocked = this.type === CandidateTabType.UNLOCKED_CANDIDATES;
    return isOfUnlocked && this.known.hasUnlockSince(this.#askedAt, this.jobPostId);
  }

  /**
   * Depending on the filter, an unlock or a new status removes a candidate from the service's list. The next page then
   * has to start earlier, or it would skip somebody.
   */
  protected adjustOffset(): void {
    const search = this.search.searchParams ?? {};
    const known = this.pages.items;
    const gone = this.candidates.items.filter((one, place) => {
      const { is_unlocked, candidate_status } = known[place]!;
      return (
        (is_unlocked !== one.is_unlocked && hidesUnlocked(search)) ||
        (candidate_status !== one.candidate_status && !findsStatus(search, statusLabel(candidate_status)))
      );
    }).length;
    this.candidates.shorten(gone - this.#goneSinceLoad);
    this.#goneSinceLoad = gone;
  }

  /**
   * Returns a function that reloads the part of the list that holds this candidate. Its answer includes unlocked
   * candidates, even if the filter hides them.
   */
  protected pageOf(id: Id): ReloadCandidates {
    const { type, jobPostId, hiddenUnlockedCandidatesCount } = this;
    const { searchParams } = this.search;
    const position = this.candidates.items.findIndex((item) => item.id === id);
    const page = `offset=${position - (position % PAGE_SIZE)}&limit=${PAGE_SIZE + hiddenUnlockedCandidatesCount}`;
    const search = searchParams && includeUnlocked(searchParams);
    return () => callAPIs(getCandidates(listPaths[type], jobPostId, page, search, patiently.get));
  }

  /** Loads the list of a job post. `initialFilter` may come from a link and hold anything. */
  open(jobPostId: Id, jobTitle: string, initialFilter: unknown): void {
    this.jobPostId = jobPostId;
    this.search.begin(initialFilter);
    void this.callAPI();
    void this.#offerSkillsOf(jobTitle);
  }

  /** Adds the skills that belong to the job title to the filter. */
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
    if (isPaging) this.adjustOffset();
    const result = await (isPaging ? this.candidates.loadMore() : this.candidates.load());
    trace?.finish();
    if (!result) return;
    if (!isPaging) this.#goneSinceLoad = 0;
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
      if (result.data.candidates_data.data.length) this.#take(result.data, !isPaging && !isRefreshing);
      else if (!isPaging) this.#showNobody();
    }
    if (isPaging) return;
    this.isRefreshing = false;
    this.isLoading = false;
  }

  #take(answer: CandidateListResponse, isNewSearch: boolean): void {
    const { verification_status: status, candidates_data } = answer;
    this.industry = answer.industry ?? '';
    if (candidates_data.search_map) this.search.takeSearchMap(candidates_data.search_map, isNewSearch);
    this.isVerified = VerificationStatus.isVerified(status);
    this.showRechargeToViewPhoneCTA = VerificationStatus.mustRecharge(status);
    this.matchedCount = answer.count ?? candidates_data.count ?? 0;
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

  /** Also empties the list, which may belong to an earlier filter. */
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
