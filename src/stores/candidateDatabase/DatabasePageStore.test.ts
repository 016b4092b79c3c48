/*
 * Tests the whole candidate database page through the store that `openDatabase` returns, against a
 * simulated marketplace server. Most checks compare three things: the state of the store, the
 * search sent with the last list request, and the analytics events caught by the spy on
 * `logEvent`. `marketplace.fail` sets a special answer for a path, such as an error, a delay or a
 * fixed body, and `marketplace.recover` ends it.
 */
import type { CandidateRecord } from '@/api/endpoints/candidateRecord';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { initialiseFlagSmith } from '@/core/flags/FlagSmithSetup';
import { PayloadCodec } from '@/core/PayloadCodec';
import { toast } from '@/core/showToast';
import { useMarketplace } from '@marketplace/testing';
import { untilAnswered } from '../../../jest/untilAnswered';
import { waitFor } from '../../../jest/waitFor';
import { choicesOf, chooseOne } from './filterOptions';
import { CANDIDATES, openDatabase, reported } from './testPage';

const marketplace = useMarketplace();
const PRESELECTION = '/api/employer/view-candidate/v3/preselection';

// Clears the calls recorded by earlier tests, so that counts of events start at zero, and keeps
// `logEvent` from running. The toast text is emptied because a leftover one could satisfy a later
// check.
beforeEach(() => {
  jest.spyOn(AppAnalytics, 'logEvent').mockClear().mockReturnValue();
  toast.text = '';
});

const listRequests = () => marketplace.requests.filter(({ path }) => path.startsWith(CANDIDATES));
/**
 * The search travels as JSON text in one query parameter, so it is parsed before it is compared.
 * Throws if no list has been requested yet.
 */
const lastSearch = () => JSON.parse(listRequests().at(-1)!.query.search!) as Record<string, unknown>;
/**
 * The events logged when a search starts with new conditions. Their number shows whether an action
 * began a new filter session.
 */
const sessions = () => reported('database_page_change_filter') as Record<string, unknown>[];

it('opens with the filters that fit the job post, and shows the numbers of the tabs', async () => {
  const store = await openDatabase();
  expect(store).toMatchObject({
    jobTitle: 'Delivery Boy',
    job_city: 'mumbai',
    sort: 'relevance',
    isLoading: false,
    isListLoading: false,
    page_no: 1,
    exportAllowed: true,
  });
  expect(lastSearch()).toMatchObject({
    source: 'app',
    type: 'matched',
    job_post_id: 3001,
    job_title: 'Delivery Boy',
    city: 'mumbai',
    max_distance: 999,
    skills: store.jpSkills,
    sort: 'relevance',
    limit: 10,
    offset: 0,
  });
  expect(lastSearch()).not.toHaveProperty('term');
  expect(sessions()).toMatchObject([{ old_filter_session_id: null, using_default_filters: true, tab: 'matched' }]);
  expect(store.candidatesData).toHaveLength(10);
  // Opening the page doesn't wait for the counts of the tabs, so they may arrive after the list.
  await waitFor(() => expect(store.tabsList[0]!.count).toBeGreaterThan(0));
  expect(store.tabsList[1]).toEqual({ label: 'Database', key: 1, selected: true, count: store.totalResults });
});

it.each([
  ['newer', 3002],
  ['older', 3005],
])('counts the same candidates before the Database tab opens as it then lists, with the %s service', async (_, id) => {
  const store = await openDatabase({ jobpost_id: id, tab: 0 });
  // A function rather than a value, so that each check reads the current list of tabs.
  const count = () => store.tabsList[1]!.count;
  await waitFor(() => expect(count()).toBeGreaterThan(0));
  // With tab 0 open, this number can't come from the list of the Database tab. It must equal the
  // one shown after that list has loaded.
  const countBefore = count();
  await store.onChangeTab(1);
  expect(count()).toBe(countBefore);
});

it('keeps the text and the sort order in another tab, but no filters or limits', async () => {
  const store = await openDatabase({ tab: 0 });
  expect(lastSearch()).not.toHaveProperty('sort');
  // Sets an age limit and a text without applying them. The change of tab must then send the text
  // but drop the limit.
  Object.assign(store, { minAge: '20', searchText: 'an' });
  store.onPressFilters();
  await store.onChangeTab(2);
  expect(lastSearch()).toMatchObject({ type: 'unlocked', sort: 'relevance', term: 'an', keywords: ['an'] });
  expect(lastSearch()).not.toHaveProperty('skills');
  expect([store.minAge, store.showFilters]).toEqual([null, false]);
  await store.onChangeTab(1);
  expect(lastSearch()).toMatchObject({ type: 'matched', skills: store.jpSkills });
});

