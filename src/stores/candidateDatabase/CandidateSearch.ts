import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { get, type Id, patiently } from '@/api/endpoint';
import { type DatabaseFilterOption, getCandidatesV3 } from '@/api/endpoints/candidateDatabase';
import { type CandidateListResponse, getCandidates } from '@/api/endpoints/candidates';
import { STATUS } from '@/core/ApiResult';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { Latest } from '@/core/session/Latest';
import { observeFields } from '@/core/stores/observeFields';
import { showToast } from '@/core/showToast';
import { uuid } from '@/platform/uuid';
import { deepEqual } from '@/core/utility/values';
import {
  findsStatus,
  hidesUnlocked,
  type ReloadCandidates,
  includeUnlocked,
} from '@/stores/candidates/candidateReload';
import { errorTypeOf } from '@/ui/failures';
import { type CandidateResults, isUnlocked } from './CandidateResults';
import type { CandidateSelection } from './CandidateSelection';
import type { DatabasePlace } from './DatabasePlace';
import { candidatesPerPage } from './databasePageHelpers';
import { type FilterOptions, type Filters, filtersOf, noBounds } from './filterOptions';
import type { JobPreselection } from './JobPreselection';
import { legacySearch, offsetOf, searchPayload, termFields } from './searchPayload';

const { database_page } = FeatureAnalyticsEvents;

interface SearchParts {
  place: DatabasePlace;
  job: JobPreselection;
  results: CandidateResults;
  selection: CandidateSelection;
}

interface NewSearch {
  filters?: Filters;
  term?: string | null;
  /** The event of the search tells whether its filters equal these. By default, these are the preselected ones. */
  defaults?: Filters;
}

/** Leaves out the data of the job post. The result is a copy, because `deepEqual` sorts the lists that it compares. */
function ownFilters(filters: Filters): Record<string, unknown> {
  const { job_post_id, sort_v2, sub_tabs, city, industry, ...own } = filters;
  return JSON.parse(JSON.stringify(own)) as Record<string, unknown>;
}

/** Events must not contain names and contact data. The text of a button (`ctas`) can be the phone number. */
const withoutContacts = ({ candidates_data, ...answer }: CandidateListResponse) => ({
  ...answer,
  candidates_data: {
    ...candidates_data,
    data: candidates_data.data.map(
      ({ full_name, mobile_no, candidate_resume, profile_pic_path, ctas, ...candidate }) => candidate,
    ),
  },
});

/** The search for candidates: text, filters, sort order and page. Answers to earlier searches are ignored. */
export class CandidateSearch {
  /** The text in the search box. It may not have been searched for yet. */
  searchText: string | null = null;
  /** The filters and the text of the current search. */
  appliedFilters: Filters | null = null;
  term: string | null = null;
  minAge: string | null = null;
  maxAge: string | null = null;
  minSalary: string | null = null;
  maxSalary: string | null = null;

  isListLoading = false;
  /** A value of `errorTypes` if the last search has failed, else 0. */
  listError = 0;
  showFilters = false;
  showSortSheet = false;

  /** The page number of each candidate who was unlocked since the search began, or is being unlocked. */
  readonly unlockedOn = new Map<Id, number>();
  /** The page number of each candidate whose new status the search doesn't find. It may not have been saved yet. */
  readonly #newStatusOn = new Map<Id, number>();

  readonly #page: SearchParts;
  readonly #loads = new Latest();

  constructor(page: SearchParts) {
    this.#page = page;
    observeFields(this, { appliedFilters: observableRef, unlockedOn: false });
  }

