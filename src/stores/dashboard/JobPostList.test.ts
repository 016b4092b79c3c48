/*
 * Runs the home's list of job posts through a real `HomeStore` against a simulated service, and
 * checks what is listed and what was requested. Before each test an employer signs in and gets a
 * new store. Tests then change the service's data or make one of its paths fail, call the store as
 * the screen would, and compare the visible ids, flags and recorded requests. Some work goes on
 * after the awaited call, such as suggestions or the next page for an empty list, so such results
 * are awaited with `waitFor`.
 */
import { when } from 'mobx';
import { AppConstants } from '@/core/AppConstants';
import { toast } from '@/core/showToast';
import * as waiting from '@/platform/withTimeLimit';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { waitFor } from '../../../jest/waitFor';
import { askForHome } from './askForHome';
import { HomeStore } from './HomeStore';
import { filterDrafts } from './JobPostList';
import type { JobPostListItem } from './JobPostListItem';

const marketplace = useMarketplace();
/**
 * Without a closing slash, since `asked` cuts that off before it compares. `listRequests` compares
 * the path as it is.
 */
const JOB_POSTS = '/api/employer/jobposting/jobposts';
const SUGGESTIONS = '/api/iqt/get-iqt-suggestion';
const OFFERS = '/api/employer/payments/plans';

let home: HomeStore;
beforeEach(() => {
  // An odd id, so `filterDrafts` lists no drafts, and `ids()` has only job posts.
  signInAs(4211);
  home = new HomeStore();
});

const ids = () => home.data.map(({ id }) => id);
const listRequests = () => marketplace.requests.filter(({ path }) => path === JOB_POSTS);
const choice = (value: string) => ({ header: value, isSelected: false, value });

/** The numbers of requests for offers, job posts and suggestions. */
const asked = () =>
  [OFFERS, JOB_POSTS, SUGGESTIONS].map(
    (wanted) => marketplace.requests.filter(({ path }) => path.replace(/\/$/, '') === wanted).length,
  );

it('loads the offers and the first page in parallel, and then the suggestions', async () => {
  // The late offers show whether the list waits for them: `#ask` holds the first page back for up
  // to 2000 ms, and 100 ms is well within that.
  marketplace.fail(OFFERS, { delay: 100 });
  let couponAtList: string | undefined;
  // Reads the coupon at the moment the first cards appear. Read after the load, it couldn't tell
  // which of the two came first.
  const stop = when(
    () => home.data.length > 0,
    () => (couponAtList = home.couponCode),
  );
  const load = home.getPaymentOffers();
  await waitFor(() => expect(asked()).toEqual([1, 1, 0]));
  await load;
  stop();
  expect(couponAtList).toBe('SAVE20');
  await waitFor(() => expect(home.data[0]).toMatchObject({ id: 1001, should_show_suggestion: true }));
  expect(asked()).toEqual([1, 1, 1]);
  expect(listRequests()[0]?.query).toMatchObject({ f: 'all', offset: '0', limit: '10', lang: 'en' });
  expect(home).toMatchObject({
    couponCode: 'SAVE20',
    isLoading: false,
    showErrorValue: 0,
    showHeader: true,
    loadMore: true,
    showReasonDialog: false,
  });
  expect(home.perCallCharges[1001]).toBe(12);
  expect(home.filterData[0]).toEqual({ header: 'All Jobs', isSelected: true, value: 'all' });
});

it('shows the job posts first if the offers take long', async () => {
  // Taken before the spy is set. The replacement would otherwise call itself instead of the real
  // function.
  const { withTimeLimit } = waiting;
  const hurried = jest.spyOn(waiting, 'withTimeLimit').mockImplementation((work) => withTimeLimit(work, 0));
  marketplace.fail(OFFERS, { delay: 1000 });
  await home.getPaymentOffers();
  hurried.mockRestore();
  expect([ids()[0], home.couponCode]).toEqual([1001, '']);
  await waitFor(() => expect(home.couponCode).toBe('SAVE20'));
});

