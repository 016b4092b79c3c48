import { type CandidateListResponse, candidateSearchMap } from '@/api/endpoints/candidates';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import type { ChipItem } from '@/ui/widgets/choiceRecords';
import { CandidateFilters } from './CandidateFilters';
import type { CandidateTab } from './CandidateTabType';

type AnsweredMap = NonNullable<CandidateListResponse['candidates_data']['search_map']>;

const sorts = [
  { flag: 'sort_new', term: 'New' },
  { flag: 'sort_location', term: 'Location' },
  { flag: 'sort_active', term: 'Active' },
] as const;

/** The search that is sent after a reset. */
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

/** Whether a search has a filter. A sort order alone is none. */
const hasFilter = (search: object): boolean => Object.keys(search).some((key) => !key.startsWith('sort_'));

/** Filter and sort order of one candidate list. */
export class CandidateSearch {
  filters = new CandidateFilters();
  /** The search that is sent with every page. The service's answer replaces it by the search it has used. */
  searchParams: Record<string, unknown> | null = null;
  /** Whether a filter is set. The filter button shows it. */
  isFilterApplied = false;
  /** Whether the filter was reset and not applied since. */
  isResetClicked = false;
  /** Position of the chosen sort order in `sorts`. */
  sort = 0;

  constructor() {
    observeFields(this, { filters: false });
  }

  /** The word after "Sort By". */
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

  /** Sets the first search. It may come from a link and hold anything: what can't be read is left out. */
  begin(params: unknown): void {
    const map = candidateSearchMap(params);
    this.searchParams = map ?? null;
    this.isFilterApplied = hasFilter(map ?? {});
    if (map) this.filters.preloadFilter(map);
  }

  /** Adds the skills to the filter once they are loaded, and selects those that the current search names. */
  offerSkills(skills: ChipItem[]): void {
    this.filters.skills = skills;
    this.filters.markSkills(candidateSearchMap(this.searchParams)?.skills);
  }

  /** Takes over the search that the service says it has used (`search_map`). */
  takeSearchMap({ read, sent }: AnsweredMap, isNewSearch: boolean): void {
    this.searchParams = sent;
    if (!hasFilter(sent)) return;
    if (!this.isResetClicked) this.isFilterApplied = true;
    // Refreshes and further pages may arrive while the employer is changing the filter. They must not undo that.
    if (isNewSearch) this.filters.preloadFilter(read, this.isResetClicked);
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