  /** Whether a list is loading, so that the second of two quick taps needn't request it again. */
  get #isUnderWay(): boolean {
    return this.isListLoading && !this.listError;
  }

  /** Makes the first search after the page was opened. Only the Database tab starts with filters. */
  async searchFirst(): Promise<void> {
    const { place, job } = this.#page;
    const defaults = job.cleanPreselection;
    await this.#search({ filters: place.isDatabaseTab ? defaults : {}, defaults });
  }

  async onChangeTab(new_tab: number): Promise<void> {
    const { place, job } = this.#page;
    if (this.#isUnderWay && new_tab === place.current_tab) return;
    AppAnalytics.logEvent(database_page.database_page_change_tab, { ...place.facts(), new_tab });
    place.current_tab = new_tab;
    // A link may open another tab while the employer is choosing filters for this one.
    this.showFilters = false;
    this.showSortSheet = false;
    job.processPreselectionsForFilters();
    job.processPreselectionForSort();
    Object.assign(this, noBounds);
    const { preselection } = job;
    await this.#search({ filters: place.isDatabaseTab ? preselection : { sort: preselection.sort } });
  }

  setSearchText(text: string | null): void {
    this.searchText = text;
  }

  /** Searches for a text. Without one, the text search is cleared. */
  async onPressSearch(text: string | null): Promise<void> {
    if (this.#isUnderWay && text === this.term) return;
    const where = this.#page.place.onPage();
    if (text) AppAnalytics.logEvent(database_page.database_page_clicked_on_search, { ...where, search_text: text });
    else AppAnalytics.logEvent(database_page.database_page_cleared_search, where);
    await this.#search({ term: text });
  }

  onPressFilters(): void {
    this.showFilters = true;
    AppAnalytics.logEvent(database_page.database_page_clicked_on_open_filters, this.#page.place.facts());
  }

  closeFilters(): void {
    AppAnalytics.logEvent(database_page.database_page_filters_clicked_on_close, this.#page.place.onPage());
    this.showFilters = false;
  }

  /** Searches with the filters of the sheet, which has worked on a copy of them. */
  async applyFilters(options: FilterOptions): Promise<void> {
    const { jobpost_id, current_tab, page_no: page_number } = this.#page.place;
    const filter_data = filtersOf(options, this);
    const search = this.#searchBy(options, filter_data);
    AppAnalytics.logEvent(database_page.database_page_filters_clicked_on_apply, {
      jobpost_id,
      current_tab,
      page_number,
      filter_data,
    });
    await search;
  }

  /** Searches with the filters that the tab started with, without limits for age and salary. The sort order stays. */
  async resetFilters(): Promise<void> {
    const { place, job } = this.#page;
    const { jobpost_id, current_tab, page_no: page_number } = place;
    AppAnalytics.logEvent(database_page.database_page_filters_clicked_on_reset, {
      jobpost_id,
      current_tab,
      page_number,
    });
    job.processPreselectionsForFilters();
    Object.assign(this, noBounds);
    const options = job.filterOptions ?? {};
    await this.#searchBy(options, filtersOf(options, noBounds));
  }

  #searchBy(options: FilterOptions, filters: Filters): Promise<void> {
    const { job } = this.#page;
    job.filterOptions = options;
    this.showFilters = false;
    return this.#search({ filters: { ...filters, sort: job.sort } });
  }

  onPressSortBy(): void {
    this.showSortSheet = true;
    AppAnalytics.logEvent(database_page.database_page_clicked_on_open_sort_options, this.#page.place.facts());
  }

  closeSortSheet(): void {
    AppAnalytics.logEvent(database_page.database_page_sort_by_sheet_closed, this.#page.place.onPage());
    this.showSortSheet = false;
  }

  /** Searches with the sort order that was chosen in the sheet. */
  async onSelection(options: DatabaseFilterOption): Promise<void> {
    const { place, job } = this.#page;
    job.sortOptions = options;
    this.showSortSheet = false;
    AppAnalytics.logEvent(database_page.database_page_sort_by_sheet_clicked_on_apply, {
      ...place.onPage(),
      sort_choice: job.sort,
    });
    await this.#search({ filters: { ...this.appliedFilters, sort: job.sort } });
  }

  /** Loads another page of the current search. */
  async setCurrentPage(page: number): Promise<void> {
    const { place } = this.#page;
    AppAnalytics.logEvent(database_page.database_page_change_page, {
      ...place.facts(),
      previous_page: place.page_no,
      current_page: page,
    });
    place.page_no = page;
    await this.fetchCandidates();
  }

  /** Starts a new search at page 1. By default, it keeps the current filters and takes the text from the search box. */
  async #search({ filters = this.appliedFilters ?? {}, term = this.searchText, defaults }: NewSearch): Promise<void> {
    const { place, job } = this.#page;
    this.startFilterSession(filters, term, defaults ?? job.preselection);
    this.appliedFilters = filters;
    this.term = term;
    this.unlockedOn.clear();
    this.#newStatusOn.clear();
    place.page_no = 1;
    await this.fetchCandidates();
  }

  startFilterSession(filters: Filters, term: string | null, defaults: Filters): void {
    const { place, job } = this.#page;
    const geo_location = job.jpGeoLocation;
    const filters_applied = ownFilters({ ...filters, geo_location, ...termFields(term) });
    const base = ownFilters(place.isDatabaseTab ? defaults : { geo_location, sort: defaults.sort });
    const old_filter_session_id = place.filter_session_id;
    place.filter_session_id = uuid();
    AppAnalytics.logEvent(database_page.database_page_change_filter, {
      old_filter_session_id,
      filter_session_id: place.filter_session_id,
      filters_applied,
      tab: place.tabName,
      job_post_id: place.jobpost_id,
      using_default_filters: deepEqual(filters_applied, base),
      page_no: place.page_no,
    });
  }

  /** Loads the current page of the current search. */
  async fetchCandidates(): Promise<void> {
    const { place, results } = this.#page;
    const { jobpost_id, filter_session_id } = place;
    const isWanted = this.#loads.begin();
    // After a failed load, the numbers of the tabs may be missing, too.
    if (this.listError) void results.fetchCandidateCounts();
    this.isListLoading = true;
    this.listError = 0;
    this.#dropList();
    const removedBefore = this.#removedBefore;
    const { payload, ask } = this.#request();
    const result = await ask();
    if (!isWanted()) return;
    const event = { payload, jobpost_id, filter_session_id };
    if (result.status === STATUS.ERROR) {
      this.listError = errorTypeOf(result);
      showToast('Could not load candidates data, please try again');
      AppAnalytics.logEvent(database_page.database_page_candidate_data_fetch, { status: 'failed', ...event });
      return;
    }
    results.takeList(result.data, removedBefore);
    this.#closeGaps();
    this.isListLoading = false;
    AppAnalytics.logEvent(database_page.database_page_candidate_data_fetch, {
      status: 'successful',
      ...event,
      response: withoutContacts(result.data),
      candidate_ids_with_unlock_status: result.data.candidates_data.data.map((candidate) => ({
        candidate_id: candidate.id,
        is_unlocked: isUnlocked(candidate),
      })),
    });
  }

  /** Removes the candidates from the screen, and their selection with them. */
  #dropList(): void {
    this.#page.selection.clearSelection();
    this.#page.results.candidatesData = null;
  }

  /** Call this when a candidate's new status is sent, and with the former one if it is refused. */
  noteStatus(id: Id, status: string | undefined): void {
    if (findsStatus(this.appliedFilters ?? {}, status)) this.#newStatusOn.delete(id);
    else this.#newStatusOn.set(id, this.#page.place.page_no);
  }

  /**
   * Number of candidates on earlier pages whom the search doesn't find any more, because of an unlock or a new status.
   * As many candidates have moved up from later pages, so the offset of the current page is smaller by that number.
   */
  get #removedBefore(): number {
    const { page_no } = this.#page.place;
    const unlocked = hidesUnlocked(this.appliedFilters ?? {}) ? this.unlockedOn : [];
    const removedOn = new Map([...unlocked, ...this.#newStatusOn]);
    const removed = [...removedOn.values()].filter((page) => page < page_no);
    return Math.min(removed.length, offsetOf(page_no));
  }

  /**
   * Others have moved up to the loaded page in place of the candidates who had left it, so the next page follows it
   * directly. Later pages still start earlier: the employer may have seen the next page before, and skip it now.
   */
  #closeGaps(): void {
    const { page_no } = this.#page.place;
    for (const removedOn of [this.unlockedOn, this.#newStatusOn])
      for (const [id, page] of removedOn)
        if (page === page_no && !this.#page.results.findCandidate(id)) removedOn.set(id, page + 1);
  }

  /** Returns a function that reloads the page on the screen, with unlocked candidates even if the search hides them. */
  pageOnScreen(): ReloadCandidates {
    const { hiddenProfilesCount } = this.#page.results;
    const limit = candidatesPerPage + hiddenProfilesCount;
    return this.#request(includeUnlocked(this.appliedFilters ?? {}), limit, patiently.get).ask;
  }

  #request(
    filters = this.appliedFilters ?? {},
    limit = candidatesPerPage,
    send = get,
  ): { payload: object; ask: ReloadCandidates } {
    const { place, job } = this.#page;
    const { jobpost_id, tabName } = place;
    const search = searchPayload({
      tab: place.current_tab,
      offset: offsetOf(place.page_no) - this.#removedBefore,
      limit,
      filters,
      term: this.term,
      job: {
        job_title: job.jobTitle,
        job_post_id: jobpost_id,
        industry: job.jpSector,
        geo_location: job.jpGeoLocation,
        city: job.job_city,
      },
    });
    if (job.shouldUseV3) {
      return { payload: search, ask: () => callAPIs(getCandidatesV3({ search: JSON.stringify(search) }, send)) };
    }
    const payload = legacySearch(search);
    const page = `offset=${search.offset}&limit=${limit}`;
    return { payload, ask: () => callAPIs(getCandidates(tabName, jobpost_id, page, payload, send)) };
  }

  /** Ignores the answer to a running search, because the employer has left the page. */
  dropSearch(): void {
    this.#loads.drop();
  }
}