it('uses the preloaded answers once, and only for the same employer', async () => {
  // The answers are requested ahead here, so the load must send nothing of its own: each count
  // stays at 1. The refresh below can't use them again, so offers and job posts go up to 2.
  await askForHome();
  await home.getPaymentOffers();
  await waitFor(() => expect(home.data[0]?.should_show_suggestion).toBe(true));
  expect(asked()).toEqual([1, 1, 1]);
  await home.getPaymentOffers(true);
  expect(asked().slice(0, 2)).toEqual([2, 2]);

  // Requested for the first employer, but not used before the second one signs in. Job post 1001
  // in the list would mean that the answer had crossed accounts.
  void askForHome();
  signInAs(4213);
  home = new HomeStore();
  await home.getPaymentOffers();
  expect(ids()).toContain(3001);
  expect(ids()).not.toContain(1001);
});

it.each([
  ['hidden', () => home.callHideJobAPI(1002)],
  ['added elsewhere', () => marketplace.state.jobPosts.unshift({ ...marketplace.state.jobPosts[0]!, id: 9001 })],
])('appends each page without duplicates or gaps, even if a job post was %s meanwhile', async (_, change) => {
  await home.callGetJobsAPI();
  await change();
  // Taken after the change, so a job post hidden by then isn't expected.
  const visible = marketplace.state.jobPosts.filter((job) => job.employerId === 4211 && !job.isHidden);
  // Each round asks twice at once, as a fast scroll might. Both calls together must not append a
  // page twice or skip one.
  while (home.loadMore) await Promise.all([home.callGetJobsAPI(true), home.callGetJobsAPI(true)]);
  // 9001 was put before the first page, which is already loaded, so only a reload would show it.
  // It also shifts the others down by one, so the next page repeats a listed job post.
  expect(ids()).toEqual(visible.map(({ id }) => id).filter((id) => id !== 9001));
});

it('skips no job post if others leave the filtered list', async () => {
  const [first] = marketplace.state.jobPosts;
  const posts = Array.from({ length: 23 }, (_, index) => ({ ...first!, id: 9000 + index, state: 'active' as const }));
  marketplace.state.jobPosts = posts;
  await home.applyFilter(choice('active'));
  home.toggleReasonDialog(true, 'Why');
  // Not awaited, so that 9001 is hidden while the next page is on its way.
  const further = home.callGetJobsAPI(true);
  await home.callHideJobAPI(9001);
  await further;
  // A deactivated job post keeps its card but may leave the service's filtered list. `changeJob`
  // therefore starts the next page one job post earlier; otherwise one would be skipped.
  await home.callActivateDeactivateJobsAPI(9002, { is_published: false }, true);
  while (home.loadMore) await home.callGetJobsAPI(true);
  expect(ids()).toEqual(posts.map(({ id }) => id).filter((id) => id !== 9001));
  expect(home.showReasonDialog).toBe(true);
});

it('loads the next page if the list is empty because of unlisted drafts or hidden job posts', async () => {
  signInAs(4213);
  const [draft] = marketplace.state.drafts;
  // The employer's id is odd, so none of these 20 drafts is listed. A page of nothing but drafts
  // leaves the list empty, and `showErrorOnEmpty` goes on to the next page.
  marketplace.state.drafts = Array.from({ length: 20 }, (_, id) => ({ ...draft!, id, employerId: 4213 }));
  await home.callGetJobsAPI();
  expect(home.showErrorValue).toBe(0);
  await waitFor(() => expect(ids()).toHaveLength(10));
  // Loops over the ids as they were at the start, while each hiding shortens the list. Removing
  // the last card loads the next page without waiting for it.
  for (const id of ids()) await home.callHideJobAPI(id);
  await waitFor(() => expect(ids()).toEqual([3011, 3012]));
});

const page = (length: number, next: string | null) => ({
  job_posts: { next, data: Array.from({ length }, (_, id) => ({ id, job_card: { type: 'default' } })) },
});

// More is expected only if the page is full and names a next one. Nine job posts end the list even
// with a `next`.
it.each([
  [10, '?offset=10&limit=10', true],
  [9, '?offset=10&limit=10', false],
  [10, null, false],
])('after a page of %i whose next is %s, more is expected: %s', async (length, next, more) => {
  marketplace.fail(JOB_POSTS, { body: page(length, next) });
  await home.callGetJobsAPI();
  expect(home.loadMore).toBe(more);
});

