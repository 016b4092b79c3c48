/*
 * Checks how CandidateSearch keeps three things in step: the chips on the filter screen, the
 * search that is sent, and the mark for a set filter. The tests select chips directly or play the
 * service's answer, then compare searchParams and the chips. A new search before each test keeps
 * selections and the reset flag from leaking into the next one.
 */
import { CandidateSearch } from './CandidateSearch';
import { type CandidateTab, CandidateTabType } from './CandidateTabType';

const { MATCHED_CANDIDATES, CONTACTED_CANDIDATES, UNLOCKED_CANDIDATES } = CandidateTabType;

let search: CandidateSearch;
beforeEach(() => {
  search = new CandidateSearch();
  // No search is set yet, so offering the skills selects none of them.
  search.offerSkills(['Cycling', 'Sales'].map((title) => ({ key: title, title, isSelected: false })));
});

type Tables = 'candidateStatus' | 'location_filter' | 'qualifications' | 'gender' | 'missed_call' | 'skills';
/**
 * Only adds to the selection; chips that aren't named keep their state.
 */
const choose = (table: Tables, ...titles: string[]) => {
  for (const chip of search.filters[table]) if (titles.includes(chip.title)) chip.isSelected = true;
};
const chosen = (table: Tables) =>
  search.filters[table].filter(({ isSelected }) => isSelected).map(({ title }) => title);
/**
 * Plays an answer in which the service has used exactly the search given, so the parsed and the
 * raw form hold the same values.
 */
const answer = (sent: Record<string, unknown>, isNewSearch = true) =>
  search.takeSearchMap({ read: { ...sent }, sent }, isNewSearch);

// The database tab sends null for status and missed call even though both are chosen below,
// because searchMap ignores these choices there.
it.each<[string, CandidateTab, object]>([
  ['the database', MATCHED_CANDIDATES, { candidate_status: null, missed_call: null }],
  ['the responses', CONTACTED_CANDIDATES, { candidate_status: ['Hired'], missed_call: false }],
  ['the unlocked candidates', UNLOCKED_CANDIDATES, { candidate_status: ['Hired'], missed_call: false }],
])('sends the chosen filters for %s', (_, tab, own) => {
  choose('candidateStatus', 'Hired');
  choose('missed_call', 'No');
  choose('location_filter', '10 kms');
  choose('gender', 'Female');
  choose('skills', 'Sales');
  search.filters.hideUnlockedSince('30_days');
  // 60 is the upper limit of the age range and is sent as null, while 25 lies above the lower
  // limit of 18 and is sent as text.
  search.applyFilter(tab, [25, 60]);
  expect(search.isFilterApplied).toBe(true);
  expect(search.searchParams).toMatchObject({
    ...own,
    location_distance: 10,
    gender: ['female'],
    skills: ['Sales'],
    qualification: [],
    min_age: '25',
    max_age: null,
    exclude_unlocked_duration: '30_days',
  });
});

// With no status chosen, only the responses tab sends an empty list; the other two send null.
it.each<[CandidateTab, object]>([
  [MATCHED_CANDIDATES, { candidate_status: null }],
  [CONTACTED_CANDIDATES, { candidate_status: [] }],
  [UNLOCKED_CANDIDATES, { candidate_status: null }],
])('sends an empty search for tab %i if nothing is chosen', (tab, status) => {
  search.applyFilter(tab, [18, 60]);
  expect(search.searchParams).toMatchObject({ ...status, location_distance: 0, min_age: null, sort_new: false });
});

it('keeps the sort order when a filter is set, and marks only the filter', () => {
  search.applySort(1);
  expect([search.searchParams, search.sortTerm]).toEqual([
    { sort_new: false, sort_location: true, sort_active: false },
    'Location',
  ]);
  // The answer holds nothing but sort flags, which don't count as a filter.
  answer({ ...search.searchParams });
  expect(search.isFilterApplied).toBe(false);
  search.applyFilter(MATCHED_CANDIDATES, [18, 60]);
  expect(search.searchParams).toMatchObject({ sort_location: true });
  // A reset also returns the sort order to position 0, so "Location" gives way to "New".
  search.resetFilter();
  expect([search.searchParams, search.sortTerm]).toEqual([expect.objectContaining({ sort_new: true }), 'New']);
});

it('selects the filters that the service has used, but only after a new search', () => {
  // The skill is in lower case on purpose: titles are compared without regard to case. The missing
  // max_age falls back to 60.
  answer({ location_distance: 10, qualification: ['Graduate'], skills: ['sales'], missed_call: true, min_age: '30' });
  expect(search.isFilterApplied).toBe(true);
  expect(search.filters.age).toEqual([30, 60]);
  expect([chosen('location_filter'), chosen('qualifications'), chosen('skills'), chosen('missed_call')]).toEqual([
    ['10 kms'],
    ['Graduate'],
    ['Sales'],
    ['Yes'],
  ]);
  // An answer that isn't to a new search replaces searchParams but leaves the chips alone, so 10
  // kms stays selected.
  answer({ location_distance: 0, qualification: [] }, false);
  expect(chosen('location_filter')).toEqual(['10 kms']);
  // In a new search the empty list deselects "Graduate", and distance 0 selects "Anywhere in City"
  // because no reset came before.
  answer({ location_distance: 0, qualification: [] });
  expect([chosen('location_filter'), chosen('qualifications')]).toEqual([['Anywhere in City'], []]);
});

it('deselects everything in a reset, but keeps the list of skills', () => {
  choose('skills', 'Sales');
  choose('candidateStatus', 'Hired');
  search.applyFilter(CONTACTED_CANDIDATES, [20, 30]);
  search.resetFilter();
  // The answer repeats the reset search, whose keys go beyond sorting. Only the remembered reset
  // keeps the filter unmarked and distance 0 from selecting "Anywhere in City".
  answer({ ...search.searchParams });
  expect(search.isFilterApplied).toBe(false);
  expect([chosen('skills'), chosen('candidateStatus'), chosen('location_filter')]).toEqual([[], [], []]);
  expect([search.filters.skills.length, search.filters.age]).toEqual([2, [18, 60]]);
});

// Input that can't be read as a search, such as a plain word, leaves searchParams null and the
// filter unmarked.
it.each([
  [{ missed_call: true, gender: 'male', skills: 7 }, { missed_call: true }, true],
  [{ sort_new: true }, { sort_new: true }, false],
  ['all', null, false],
  [undefined, null, false],
])('reads the first search from %p', (params, searchParams, isFilterApplied) => {
  search.begin(params);
  expect(search).toMatchObject({ searchParams, isFilterApplied });
});
