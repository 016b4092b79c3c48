/*
 * Drives the stores of the candidate tabs against a simulated marketplace and checks their lists,
 * unlocks and statuses. `marketplace.fail` changes how a path answers and `recover` ends that, so
 * a case can delay, lose or replace an answer while a store waits for it. The tabs share one
 * KnownCandidates, through which a number or status learned in one tab reaches the others. Results
 * are read from the listed candidates, the toast, the addresses that would be opened and the
 * requests that were sent.
 */
import { AppConstants } from '@/core/AppConstants';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { PayloadCodec } from '@/core/PayloadCodec';
import { toast } from '@/core/showToast';
import { putStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { pause } from '@/core/utility/pause';
import * as links from '@/platform/links';
import { people } from '@marketplace/records/people';
import { useMarketplace } from '@marketplace/testing';
import { answerQuestion } from '../../../jest/answerQuestion';
import { signInAs } from '../../../jest/signInAs';
import { waitFor } from '../../../jest/waitFor';
import { statusOf } from './CandidateStatus';
import { KnownCandidates } from './KnownCandidates';
import { ContactedCandidateStore, MatchedCandidateStore, UnlockedCandidateStore } from './tabStores';

const marketplace = useMarketplace();
const SERVICE = '/api/employer/view-candidate';
const UNLOCK = `${SERVICE}/candidate-unlock/`;
const MATCHED = `${SERVICE}/matched/`;
/**
 * Records the addresses instead of opening them. The spy lives as long as the module, so its calls
 * are cleared before each test.
 */
const opened = jest.spyOn(links, 'openAddress').mockResolvedValue();

let store: MatchedCandidateStore;
beforeEach(async () => {
  localStorage.clear();
  signInAs(4211);
  // The tests use the same job post and marketplace people, so facts left from one test would show
  // up in the next.
  putStore(KnownCandidates, new KnownCandidates());
  opened.mockClear();
  toast.text = '';
  store = new MatchedCandidateStore();
  store.jobPostId = 1001;
  await store.callAPI();
});

const ids = () => store.pages.items.map(({ id }) => id);
const sent = (path: string) => marketplace.requests.filter((request) => request.path.startsWith(path));
/**
 * Looks the candidate up anew at each call, so that a check after an unlock sees the current
 * record and not one read before.
 */
const person = (id: unknown) => store.pages.items.find((item) => item.id === id);
/**
 * Goes by the missing number, so after an unlock it finds somebody else. Keep the id of the first
 * result to follow one candidate.
 */
const locked = () => store.pages.items.find(({ mobile_no }) => !mobile_no)!;
/**
 * Encodes a made-up answer with the codec that the service's payloads use. A body passed without
 * it can't be read as an answer.
 */
const coded = (body: object) => ({ body: PayloadCodec.getEncryptedData(body) });

describe('the list', () => {
  it('loads page by page, and requests the same page again after a failure', async () => {
    const first = ids();
    expect([first.length, store.pages.hasMore, store.isVerified]).toEqual([10, true, true]);
    marketplace.fail(MATCHED);
    await store.callAPI(true);
    // A failed next page leaves the loaded ones in place and only shows a toast; `showErrorValue`
    // stays 0.
    expect([ids(), store.showErrorValue, toast.text]).toEqual([first, 0, AppConstants.SOMETHING_WENT_WRONG]);
    marketplace.recover();
    while (store.pages.hasMore) await store.callAPI(true);
    expect([ids().slice(0, 10), ids().length]).toEqual([first, store.matchedCount]);
  });

  it('skips nobody on the next page if unlocked candidates are hidden', async () => {
    store.search.searchParams = { exclude_unlocked: true };
    await store.callAPI();
    const { matchedCount } = store;
    const [first, second, third] = ids();
    // Each unlock takes a candidate out of the service's filtered list. After three of them,
    // whoever stood at offset 10 stands at 7, so asking for offset 10 would skip three people.
    for (const id of [first!, second!]) await store.callGetCandidateDetailAPI(id, 'CALL');
    // The third unlock happens in another tab, so this store can learn of it only through the
    // shared KnownCandidates.
    const other = new ContactedCandidateStore();
    other.jobPostId = 1001;
    marketplace.fail(`${SERVICE}/responses/`, coded({ candidates_data: { data: [{ id: third }] } }));
    await other.callAPI();
    await other.callGetCandidateDetailAPI(third!, 'CALL');
    while (store.pages.hasMore) await store.callAPI(true);
    expect(ids()).toHaveLength(matchedCount);
  });

  const status = 'called_for_interview';

  /** The list of 25 candidates with this status, filtered by it. */
  async function listOfCalled() {
    const contact = { jobId: 1001, employerId: 4211, unlockedAt: 1, status } as const;
    // With 25 contacts and pages of 10, further pages remain to be loaded after the statuses have
    // changed.
    marketplace.state.contacts.push(...people.slice(0, 25).map(({ id }) => ({ ...contact, personId: id })));
    const tab = new UnlockedCandidateStore();
    tab.jobPostId = 1001;
    tab.search.searchParams = { candidate_status: ['Called For Interview'] };
    await tab.callAPI();
    return tab;
  }

  it('skips nobody on the next page if new statuses don’t match the filter', async () => {
    const tab = await listOfCalled();
    const [first, second, ...others] = tab.pages.items.map(({ id }) => id);
    // Nine of the ten loaded candidates stop matching the filter, then the first matches again.
    // Two are left, so the next page starts at offset 2.
    for (const id of [first!, ...others]) await tab.changeCandidateStatus(id, 'interviewed');
    await tab.changeCandidateStatus(first!, status);
    // The status is answered after 200 ms, while the page that was requested 50 ms later still
    // takes 300 ms. That page was requested with offset 2, but only one loaded candidate matches
    // by then, so it is requested again with offset 1.
    marketplace.fail(`${SERVICE}/mark-candidate-status`, { delay: 200 });
    marketplace.fail(`${SERVICE}/unlocked`, { delay: 300 });
    const last = tab.changeCandidateStatus(second!, 'hired');
    await pause(50);
    await Promise.all([tab.callAPI(true), last]);
    expect(sent(`${SERVICE}/unlocked`).map(({ query }) => query.offset)).toEqual(['0', '2', '1']);
    while (tab.pages.hasMore) await tab.callAPI(true);
    expect(tab.pages.items).toHaveLength(25);
  });

  it('skips nobody on the next page if the answer to an unlock or a new status is lost', async () => {
    store.search.searchParams = { exclude_unlocked: true };
    await store.callAPI();
    const { matchedCount } = store;
    // The unlock takes effect but its answer is lost, and with the list down as well the store
    // can't find out. It then shortens its count by one, as if the candidate had left the
    // service's list.
    marketplace.fail(UNLOCK, { lost: true });
    marketplace.fail(MATCHED, { drop: true });
    await store.callGetCandidateDetailAPI(ids()[0]!, 'CALL');
    marketplace.recover();
    while (store.pages.hasMore) await store.callAPI(true);
    expect(ids()).toHaveLength(matchedCount);

    const tab = await listOfCalled();
    marketplace.fail(`${SERVICE}/mark-candidate-status`, { lost: true });
    await tab.changeCandidateStatus(tab.pages.items[0]!.id, 'hired');
    while (tab.pages.hasMore) await tab.callAPI(true);
    expect(tab.pages.items).toHaveLength(25);
  });

  it('ends with an empty page, even if that names a next one', async () => {
    // Without this rule, a service that keeps naming a next page would be asked for more without
    // end.
    marketplace.fail(MATCHED, coded({ candidates_data: { count: 10, data: [], next: 'offset=20&limit=10' } }));
    await store.callAPI(true);
    expect([ids().length, store.pages.hasMore]).toEqual([10, false]);
  });

  // The count may stand beside the candidates or among their data. It is 25 with one candidate
  // listed, so it can't come from the length of the list.
  it.each([
    [{ count: 25, candidates_data: { data: [{ id: 'c1' }] } }],
    [{ candidates_data: { count: 25, data: [{ id: 'c1' }] } }],
  ])('finds the number of candidates in %j', async (answer) => {
    marketplace.fail(MATCHED, coded(answer));
    await store.callAPI();
    expect(store.matchedCount).toBe(25);
  });

  it('ignores the late answer to an earlier search', async () => {
    const former = ids();
    marketplace.fail(`${MATCHED}*`, { delay: 100 });
    const late = store.callAPI();
    marketplace.recover();
    store.search.searchParams = { gender: ['female'] };
    await store.callAPI();
    const now = ids();
    await late;
    expect(ids()).toEqual(now);
    // Shows that the two searches differ; with equal results, the check above would prove nothing.
    expect(now).not.toEqual(former);
  });

  it('keeps choices in the filter that were made during a refresh', async () => {
    store.search.applyFilter(store.type, [18, 60]);
    await store.callAPI();
    const refresh = store.callAPI(false, true);
    const [male] = store.search.filters.gender;
    // Selected after the refresh has begun and before its answer is handled, which must not reset
    // it.
    male!.isSelected = true;
    await refresh;
    expect(male!.isSelected).toBe(true);
  });

  // The first three are failures and offer another try. The last is a valid answer with nobody in
  // it, so trying again is not offered. In each case the ten candidates loaded before are gone.
  it.each([
    ['a broken service', { status: 500 }, { showErrorValue: 3, showTryAgain: true }],
    ['no connection', { drop: true }, { showErrorValue: 2, showTryAgain: true }],
    ['an answer without candidates in it', coded({ count: 3 }), { showErrorValue: 3, showTryAgain: true }],
    [
      'an answer without any match',
      coded({ candidates_data: { data: [], next: null, search_map: {} } }),
      { showErrorValue: 1, showTryAgain: false, errorText: 'No candidates are available for this job right now' },
    ],
  ])('is empty and shows why after %s', async (_, failure, shown) => {
    marketplace.fail(MATCHED, failure);
    await store.callAPI(false, true);
    expect(store).toMatchObject({ ...shown, isLoading: false, isRefreshing: false });
    expect(ids()).toEqual([]);
  });

  // `free_trial` allows unlocking but asks for a payment, while `not_paid` forbids unlocking. A
  // missing status is in neither set, so it restricts nothing.
  it.each([
    ['paid', true, false],
    ['free_trial', true, true],
    ['not_paid', false, false],
    [undefined, true, false],
  ])('reads from the status %s what the employer may do', async (verification_status, isVerified, mustPay) => {
    marketplace.fail(MATCHED, coded({ verification_status, candidates_data: { data: [{ id: 'c1' }] } }));
    await store.callAPI();
    expect(store).toMatchObject({ isVerified, showRechargeToViewPhoneCTA: mustPay });
  });
});

it('adds the skills of the job title to the filter, and loads their table only once', async () => {
  const all = [store, new ContactedCandidateStore()];
  // Two stores opened twice make four calls of `open`, which must share a single request for the
  // table.
  for (let visit = 0; visit < 2; visit++) {
    for (const list of all) list.open(1001, 'Delivery Boy', undefined);
    await waitFor(() => {
      for (const { search } of all)
        expect(search.filters.skills).toContainEqual(expect.objectContaining({ title: 'Route knowledge' }));
    });
  }
  expect(marketplace.requests.filter(({ path }) => path.includes('JobTitleSectorSkillMap'))).toHaveLength(1);
});

async function listOfUnlocked(jobPostId: number) {
  const list = new UnlockedCandidateStore();
  list.jobPostId = jobPostId;
  await list.callAPI();
  return list;
}

describe('an unlock', () => {
  it('only shows a toast if the employer has moved on to another screen', async () => {
    const inFront = jest.spyOn(navigation, 'screenInFront').mockReturnValue('list-1');
    const { id, full_name } = locked();
    const call = store.callGetCandidateDetailAPI(id, 'CALL');
    // The store reads the screen key before its first `await`, so changing it right after the call
    // is like leaving while the unlock runs.
    inFront.mockReturnValue('form-1');
    await call;
    inFront.mockRestore();
    expect([opened.mock.calls, toast.text, Boolean(person(id)!.mobile_no)]).toEqual([
      [],
      `${full_name}: Unlocked`,
      true,
    ]);
  });

  it.each(['WHATSAPP', 'RESUME'] as const)(
    'shows a toast with the name if the browser blocks the new window (%s)',
    async (action) => {
      const { id, full_name } = store.pages.items.find((one) => one.has_resume && !one.is_unlocked)!;
      opened.mockRejectedValueOnce(new Error('Blocked'));
      await store.callGetCandidateDetailAPI(id, action);
      expect(toast.text).toBe(`${full_name}: Unlocked`);
      // The first unlock has revealed the contact despite the blocked window, so this opens it
      // without paying again.
      await store.callGetCandidateDetailAPI(id, action);
      expect([opened.mock.calls.length, sent(UNLOCK).length]).toEqual([2, 1]);
    },
  );

  it('makes the job post’s tab of unlocked candidates outdated until that is reloaded', async () => {
    const lists = [await listOfUnlocked(1001), await listOfUnlocked(1002)];
    const lack = () => lists.map(({ lacksUnlocked }) => lacksUnlocked);
    await store.callGetCandidateDetailAPI(locked().id, 'CALL');
    // Unlocks are noted per job post, so the list of 1002 stays up to date.
    expect(lack()).toEqual([true, false]);
    await lists[0]!.callAPI();
    expect(lack()).toEqual([false, false]);
  });

  it('is paid once and applies to the tapped candidate, even if the list changes meanwhile', async () => {
    const { id, full_name } = locked();
    const balance = marketplace.state.employers[0]!.walletBalance;
    marketplace.fail(UNLOCK, { delay: 50 });
    const first = store.callGetCandidateDetailAPI(id, 'CALL');
    // Returns at once without a request, because only one unlock runs at a time in a store.
    const second = store.callGetCandidateDetailAPI(ids().at(-1)!, 'CALL');
    expect(store.isIntrusiveLoading).toBe(true);
    // Removing someone else can shift positions in the list. The result must go by the candidate's
    // id, not by the place that was tapped.
    store.candidates.remove(ids().find((other) => other !== id)!);
    await Promise.all([first, second]);
    const { mobile_no } = person(id)!;
    expect(person(id)).toMatchObject({ full_name, is_unlocked: true, mobile_no: expect.stringMatching(/^\d{10}$/) });
    expect(opened.mock.calls).toEqual([[`tel:${mobile_no}`]]);
    expect(sent(UNLOCK)).toHaveLength(1);
    expect(marketplace.state.employers[0]!.walletBalance).toBeLessThan(balance);
    expect(store.isIntrusiveLoading).toBe(false);

    await store.callGetCandidateDetailAPI(id, 'SMS');
    expect(sent(UNLOCK)).toHaveLength(1);
    expect(opened.mock.lastCall![0]).toContain(`sms:${mobile_no}?body=Hello%20${encodeURIComponent(full_name!)}`);
  });

  it('stays when an older list arrives after it', async () => {
    const { id } = locked();
    // This list is requested before the unlock and arrives after it, still describing the
    // candidate as locked. What KnownCandidates holds must prevail over it.
    marketplace.fail(MATCHED, { delay: 300 });
    const older = store.callAPI(false, true);
    await pause(100);
    marketplace.recover();
    await store.callGetCandidateDetailAPI(id, 'CALL');
    await older;
    expect(person(id)).toMatchObject({ is_unlocked: true, mobile_no: expect.any(String) });
    expect(store.isRefreshing).toBe(false);
  });

  it.each([
    ['from an unlock', {}],
    ['from its list', { is_unlocked: true, mobile_no: '9876500001' }],
  ])('isn’t sent if another tab knows the number already (%s)', async (_, known) => {
    const { id } = locked();
    const other = new ContactedCandidateStore();
    other.jobPostId = 1001;
    marketplace.fail(`${SERVICE}/responses/`, coded({ candidates_data: { data: [{ id, ...known }] } }));
    await other.callAPI();
    await other.callGetCandidateDetailAPI(id, 'CALL');
    // In the first case the other tab has sent one unlock, in the second none, so the count is
    // compared with this value and not with a fixed number.
    const asked = sent(UNLOCK).length;
    await store.callGetCandidateDetailAPI(id, 'CALL');
    expect(sent(UNLOCK)).toHaveLength(asked);
    expect(opened.mock.calls).toEqual([[`tel:${person(id)!.mobile_no}`], [`tel:${person(id)!.mobile_no}`]]);
  });

  it('that is refused shows the reason', async () => {
    const { id } = locked();
    // A number comes along with the refusal, to show that the status decides and the candidate
    // stays locked.
    const candidate_details = [{ candidate_id: id, mobile_no: '9820011223' }];
    marketplace.fail(UNLOCK, coded({ verification_status: 'paid_deactivated', candidate_details }));
    await store.callGetCandidateDetailAPI(id, 'WHATSAPP');
    expect(store.showUnlockCandidateError).toEqual({ show: true, msg: 'Your Plan Has Expired.', showPayment: true });
    expect([person(id)!.is_unlocked, store.isIntrusiveLoading, opened.mock.calls]).toEqual([false, false, []]);
  });

  // Only status 400 is a clear refusal. After the others the service may have unlocked the
  // candidate, so the toast says that the outcome isn't known.
  it.each([
    ['is refused', { status: 400 }, AppConstants.SOMETHING_WENT_WRONG],
    ['never arrives', { drop: true }, AppStrings.not_known_if_unlocked],
    ['reveals nobody', coded({ candidate_details: [] }), AppStrings.not_known_if_unlocked],
    ['meets the page of a railway’s network', { body: '<html></html>' }, AppStrings.not_known_if_unlocked],
  ])('that %s leaves the candidate locked', async (_, failure, words) => {
    const { id } = locked();
    marketplace.fail(UNLOCK, failure);
    await store.callGetCandidateDetailAPI(id, 'CALL');
    expect(toast.text).toBe(words);
    expect([person(id)!.is_unlocked, store.isIntrusiveLoading, opened.mock.calls]).toEqual([false, false, []]);
  });

  it('whose answer is lost calls the candidate, even if the list hides unlocked ones', async () => {
    store.search.searchParams = { exclude_unlocked: true };
    await store.callAPI();
    const { id } = locked();
    marketplace.fail(UNLOCK, { lost: true });
    // The number arrives although only one unlock is sent, so the store has to look the candidate
    // up. The filter that hides unlocked candidates must not get in the way of that.
    await store.callGetCandidateDetailAPI(id, 'CALL');
    expect(opened.mock.calls).toEqual([[`tel:${person(id)!.mobile_no}`]]);
    expect([sent(UNLOCK).length, toast.text]).toEqual([1, '']);
  });

  it('isn’t sent again without a question while its outcome is unknown', async () => {
    const { id } = locked();
    const unlocked = await listOfUnlocked(1001);
    marketplace.fail(UNLOCK, { lost: true });
    // With the list down too, the lost answer can't be made up for, and the outcome stays unknown.
    marketplace.fail(MATCHED, { drop: true });
    await store.callGetCandidateDetailAPI(id, 'CALL');
    expect([toast.text, unlocked.lacksUnlocked]).toEqual([AppStrings.not_known_if_unlocked, true]);
    // Watched only from here on, so that the event of the first failed attempt isn't counted.
    // Declining the question must log nothing.
    const log = jest.spyOn(AppAnalytics, 'logEvent');
    const next = store.callGetCandidateDetailAPI(id, 'CALL');
    await answerQuestion(false);
    await next;
    expect([store.isIntrusiveLoading, log.mock.calls]).toEqual([false, []]);
    log.mockRestore();
    marketplace.recover();
    // The list answers again and shows that the first unlock worked, so the call goes ahead
    // without a question or a second unlock.
    await store.callGetCandidateDetailAPI(id, 'CALL');
    expect(opened.mock.calls).toEqual([[`tel:${person(id)!.mobile_no}`]]);
    expect(sent(UNLOCK)).toHaveLength(1);
  });
});

it.each([
  [ContactedCandidateStore, 'responses', 'contacted'],
  [UnlockedCandidateStore, 'unlocked', 'unlocked'],
])('%p shows a new status once the service has saved it', async (Store, path, source) => {
  const tab = new Store();
  tab.jobPostId = 1001;
  marketplace.fail(`${SERVICE}/${path}/`, coded({ candidates_data: { data: [{ id: 30_001 }, { id: 30_002 }] } }));
  await tab.callAPI();
  // The request itself succeeds here; `success: false` in its data still has to count as a
  // failure, so no status is shown.
  marketplace.fail(`${SERVICE}/mark-candidate-status/`, coded({ success: false }));
  expect(await tab.changeCandidateStatus(30_002, 'hired')).toBeUndefined();
  expect(toast.text).toBe(AppConstants.api_erro_message);
  marketplace.recover();
  expect(await tab.changeCandidateStatus(30_002, 'rejected')).toEqual({ historyId: expect.any(Number) });
  expect(tab.pages.items.map(({ candidate_status }) => candidate_status)).toEqual([undefined, 'rejected']);
  expect(toast.text).toBe('Updated Status successfully');
  // The last request is the one that was saved, as the refused one came before it.
  const { data } = sent(`${SERVICE}/mark-candidate-status`).at(-1)!.body as { data: string };
  expect(PayloadCodec.getDecryptedData(data)).toMatchObject({ current_status: 'rejected', source, channel: 'app' });
});

it('shows a new status in all tabs, even if the answer is lost', async () => {
  const { id } = locked();
  await store.callGetCandidateDetailAPI(id, 'CALL');
  const [responses, unlocked] = [new ContactedCandidateStore(), new UnlockedCandidateStore()];
  marketplace.fail(`${SERVICE}/responses/`, coded({ candidates_data: { data: [{ id }] } }));
  for (const tab of [responses, unlocked]) {
    tab.jobPostId = 1001;
    await tab.callAPI();
  }
  const shown = () =>
    [responses, unlocked].map((tab) =>
      statusOf(
        tab.pages.items.find((one) => one.id === id)!,
        tab.type,
      ),
    );
  // The same candidate reads differently in the two tabs until a status is set, which is why
  // `statusOf` also takes the type of the tab.
  expect(shown()).toEqual(['talked', 'unlocked']);
  await responses.changeCandidateStatus(id, 'hired');
  expect(shown()).toEqual(['hired', 'hired']);
  // The service saves the status and only the answer is lost, so the store can confirm it from its
  // list and report success.
  marketplace.fail(`${SERVICE}/mark-candidate-status/`, { lost: true });
  await unlocked.changeCandidateStatus(id, 'interviewed');
  expect([...shown(), toast.text]).toEqual(['interviewed', 'interviewed', 'Updated Status successfully']);
  // Now the list fails as well, so the new status can't be confirmed and both tabs keep the old
  // one.
  marketplace.fail(`${SERVICE}/unlocked/`);
  await unlocked.changeCandidateStatus(id, 'rejected');
  expect([...shown(), toast.text]).toEqual(['interviewed', 'interviewed', AppStrings.not_known_if_done]);
  marketplace.recover();
  await unlocked.callAPI();
  // The status had been saved after all. Reloading one tab is enough for both, because this list
  // was requested after the last known status was set and so counts as newer.
  expect(shown()).toEqual(['rejected', 'rejected']);
});