it('reloads the list if a message about new candidates leads to the open tab', async () => {
  marketplace.fail(CANDIDATES, { body: { candidates_data: { data: [{ id: 1 }] } } });
  const store = await openDatabase({ tab: 0 });
  // Replaces the first answer, so the new candidate 2 can appear only if the open tab really
  // requests its list again.
  marketplace.fail(CANDIDATES, { body: { candidates_data: { data: [{ id: 2 }, { id: 1 }] } } });
  store.openTab(0);
  await waitFor(() => expect(store.candidatesData).toMatchObject([{ id: 2 }, { id: 1 }]));
});

it('keeps the size of the cards if the flag for larger ones comes after them', async () => {
  await initialiseFlagSmith();
  marketplace.fail('/api/flags/external/*', { delay: 2000 });
  // Not awaited: the flags take 2 seconds, so the list is there first. `open` enables the larger
  // cards only while no candidates are loaded, hence false for this page. The page opened
  // afterwards finds the flags ready and gets true.
  void initialiseFlagSmith();
  const store = await openDatabase();
  await untilAnswered();
  expect([store.candidatesData!.length, store.isCandidateCardIterationEnabled]).toEqual([10, false]);
  expect((await openDatabase()).isCandidateCardIterationEnabled).toBe(true);
});

it('logs a loaded list without names and contact data', async () => {
  const store = await openDatabase();
  // Unlocking one candidate first gives the tab of unlocked ones a single record with a phone
  // number, so there is something that the event could leak.
  await store.unlockCandidates([store.candidatesData![0]!.id]);
  await store.onChangeTab(2);
  const [{ full_name, mobile_no, ...others }] = store.candidatesData as [CandidateRecord];
  expect([full_name, mobile_no]).toEqual([expect.any(String), expect.any(String)]);
  const event = reported('database_page_candidate_data_fetch').at(-1);
  expect(event).toMatchObject({
    response: { candidates_data: { count: expect.any(Number), data: [{ id: others.id, age: others.age }] } },
    candidate_ids_with_unlock_status: [{ candidate_id: others.id, is_unlocked: true }],
  });
  // Searching the serialised event finds these keys at any depth. The next check also finds the
  // phone number under a different key.
  expect(JSON.stringify(event)).not.toMatch(/full_name|mobile_no|candidate_resume|profile_pic_path/);
  expect(JSON.stringify(event)).not.toContain(mobile_no);
});

it('starts each search at page 1, and keeps its text on the other pages', async () => {
  const store = await openDatabase();
  await store.setCurrentPage(3);
  // Page 3 at 10 per page starts at offset 20, (3 - 1) * 10. Turning pages keeps the filter
  // session, so there is still one event.
  expect([lastSearch().offset, sessions().length]).toEqual([20, 1]);
  await store.onPressSearch('a');
  expect([lastSearch(), store.page_no]).toMatchObject([{ offset: 0, term: 'a' }, 1]);
  // The event carries page 3, where the user was when the search began, although the search itself
  // starts at page 1.
  expect(sessions()[1]).toMatchObject({ using_default_filters: false, page_no: 3 });
  store.setSearchText('typed, but not searched for');
  await store.setCurrentPage(2);
  // Turning the page uses the text of the last search, 'a', and not what has been typed since.
  expect(lastSearch()).toMatchObject({ offset: 10, term: 'a' });
  store.setSearchText(null);
  await store.onPressSearch(null);
  expect(lastSearch()).not.toHaveProperty('term');
  expect(reported('database_page_clear_search')).toHaveLength(1);
});

it('ignores the late answer to an earlier search', async () => {
  const store = await openDatabase();
  marketplace.fail(CANDIDATES, { delay: 150 });
  const slow = store.onChangeTab(0);
  // Waits until the slow request has been sent. Otherwise `recover` could lift the delay before it
  // applies, and the answers wouldn't arrive in the wrong order.
  await waitFor(() => expect(lastSearch().type).toBe('responses'));
  marketplace.recover();
  await store.onChangeTab(1);
  const shown = store.candidatesData;
  await slow;
  // `toBe` compares the reference, so the test also fails if the late answer replaces the list
  // with an equal one.
  expect(store.candidatesData).toBe(shown);
  expect(store.tabsList[1]).toMatchObject({ selected: true, count: store.totalResults });
});