// With nothing to keep on the screen, a failure takes the place of the list and offers another
// try. An empty answer is a success, so the header stays and there is nothing to retry.
it.each([
  ['no connection', { drop: true }, 2, true],
  ['an error status', { status: 500 }, 3, true],
  ['an answer without a list', { body: {} }, 3, true],
  ['no job posts', { body: page(0, null) }, 1, false],
])('shows an empty home with %s', async (_, failure, showErrorValue, showTryAgain) => {
  marketplace.fail(JOB_POSTS, failure);
  await home.getPaymentOffers();
  expect(home).toMatchObject({ showErrorValue, showTryAgain, showHeader: !showTryAgain, isLoading: false });
});

it.each([
  ['is not answered', { drop: true }, AppConstants.NO_INTERNET],
  ['is answered without a list', { body: {} }, AppConstants.SOMETHING_WENT_WRONG],
])('keeps the list with its filter and shows an error if a later request %s', async (_, failure, words) => {
  await home.callGetJobsAPI();
  const before = ids();
  marketplace.fail(JOB_POSTS, failure);
  for (const load of [
    () => home.applyFilter(choice('active')),
    () => home.callGetJobsAPI(true),
    () => home.getPaymentOffers(true),
  ]) {
    // Cleared in each round, or the message of the round before would pass the check.
    toast.text = '';
    await load();
    expect(toast.text).toBe(words);
  }
  expect(ids()).toEqual(before);
  expect(home).toMatchObject({ showErrorValue: 0, isLoading: false, isRefreshing: false, isFilterApplied: false });
  expect(home.pages).toMatchObject({ hasMore: true, isLoadingMore: false });

  marketplace.recover();
  await home.callGetJobsAPI(true);
  // The failed filter and the failed next page have left no trace: the request still asks for all
  // job posts, from the 11th on.
  expect(listRequests().at(-1)?.query).toMatchObject({ f: 'all', offset: '10' });
});

it.each([
  ['all job posts', null, true],
  ['some of the job posts', choice('active'), false],
])('after a failed reload, %s can be filtered, and count as known: %p', async (_, filter, isKnown) => {
  await home.applyFilter(filter);
  const listed = ids();
  home.resetValues();
  marketplace.fail(JOB_POSTS, { drop: true });
  await home.getPaymentOffers();
  // `postsListed` is known only if the list on the screen was loaded without a filter. The failed
  // reload doesn't change which list that is.
  expect([ids(), home.isFilterDisplay, home.postsListed]).toEqual([listed, true, isKnown ? listed : undefined]);
});

it('keeps the former list with its filter and pages if the first load of a visit fails, until the next one', async () => {
  signInAs(4217);
  await home.applyFilter(choice('active'));
  const further = home.callGetJobsAPI(true);
  home.resetValues();
  marketplace.fail(JOB_POSTS, { drop: true });
  await Promise.all([further, home.getPaymentOffers()]);
  expect([ids().length, home.isFilterApplied]).toEqual([10, true]);
  marketplace.recover();
  await home.callGetJobsAPI(true);
  expect(listRequests().at(-1)?.query).toMatchObject({ f: 'active', offset: '10' });
  expect(ids()).toHaveLength(20);

  // Appending a page doesn't count as the first load of the visit, so this refresh still drops the
  // former filter. Once it has succeeded, a filter chosen later survives the next refresh.
  await home.getPaymentOffers(true);
  expect(listRequests().at(-1)?.query).toMatchObject({ f: 'all', offset: '0' });
  expect(home.isFilterApplied).toBe(false);
  await home.applyFilter(choice('active'));
  await home.getPaymentOffers(true);
  expect(listRequests().at(-1)?.query).toMatchObject({ f: 'active', offset: '0' });
});

