/*
 * Runs the store of the database page against a simulated service, through unlocks, messages,
 * status changes and ratings. `marketplace.fail` changes how the service responds at a path, for
 * example with an error status, a given body, a delay or a lost answer, and `recover` ends that.
 * The tests then compare what the store shows with the requests that were sent and the events that
 * were logged. Several of them start a second action while the first is still running, so the
 * order of calls and pauses matters.
 */
import type { Id } from '@/api/endpoint';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { PayloadCodec } from '@/core/PayloadCodec';
import { toast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { pause } from '@/core/utility/pause';
import * as links from '@/platform/links';
import { people } from '@marketplace/records/people';
import { useMarketplace } from '@marketplace/testing';
import { waitFor } from '../../../jest/waitFor';
import { chooseOne } from './filterOptions';
import type { DatabasePageStore } from './DatabasePageStore';
import { CANDIDATES, openDatabase, reported, UNLOCK } from './testPage';

const marketplace = useMarketplace();
const service = '/api/employer/view-candidate';
/**
 * No app is opened in the tests. The calls of this spy show which address would have been opened,
 * and `beforeEach` clears them because the spy is shared by all tests.
 */
const openAddress = jest.spyOn(links, 'openAddress').mockResolvedValue();
jest.spyOn(links, 'canOpen').mockResolvedValue(true);

let store: DatabasePageStore;
beforeEach(async () => {
  jest.spyOn(AppAnalytics, 'logEvent').mockClear().mockReturnValue();
  openAddress.mockClear();
  store = await openDatabase();
  // The toast outlives a test, so it is emptied for the tests which expect that none was shown.
  toast.text = '';
});

/**
 * Bodies are sent encrypted. They are decrypted here so that the tests can compare plain fields.
 */
const requestsTo = (path: string) =>
  marketplace.requests
    .filter((request) => request.path.startsWith(service + path))
    .map(({ body }) => PayloadCodec.getDecryptedData((body as { data: string }).data));
const candidate = (position: number) => store.candidatesData![position]!;
/**
 * Reads the list anew at each call, so candidates drop out of the result as soon as they are
 * unlocked, even while they are still on the screen.
 */
const lockedIds = () => store.candidatesData!.filter(({ is_unlocked }) => !is_unlocked).map(({ id }) => id);
/**
 * Toggles the first locked candidates and returns their ids in the order of the list. It selects
 * them only if they weren't selected before.
 */
const tick = (count: number) =>
  lockedIds()
    .slice(0, count)
    .map((id) => (store.onToggleCheckbox(id), id));

it('unlocks a candidate only once if the button is tapped twice', async () => {
  const before = store.candidatesData!;
  const [id] = lockedIds();
  // Both calls start before either is awaited, as with two quick taps.
  const taps = [store.unlockCandidate(id!), store.unlockCandidate(id!)];
  expect([...store.unlocking.keys()]).toEqual([id]);
  await Promise.all(taps);
  expect(requestsTo('/candidate-unlock')).toMatchObject([{ candidates: [id], tab_type: 'matched', page_no: 1 }]);
  expect(store.findCandidate(id!)).toMatchObject({
    is_unlocked: true,
    mobile_no: expect.stringMatching(/^\d{10}$/) as string,
    unlocked_job_title: 'Delivery Boy',
  });
  expect(store.findCandidate(id!)!.ctas).toHaveLength(2);
  // Compares by identity: only the record of the unlocked candidate may be a new object, or other
  // cards would be redrawn, too.
  expect(store.candidatesData!.filter((one, position) => one !== before[position])).toHaveLength(1);
  expect([store.tabsList[2]!.count, store.unlocking.size, openAddress.mock.calls.length]).toEqual([1, 0, 0]);
  expect(reported('database_page_candidate_unlock')).toMatchObject([{ status: 'successful', isBulkUnlock: false }]);
});

// The status decides the words: 400 is a definite failure, while after 500 the unlock may have
// happened, so the toast says that the outcome isn't known.
it.each([
  [
    'a refusal',
    { body: PayloadCodec.getEncryptedData({ verification_status: 'wallet_balance_low' }) },
    'Your Wallet Balance Is Insufficient.',
  ],
  ['a failure', { status: 400 }, 'Could not unlock candidate(s)'],
  ['no answer', { status: 500 }, AppStrings.not_known_if_unlocked],
])('shows in a toast why nobody was unlocked after %s', async (_, failure, words) => {
  marketplace.fail(UNLOCK, failure);
  expect(await store.unlockCandidates([candidate(0).id])).toBe(false);
  expect([toast.text, store.unlocking.size, candidate(0).mobile_no]).toEqual([words, 0, undefined]);
  expect(reported('database_page_candidate_unlock')).toMatchObject([{ status: 'failed', isBulkUnlock: true }]);
});

it('reveals those who were unlocked before the service refused the others, and keeps the others selected', async () => {
  const [first, second] = tick(2);
  // The answer refuses the request, yet has details for the first of the two candidates. That one
  // must be revealed, counted and deselected.
  const candidate_details = [{ candidate_id: first, mobile_no: '9820011223' }];
  const answer = { verification_status: 'wallet_balance_low', candidate_details };
  marketplace.fail(UNLOCK, { body: PayloadCodec.getEncryptedData(answer) });
  await store.onClickBulkUnlock();
  expect(toast.text).toBe('Your Wallet Balance Is Insufficient.');
  expect(store.findCandidate(first!)).toMatchObject({ is_unlocked: true, mobile_no: '9820011223' });
  expect([[...store.selectedIds.keys()], store.tabsList[2]!.count]).toEqual([[second], 1]);
});

it('shows when the employer can go on after too many unlocks', async () => {
  marketplace.fail(UNLOCK, { status: 429, body: { error: { wait_time: 90 } } });
  // The clock stands at 16:05:40 on 5 March, as months count from 0. A wait of 90 seconds ends at
  // 16:07:10, which is shown as 04:07 PM.
  jest.spyOn(Date, 'now').mockReturnValue(new Date(2024, 2, 5, 16, 5, 40).getTime());
  await store.unlockCandidate(candidate(0).id).finally(() => jest.mocked(Date.now).mockRestore());
  expect(store.unlockLimitAlert).toEqual({ showPopup: true, unlockLimitAlertTime: '2024-03-05 04:07 PM' });
  expect([toast.text, reported('database_page_unlock_limit_alert').length]).toEqual(['', 1]);
});

const without = async () => {};
/**
 * Unlocks everyone on the page and then applies the filter that hides unlocked candidates, so the
 * search has somebody to hide.
 */
const hidden = async () => {
  await store.unlockCandidates(lockedIds());
  const { exclude_unlocked_duration, ...others } = store.filterOptions!;
  await store.applyFilters({
    ...others,
    exclude_unlocked_duration: chooseOne(exclude_unlocked_duration!, '365_days'),
  });
};
const turned = () => store.setCurrentPage(2);
// Each row has a step to take before the unlock and one to take while its answer is outstanding.
it.each([
  ['the list is still on the screen', without, without],
  ['the page was turned', without, turned],
  ['another tab was opened', turned, () => store.onChangeTab(0)],
  ['the list hides unlocked candidates', hidden, without],
])(
  'finds out that an unlock without an answer has succeeded if %s, and contacts the candidate',
  async (_, before, meanwhile) => {
    await before();
    const [id] = lockedIds();
    const unlocks = requestsTo('/candidate-unlock').length;
    const count = store.tabsList[2]!.count!;
    marketplace.fail(UNLOCK, { lost: true, delay: 200 });
    const contacted: string[] = [];
    const unlock = store.unlockCandidate(id!, (number) => contacted.push(number));
    await meanwhile();
    await unlock;
    expect(contacted).toEqual([expect.stringMatching(/^\d{10}$/)]);
    // Only one more request: the store has to learn of the success without sending the unlock
    // again.
    expect(requestsTo('/candidate-unlock')).toHaveLength(unlocks + 1);
    expect([store.tabsList[2]!.count, toast.text, store.unlocking.size]).toEqual([count + 1, '', 0]);
  },
);

it('skips nobody on the next page if the search hides unlocked candidates', async () => {
  await hidden();
  const { totalResults } = store;
  await store.setCurrentPage(2);
  const next = lockedIds();
  await store.setCurrentPage(1);
  await store.unlockCandidates(lockedIds().slice(0, 3));
  marketplace.fail(UNLOCK, { delay: 200 });
  // This unlock is still running when page 2 is opened. It counts as gone from page 1 already,
  // together with the three before it.
  const last = store.unlockCandidate(lockedIds()[0]!);
  await pause(50);
  await store.setCurrentPage(2);
  expect(lockedIds().slice(0, 2)).toEqual(next.slice(0, 2));
  await last;
  await store.setCurrentPage(2);
  // Four candidates have left page 1, so page 2 starts 4 earlier and shows the same people as
  // before. The service now counts 4 fewer, which the tab shows, while `totalResults` adds them
  // back to keep the number of pages.
  expect([lockedIds(), store.totalResults, store.tabsList[1]!.count]).toEqual([next, totalResults, totalResults! - 4]);

  await store.setCurrentPage(1);
  marketplace.fail(UNLOCK, { lost: true });
  // The list fails as well, so the store can't look up whether the unlock has succeeded.
  marketplace.fail(CANDIDATES);
  await store.unlockCandidate(lockedIds()[0]!);
  marketplace.recover();
  await store.setCurrentPage(2);
  // Page 1 was reloaded, so the first four of `next` have moved up to it and page 2 goes on with
  // the fifth. The unlock with the lost answer must still make the offset smaller by one, or that
  // fifth candidate would be skipped.
  expect(lockedIds().slice(0, 6)).toEqual(next.slice(4));
});

it('skips nobody on the next page if new statuses don’t match the search', async () => {
  const [jobId, employerId, status] = [3001, 4213, 'called_for_interview'];
  // With ten candidates on a page, these 35 fill three pages and half of a fourth.
  const called = people.slice(0, 35).map(({ id }) => ({ jobId, employerId, personId: id, unlockedAt: 1, status }));
  marketplace.state.contacts.push(...called);
  await store.onChangeTab(2);
  const { candidate_status, ...others } = store.filterOptions!;
  await store.applyFilters({ ...others, candidate_status: chooseOne(candidate_status!, status) });
  const ids = () => store.candidatesData!.map(({ id }) => id);
  const first = ids();
  await store.setCurrentPage(2);
  const second = ids();
  await store.setCurrentPage(3);
  const third = ids();

  await store.setCurrentPage(1);
  const mark = (id: Id, to = 'interviewed') => store.markCandidateStatus(to, id);
  // Nine candidates leave the search. The next call brings one of them back, and the refused
  // change of `first[0]` must not count, so eight are gone.
  await Promise.all(first.slice(1).map((id) => mark(id)));
  await mark(first[1]!, status);
  marketplace.fail(`${service}/mark-candidate-status`, { status: 400 });
  await mark(first[0]!);
  marketplace.recover();
  await store.setCurrentPage(2);
  // Page 2 starts at 10 - 8 = 2, right after the two who are left of page 1. The total is the 27
  // who are still found plus those 8.
  expect([ids(), store.totalResults]).toEqual([second, 35]);

  await store.setCurrentPage(1);
  expect(ids()).toEqual([...first.slice(0, 2), ...second.slice(0, 8)]);
  await store.setCurrentPage(2);
  // Reloading page 1 has filled its gaps with eight from page 2, so page 2 starts at 10 again,
  // without a correction.
  expect(ids()).toEqual([...second.slice(8), ...third.slice(0, 8)]);
  marketplace.fail(`${service}/mark-candidate-status`, { delay: 200 });
  const last = mark(ids()[0]!);
  await pause(50);
  await store.setCurrentPage(3);
  // Only the status that is still being saved counts now, so page 3 starts at 20 - 1 = 19. That is
  // the ninth of the former third page, since its first eight were just seen on page 2.
  expect(ids().slice(0, 2)).toEqual(third.slice(8));
  await last;
});

it('keeps a candidate unlocked when an older list arrives afterwards', async () => {
  const [id] = lockedIds();
  marketplace.fail(CANDIDATES, { delay: 300 });
  const older = store.fetchCandidates();
  // Lets the list request go out before the unlock, while its answer arrives after it. `takeList`
  // then has to add the revealed data to the records.
  await pause(100);
  await store.unlockCandidate(id!);
  await older;
  expect(store.findCandidate(id!)).toMatchObject({ is_unlocked: true, mobile_no: expect.any(String) });
});

it('keeps locked candidates selected, and unlocks nobody twice', async () => {
  const ids = tick(2);
  marketplace.fail(UNLOCK, { lost: true });
  marketplace.fail(CANDIDATES);
  await store.onClickBulkUnlock();
  expect([[...store.selectedIds.keys()], toast.text]).toEqual([ids, AppStrings.not_known_if_unlocked]);
  marketplace.recover();
  const [, , third] = lockedIds();
  store.onToggleCheckbox(third!);
  await store.onClickBulkUnlock();
  // All three are selected at the second attempt, but only the third is sent, because the first
  // two turn out to be unlocked.
  expect(requestsTo('/candidate-unlock')).toMatchObject([{ candidates: ids }, { candidates: [third] }]);
  expect([store.hasSelection, store.findCandidate(ids[0]!)!.is_unlocked]).toEqual([false, true]);
});

it.each([false, true])(
  'addresses a message by name, and unlocks the candidate first (unlock running already: %s)',
  async (isUnderWay) => {
    const [id] = tick(1);
    store.onClickBulkSMS();
    const { full_name } = store.findCandidate(id!)!;
    expect(store.SMSContentString).toContain(`Hello ${full_name},\n`);
    // Kept here because `onSMS` closes the sheet and empties its list.
    const text = store.SMSContentString;
    const isUnlocking = isUnderWay && store.unlockCandidate(id!);
    store.onSMS(store.smsCandidateList[0]!);
    expect(store).toMatchObject({ showMessagePopup: false, smsCandidateList: [] });
    await isUnlocking;
    // `onSMS` returns nothing to wait for, so the test waits for its effect.
    await waitFor(() => expect(openAddress).toHaveBeenCalled());
    expect(requestsTo('/candidate-unlock')).toHaveLength(1);
    const { mobile_no } = store.findCandidate(id!)!;
    expect(openAddress.mock.calls).toEqual([[`sms:${mobile_no}?body=${encodeURIComponent(text)}`]]);
  },
);

it('shows a toast with the name if the browser blocks the chat after an unlock', async () => {
  tick(1);
  store.onClickBulkSMS();
  const [candidate] = store.smsCandidateList;
  // Only the next attempt to open an address fails. The unlock stands, and the toast has to say
  // so.
  openAddress.mockRejectedValueOnce(new Error('Blocked'));
  store.onWhatsapp(candidate!);
  await waitFor(() => expect(toast.text).toBe(`${candidate!.full_name}: Unlocked`));
});

it('sends a message to several candidates once all of them are unlocked', async () => {
  const SMS = `${service}/employer-send-sms`;
  const ids = tick(3);
  const send = async () => {
    store.onClickBulkSMS();
    // Sends twice at once, as with a double tap.
    await Promise.all([store.sendBulkMessages(), store.sendBulkMessages()]);
    return [toast.text, store.selectedIds.size, store.showMessagePopup];
  };
  marketplace.fail(UNLOCK, { status: 400 });
  expect(await send()).toEqual(['Could not unlock candidate(s)', 3, false]);
  // When the unlock fails, no message may go out.
  expect(requestsTo('/employer-send-sms')).toEqual([]);
  marketplace.recover();
  marketplace.fail(SMS, { status: 400 });
  // The unlock succeeds this time and only the message is refused, so the selection stays for
  // another attempt.
  expect(await send()).toEqual(['Could not send messages', 3, false]);
  marketplace.recover();
  expect(await send()).toEqual(['Messages sent successfully', 0, false]);
  expect(requestsTo('/employer-send-sms').at(-1)).toEqual({ candidate_id: ids, job_post_id: 3001 });
  ids.forEach(store.onToggleCheckbox);
  marketplace.fail(SMS, { lost: true });
  // The messages may have been sent, so the selection is emptied as after a success.
  expect(await send()).toEqual([AppStrings.not_known_if_sent, 0, false]);

  store.selectAll();
  await store.onClickBulkUnlock();
  expect([lockedIds(), store.hasSelection]).toEqual([[], false]);
  const unlocks = requestsTo('/candidate-unlock').length;
  ids.forEach(store.onToggleCheckbox);
  await store.onClickBulkUnlock();
  // Everyone selected is unlocked already, so there is nothing to request.
  expect(requestsTo('/candidate-unlock')).toHaveLength(unlocks);
});

it('doesn’t unlock candidates again who were unlocked while the message sheet was open', async () => {
  const ids = tick(2);
  store.onClickBulkSMS();
  await store.unlockCandidates(ids);
  // Replaces the list on the screen, while the message sheet still holds the candidates from
  // before their unlock.
  await store.onChangeTab(0);
  await store.sendBulkMessages();
  await waitFor(() => expect(toast.text).toBe('Messages sent successfully'));
  expect(requestsTo('/candidate-unlock')).toMatchObject([{ candidates: ids }]);
});

it('shows a status once it is saved, and asks for the reason until that is saved, too', async () => {
  const { id } = candidate(0);
  await store.markCandidateStatus('rejected', id);
  expect([candidate(0).candidate_status, store.atsFeedbackData?.responses?.length]).toEqual(['rejected', 2]);
  const FEEDBACK = `${service}/save-candidate-status-feedback`;
  marketplace.fail(FEEDBACK, { status: 400 });
  await store.submitStatusFeedback([]);
  expect([store.showStatusQuestion, toast.text]).toEqual([true, 'Could not save feedback']);
  // An answer that can't be read leaves the outcome open, so the words differ from those after a
  // refusal. The question stays open in both cases.
  marketplace.fail(FEEDBACK, { body: '<html></html>' });
  await store.submitStatusFeedback([]);
  expect([store.showStatusQuestion, toast.text]).toEqual([true, AppStrings.not_known_if_done]);
  marketplace.recover();
  await store.submitStatusFeedback([]);
  expect([store.showStatusQuestion, toast.text]).toEqual([false, 'Thank you for your feedback']);
  // The first two requests are the failed attempts.
  expect(requestsTo('/save-candidate-status-feedback').slice(2)).toEqual([
    { status_history_id: 1, response_array: [] },
  ]);

  marketplace.fail(`${service}/mark-candidate-status`, { body: PayloadCodec.getEncryptedData({ success: false }) });
  await store.markCandidateStatus('hired', id);
  expect([candidate(0).candidate_status, toast.text]).toEqual(['rejected', 'Could not update candidate status']);
  expect(reported('database_page_candidate_status_update')).toMatchObject([
    { status: 'successful', tab: 1 },
    { status: 'failed', new_status: 'hired' },
  ]);
});

it('asks about one rejected candidate after the other, and names them', async () => {
  const [first, second] = [candidate(0), candidate(1)];
  await store.unlockCandidates([first.id, second.id]);
  marketplace.fail(`${service}/mark-candidate-status`, { delay: 300 });
  const slow = store.markCandidateStatus('rejected', first.id);
  // The delay must have caught the first request before `recover` ends it for the second.
  await waitFor(() => expect(requestsTo('/mark-candidate-status')).toHaveLength(1));
  marketplace.recover();
  await store.markCandidateStatus('rejected', second.id);
  await slow;
  // Questions queue in the order in which the answers arrive, not in the order of the taps.
  expect(store.questions.map(({ name }) => name)).toEqual([second.full_name, first.full_name]);
  // Read before submitting, because the getter moves on to the next question afterwards.
  const { status_history_id } = store;
  await store.submitStatusFeedback(['not_relevant']);
  expect(requestsTo('/save-candidate-status-feedback')).toMatchObject([{ status_history_id }]);
  expect(store.questions.map(({ name }) => name)).toEqual([first.full_name]);
  expect(store.status_history_id).not.toBe(status_history_id);
});

it('sends one rating at a time, and then the reason for it', async () => {
  marketplace.fail(`${service}/candidate-feedback*`, { drop: true });
  await store.rateCandidate(candidate(0), 'like');
  expect([toast.text, candidate(0).candidate_feedback_configuration]).toEqual([
    expect.stringContaining('Internet'),
    undefined,
  ]);
  marketplace.recover();
  // The second rating starts while the first is running and is ignored, so the dislike stays.
  await Promise.all([store.rateCandidate(candidate(0), 'dislike'), store.rateCandidate(candidate(0), 'like')]);
  expect(candidate(0).candidate_feedback_configuration).toMatchObject({ action_taken: 'dislike', feedback: '' });
  expect(reported('like_button_pressed')).toMatchObject([{ like: false, rank: 0, lead_type: 'db' }]);
  marketplace.fail(`${service}/candidate-feedback*`, { lost: true });
  // The answer is lost, but the reason was saved, and the store has to find that out and report
  // success.
  expect(await store.explainRating(candidate(0), 'Lives too far away')).toBe(true);
  expect(candidate(0).candidate_feedback_configuration).toMatchObject({
    action_taken: 'dislike',
    feedback: 'Lives too far away',
  });
});