it('searches with the chosen filters, and resets them to the initial ones without limits', async () => {
  const store = await openDatabase();
  const first = store.filterOptions!;
  store.minAge = '30';
  await store.applyFilters({ ...first, max_distance: chooseOne(first.max_distance!, 5) });
  expect(lastSearch()).toMatchObject({ max_distance: 5, min_age: '30', sort: 'relevance' });
  expect(reported('database_page_filters_clicked_on_apply')).toMatchObject([{ filter_data: { min_age: '30' } }]);
  await store.onSelection(chooseOne(store.sortOptions!, 'active'));
  expect(lastSearch()).toMatchObject({ max_distance: 5, sort: 'active' });
  await store.resetFilters();
  // A reset brings back the initial distance of 999 and removes the age limit, but keeps the
  // chosen sort order.
  expect(lastSearch()).toMatchObject({ max_distance: 999, sort: 'active' });
  expect(lastSearch()).not.toHaveProperty('min_age');
  // `first` must still have its initial choice selected: `chooseOne` has to return a changed copy,
  // or there would be nothing to reset to.
  expect(choicesOf(first.max_distance!).filter(({ selected }) => selected)).toMatchObject([{ value: 999 }]);
});

it('also reads an encoded list, and the number of candidates outside it', async () => {
  const answer = { count: 25, candidates_data: { data: [{ id: 1 }] } };
  marketplace.fail(CANDIDATES, { body: PayloadCodec.getEncryptedData(answer) });
  const store = await openDatabase();
  // The total of 25 comes from the count beside `candidates_data`, as the list itself holds just
  // one candidate.
  expect([store.candidatesData, store.totalResults, store.tabsList[1]]).toMatchObject([[{ id: 1 }], 25, { count: 25 }]);
});

it('uses the older service for job posts that the newer one doesn’t know', async () => {
  const store = await openDatabase({ jobpost_id: 3005 });
  // Found by its path, because the older service isn't called under the path that `listRequests`
  // looks for.
  const request = marketplace.requests.find(({ path }) => path.includes('/matched'));
  expect(request?.query).toMatchObject({ job_post_id: '3005', offset: '0', limit: '10', lang: 'en' });
  expect(JSON.parse(request!.query.search!)).toMatchObject({ sort_active: true, location_distance: 0 });
  expect(choicesOf(store.sortOptions!).map(({ value }) => value)).not.toContain('relevance');
  expect([store.sort, store.candidatesData?.length]).toEqual(['active', 10]);
});

it.each([
  ['filters', PRESELECTION, 'Candidate data could not be loaded', { isLoading: true, preselectionError: 2 }],
  ['list', CANDIDATES, 'Could not load candidates data, please try again', { isListLoading: true, listError: 2 }],
])('shows a toast if the %s can’t be loaded, and loads it again', async (_, path, words, state) => {
  marketplace.fail(path, { drop: true });
  const store = await openDatabase();
  expect([store, toast.text]).toMatchObject([state, words]);
  marketplace.recover();
  // If the filters failed, the page is still loading and has to start again with `loadJob`. If
  // only the list failed, the filters are there and the list alone is fetched.
  await (store.isLoading ? store.loadJob() : store.fetchCandidates());
  expect(store).toMatchObject({ isLoading: false, isListLoading: false, preselectionError: 0, listError: 0 });
  expect(store.candidatesData).toHaveLength(10);
  // Fetching the list again repeats the same search, so it must not log a second filter session.
  expect(sessions()).toHaveLength(1);
});

it('shows the numbers of the tabs once they are loaded, and counts later unlocks', async () => {
  const COUNTS = '/api/employer/view-candidate/view-candidate-count';
  // Uses `store` before its declaration, which works because it is called only after `store` has
  // been assigned.
  const numbers = () => store.tabsList.map(({ count }) => count);
  marketplace.fail(COUNTS);
  marketplace.fail(PRESELECTION);
  const store = await openDatabase();
  expect(numbers()).toEqual([undefined, undefined, undefined]);
  marketplace.recover(PRESELECTION);
  await store.loadJob();
  // The counts still fail here, so only the open tab has a number, taken from the total of its own
  // list.
  expect(numbers()).toEqual([undefined, store.totalResults, undefined]);
  marketplace.recover();
  await store.unlockCandidates(store.candidatesData!.slice(0, 2).map(({ id }) => id));
  await waitFor(() => expect(numbers()).toEqual([expect.any(Number), store.totalResults, 2]));
  await store.unlockCandidate(store.candidatesData![2]!.id);
  // Needs no waiting: with the counts loaded, the unlock itself raises the number from 2 to 3
  // before its promise resolves.
  expect(numbers()[2]).toBe(3);
});