it('shows the list even if offers and suggestions fail to load', async () => {
  // Neither answer has the expected form. Offers and suggestions are then left out without an
  // error on the screen.
  marketplace.fail(OFFERS, { body: 'no code' });
  marketplace.fail(SUGGESTIONS, { body: 'no list' });
  await home.getPaymentOffers();
  expect(home).toMatchObject({ couponCode: '', showErrorValue: 0 });
  expect(ids()).toContain(1001);
});

it('shows the job posts of the last selected filter', async () => {
  await home.callGetJobsAPI();
  const further = home.callGetJobsAPI(true);
  const rejected = home.applyFilter(choice('rejected'));
  const active = home.applyFilter(choice('active'));
  // Four loads overlap. A late page of all job posts or of the rejected ones would add a second
  // status to the set below.
  await Promise.all([further, rejected, active, home.callGetJobsAPI(true)]);
  expect(new Set(home.data.map((job) => job.dashboard_verification_status))).toEqual(new Set(['active']));
  expect(home.isFilterApplied).toBe(true);

  await home.applyFilter(null, true);
  expect(ids()).toContain(1003);
  expect(home.isFilterApplied).toBe(false);
});

const draft = (id: number, on_click: string) => ({ id, job_card: { type: 'draft', cta: { primary: { on_click } } } });
const job = { id: 9, job_card: { type: 'default', cta: { primary: { on_click: '' } } } };
const plans = [draft(1, 'recharge_redirect'), draft(2, 'recharge_redirect')];
const edits = [draft(3, 'edit_draft'), draft(4, 'edit_draft'), draft(5, 'edit_draft')];

// Drafts waiting for a plan come first, whatever their place in the list. With both kinds there is
// one of each, so 1 and 3; with only one kind there are two, so 3 and 4, and 5 is left out.
it.each<[string, number, JobPostListItem[], number[]]>([
  ['one of each kind', 4212, [job, ...edits, ...plans], [1, 3, 9]],
  ['two of the only kind', 4212, [...edits, job], [3, 4, 9]],
  ['none for every second employer', 4211, [...plans, ...edits, job], [9]],
  ['no card of another kind', 4212, [draft(6, 'survey'), job], [9]],
])('puts drafts on top: %s', (_, userId, list, expected) => {
  signInAs(userId);
  expect(filterDrafts(list).map(({ id }) => id)).toEqual(expected);
});

it('removes a draft or the job post of the same id', async () => {
  // Three cards share one id, so the id alone can't tell which to remove. The raw items are
  // checked, since `home.data` lists no drafts for this employer.
  home.jobPosts.items = [draft(1002, 'edit_draft'), draft(1002, 'recharge_redirect'), { ...job, id: 1002 }];
  await home.callHideJobAPI(1002);
  expect(home.jobPosts.items).toEqual([draft(1002, 'edit_draft'), draft(1002, 'recharge_redirect')]);
  home.removeJobCard(1002, 'recharge_redirect');
  expect(home.jobPosts.items).toEqual([draft(1002, 'edit_draft')]);
  home.removeJobCard(1002, 'edit_draft');
  expect(home.jobPosts.items).toEqual([]);
});

it('drops fields without a value', async () => {
  const data = [{ ...job, job_title: null, location: null, city: 'Goa' }];
  marketplace.fail(JOB_POSTS, { body: { job_posts: { next: null, data } } });
  await home.callGetJobsAPI();
  // `toEqual` ignores undefined fields but not null ones, so a null `job_title` left in the record
  // would fail here.
  expect(home.data).toEqual([{ ...job, city: 'Goa', should_show_suggestion: false }]);
});

it('replaces only the record of the job post that has changed', async () => {
  await home.callGetJobsAPI();
  // Marking suggestions replaces records, too. Copied earlier, `before` would differ for job posts
  // that this test doesn't change.
  await waitFor(() => expect(home.data[0]?.should_show_suggestion).toBe(true));
  const before = [...home.data];
  await home.callGetJobsAPI(true);
  await home.refreshActivateActionCurrentJobposts();
  home.changeJob(1003, { dashboard_verification_status: 'under_review' });
  // Compares by identity, so a record replaced by an equal copy would also count as changed.
  expect(before.filter((job, index) => job !== home.data[index])).toMatchObject([{ id: 1003 }]);
});
