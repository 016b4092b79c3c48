import { type CandidateListResponse, candidateSearchMap } from '@/api/endpoints/candidates';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import type { ChipItem } from '@/ui/widgets/choiceRecords';
import { CandidateFilters } from './CandidateFilters';
import type { CandidateTab } from './CandidateTabType';

type EchoedMap = NonNullable<CandidateListResponse['candidates_data']['search_map']>;

const sorts = [
  { flag: 'sort_new', term: 'New' },
  { flag: 'sort_location', term: 'Location' },
  { flag: 'sort_active', term: 'Active' },
] as const;

const resetMap = {
  location_distance: 0,
  has_resume: false,
  skills: [],
  gender: [],
  qualification: [],
  english: [],
  experience_level: [],
  exclude_unlocked: false,
  max_age: null,
  min_age: null,
  max_salary: null,
  min_salary: null,
  show_new: false,
  sort_new: true,
  sort_location: false,
  sort_percentage_match: false,
  term: '',
  search_exclusion: [],
  candidate_status: [],
};

/** What one list of candidates is filtered and sorted by. */
export class CandidateSearch {
  filters = new CandidateFilters();
  /** Sent with every load; the service answers with what it has made of it. */
  searchParams: Record<string, unknown> | null = null;
  /** Marks the filter button. */
  isFilterApplied = false;
  /** The last thing done to the filter was a reset. */
  isResetClicked = false;
  /** Position of the chosen sort. */
  sort = 0;

  constructor() {
    observeFields(this, { filters: false });
  }

  /** The word behind "Sort By". */
  get sortTerm(): string {
    return sorts[this.sort]?.term ?? '';
  }

  getSortArray() {
    const titles = [AppStrings.new_candidates, AppStrings.location, 'Active Candidates'];
    return titles.map((title, position) => ({ title, isSelected: position === this.sort }));
  }

  applySort(position: number): void {
    this.sort = position;
    const flags = sorts.map(({ flag }, index) => [flag, index === position] as const);
    this.searchParams = { ...this.searchParams, ...Object.fromEntries(flags) };
  }

  /** Begins with a filter from elsewhere. A link can hold anything: only what is readable counts. */
  begin(params: unknown): void {
    const map = candidateSearchMap(params);
    this.searchParams = map ?? null;
    if (map) this.filters.preloadFilter(map);
  }

  /** The skills come after the search has begun, which may name some of them. */
  offerSkills(skills: ChipItem[]): void {
    this.filters.skills = skills;
    this.filters.markSkills(candidateSearchMap(this.searchParams)?.skills);
  }

  /** Takes over what the service has searched by. */
  takeEcho({ read, sent }: EchoedMap, isFirstPage: boolean): void {
    this.searchParams = sent;
    const hasFilter = Object.keys(sent).some((key) => !key.startsWith('sort_'));
    if (hasFilter && !this.isResetClicked) this.isFilterApplied = true;
    // A further page comes while the employer may be choosing anew.
    if (hasFilter && isFirstPage) this.filters.preloadFilter(read, this.isResetClicked);
  }

  applyFilter(tab: CandidateTab, age: CandidateFilters['age']): void {
    this.filters.age = age;
    this.isFilterApplied = true;
    this.isResetClicked = false;
    this.searchParams = this.filters.searchMap(tab, this.searchParams);
  }

  resetFilter(): void {
    this.filters.resetFilterValues();
    this.isFilterApplied = false;
    this.isResetClicked = true;
    this.sort = 0;
    this.searchParams = { ...resetMap };
  }
}
