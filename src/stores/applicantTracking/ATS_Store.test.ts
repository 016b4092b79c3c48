/*
 * Drives the store of the applicants screen through its public methods, against a simulated
 * service. Loading first polls until the tracking data is up to date and then fetches the list, so
 * failures are placed before, during and after the polling. Further tests change an applicant's
 * status, follow it up with reasons or an interview time, and narrow the list by filters. Most of
 * them load the list first, since applicants are addressed by their index in `DATA`. They check
 * both the recorded requests and what the store shows afterwards.
 */
import { AppConstants } from '@/core/AppConstants';
import { forgetAccountData } from '@/core/session/accountData';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import { toast } from '@/core/showToast';
import { getStore } from '@/core/stores/useStore';
import { localMidnight } from '@/core/utility/dates';
import { storage } from '@/platform/storage';
import { useMarketplace } from '@marketplace/testing';
import { hurryTimers } from '../../../jest/hurryTimers';
import { signInAs } from '../../../jest/signInAs';
import { waitFor } from '../../../jest/waitFor';
import { ATS_Store } from './ATS_Store';

hurryTimers();
const marketplace = useMarketplace();
const UPDATE = '*/bulk-update-ats-data';
const LIST = '/api/emp-ats/ecs';
const DONE = 'Updated Successfully';

let store: ATS_Store;
beforeEach(() => {
  // Stored settings would otherwise leak from one test into the next, such as the one that skips
  // the reschedule modal.
  localStorage.clear();
  signInAs(4211);
  store = getStore(ATS_Store);
  // `toast` is shared by all tests here. An old message could make a later check pass by mistake.
  toast.text = '';
});
afterEach(() => forgetAccountData());

/**
 * Matches any part of the path, and counts requests that were answered with a failure as well.
 */
const sent = (path: string) => marketplace.requests.filter((request) => request.path.includes(path));
/** 01:00 on a day (0 is today). At that time, India is already a day ahead of the date in UTC. */
const early = (day: number) => new Date(localMidnight(day).getTime() + 3_600_000);

/** Loads the list and opens the status sheet of one applicant. */
async function openStatusOf(index: number) {
  // The list has to be there first, because the sheet refers to an applicant by index.
  await store.getList();
  store.handleShowStatus(true, index);
  return store.DATA[index]!;
}

it('lists the applicants page by page, with the counts, and skips nothing after a page that failed', async () => {
  expect([store.loadMore, store.queryParam]).toEqual([true, 'limit=10&offset=0']);
  await store.getList();
  // Unlike the paging values, the filters are empty here, but they are sent all the same.
  expect(sent(LIST)[0]?.query).toEqual({ limit: '10', offset: '0', status: '', jobs: '' });
  const { jobpost_count, candidates_count } = store.summary;
  expect([jobpost_count.count, store.DATA.length, store.loadMore, store.skeletonLoad]).toEqual([25, 10, true, false]);

  marketplace.fail(LIST);
  // The failed page must be asked for again later. If the offset moved on regardless, ten
  // applicants would be missing from the total below.
  await store.onReachedEnd();
  marketplace.recover();
  while (store.loadMore) await store.onReachedEnd();
  expect(store.DATA).toHaveLength(candidates_count.count);
  // The offset of the last page that has entries. With 23 applicants it is 20, and with exactly 20
  // it is 10, not 20.
  expect(store.offset).toBe(Math.floor((candidates_count.count - 1) / 10) * 10);

  await store.handleRefresh();
  expect([store.DATA.length, store.loadMore, store.isRefreshing]).toEqual([10, true, false]);
});

it('narrows the list to job posts and statuses', async () => {
  await store.getList();
  // Without a parent, the second argument names the tab to show. Opening the empty tab of job
  // posts also loads them.
  await store.handleFilterSelection(null, 'jobs');
  // Loading a second time replaces the items, so there are still 25 and not 50.
  await store.getJobFilter();
  expect(store.filter.jobs.items).toHaveLength(25);
  await store.handleFilterSelection('jobs', 0);
  await store.handleFilterSelection('status', 0);
  await store.handleFilterSelection('status', 2);
  await store.handleApplyFilter();
  // The indexes 0 and 2 were selected, but the codes of these statuses are sent, which are 1 and
  // 3.
  expect(sent(LIST).at(-1)?.query).toMatchObject({ jobs: '1001', status: '1,3', offset: '0' });
  expect(new Set(store.DATA.map(({ job_id }) => job_id))).toEqual(new Set([1001]));
  expect(store).toMatchObject({ isFilterApplied: true, showFilter: false });
  marketplace.fail(LIST);
  // A second selection of the same item deselects it, so this query has statuses but no job post.
  await store.handleFilterSelection('jobs', 0);
  await store.handleApplyFilter();
  // When a newly filtered list fails to load, the applicants of the former filter must not stay on
  // the screen.
  expect([store.DATA.length, store.showErrorValue]).toEqual([0, 3]);
});

describe('while the tracking data is brought up to date', () => {
  it('shows a message, and goes on polling after a failed request', async () => {
    // The status 202 means that the update is still running, so the store has to ask again.
    marketplace.fail(UPDATE, { status: 202, body: 'Still at work' });
    // Not awaited yet, as the load ends only when the polling does.
    const load = store.getList();
    await waitFor(() => expect(sent('bulk-update').length).toBeGreaterThan(1));
    expect(store).toMatchObject({ skeletonLoad: true, loadingMessage: expect.stringContaining('few seconds') });
    marketplace.fail(UPDATE);
    const asked = sent('bulk-update').length;
    // Two more requests are needed as proof: the first of them fails, and the second shows that
    // the polling went on after it.
    await waitFor(() => expect(sent('bulk-update').length).toBeGreaterThan(asked + 1));
    marketplace.recover();
    await load;
    expect(store).toMatchObject({ skeletonLoad: false, loadingMessage: '', showErrorValue: null });
    expect(store.DATA).toHaveLength(10);
  });

  // The last column is the number of polls. A failure of the very first request ends the load at
  // once, whereas one during later polling is tolerated. An update that never finishes is given up
  // after 16 requests.
  it.each([
    ['the first request fails', UPDATE, { status: 500 }, 1],
    ['it takes too long', UPDATE, { body: { success: 0 } }, 16],
    ['the list fails after it', LIST, { drop: true }, 1],
  ])('offers to try again when %s', async (_, path, failure, polls) => {
    marketplace.fail(path, failure);
    await store.getList();
    expect(store).toMatchObject({ showErrorValue: 3, showTryAgain: true, skeletonLoad: false, loadingMessage: '' });
    expect(sent('bulk-update')).toHaveLength(polls);
    marketplace.recover();
    await store.handleRefresh();
    expect([store.showErrorValue, store.DATA.length]).toEqual([null, 10]);
  });

  it.each([
    ['a screen opens anew', () => store.resetValues()],
    ['the employer signs out', () => LoginModel.resetLogindata()],
  ])('stops when %s', async (_, end) => {
    // The update stays unfinished, so only `end` can stop the polling.
    marketplace.fail(UPDATE, { body: { success: 0 } });
    const load = store.getList();
    await waitFor(() => expect(sent('bulk-update').length).toBeGreaterThan(1));
    end();
    // The abandoned load must still settle, but without going on to fetch the list.
    await load;
    expect(sent(LIST)).toEqual([]);
  });
});

// Each row holds the new status, the failure, the expected message and the popup that follows. A
// 201 with an empty body counts as success. So does a lost answer, after which the applicant has
// the new status all the same.
it.each([
  ['HIRED', {}, DONE, {}],
  ['REJECTED', {}, DONE, { showRejectPopup: true }],
  ['HAVE NOT TALKED', {}, DONE, { showHaveNotTalkedPopup: true }],
  ['CALLED FOR INTERVIEW', {}, DONE, { showDateAndTimeModal: true }],
  ['REJECTED', { status: 201, body: {} }, DONE, { showRejectPopup: true }],
  ['REJECTED', { status: 500 }, AppConstants.SOMETHING_WENT_WRONG, {}],
  ['CALLED FOR INTERVIEW', { status: 400 }, AppConstants.SOMETHING_WENT_WRONG, {}],
  ['REJECTED', { lost: true }, DONE, { showRejectPopup: true }],
] as const)('marks an applicant as %s (%j)', async (status, failure, words, shown) => {
  const { ecs_id } = await openStatusOf(3);
  const former = store.DATA[3]?.current_status;
  // Rows without a failure must skip this call, because `fail` without options makes requests
  // fail.
  if (Object.keys(failure).length) marketplace.fail('*/update_ecs', failure);
  await store.handleStatusChange(status);
  expect(sent('update_ecs')[0]?.body).toEqual({ ecs_id, current_status: store.statusData[status] });
  expect(store.DATA[3]?.current_status).toBe(words === DONE ? status : former);
  expect([toast.text, store.showStatus, store.statusLoading]).toEqual([words, false, false]);
  // All popups are expected to be closed except the one that the row names, so a wrong extra popup
  // is noticed too.
  const closed = { showRejectPopup: false, showHaveNotTalkedPopup: false, showDateAndTimeModal: false };
  expect(store).toMatchObject({ ...closed, ...shown });
});

it('doesn’t ask for a reason when another applicant’s status sheet is open by the time of the answer', async () => {
  await openStatusOf(0);
  const change = store.handleStatusChange('REJECTED');
  // Opens the sheet of another applicant while the answer is pending. A popup for the reason would
  // now seem to ask about the wrong person.
  store.handleShowStatus(true, 1);
  await change;
  expect(store).toMatchObject({ showStatus: true, showRejectPopup: false });
});

it('sends why somebody was rejected or not talked to', async () => {
  const { ecs_id, ecsh_id, employer, candidate, job_id: job } = await openStatusOf(0);
  // The service expects the id of the job post as `job`, while the list calls it `job_id`.
  const about = { ecs_id, ecsh_id, employer, candidate, job };
  store.handleRejectionReasonChange(null, 0);
  store.handleRejectionReasonChange(null, 2);
  await store.handleRejectFeedback();
  // Sending has cleared the selection, so the second feedback has an empty response. With `true`
  // and no reason chosen, as in the next call, the response is left out altogether.
  await store.handleRejectFeedback();
  await store.handleRejectFeedback(true);
  store.handleHaveNotTalkedChange(null, 0);
  // Only one reason can be chosen here: this one replaces the one before, while the reasons for a
  // rejection add up to '3,5'.
  store.handleHaveNotTalkedChange(null, 1);
  await store.handleRejectFeedback(true);
  expect(sent('/ecsf').map(({ body }) => body)).toEqual([
    { response: '3,5', ...about },
    { response: '', ...about },
    about,
    { response: '2', ...about },
  ]);
});

it('keeps the reasons for a rejection until they are sent', async () => {
  await openStatusOf(0);
  await store.handleStatusChange('REJECTED');
  store.handleRejectionReasonChange(null, 0);
  marketplace.fail('*/ecsf');
  await store.handleRejectFeedback();
  // After a failure the popup stays open with its selection, so that the employer can send it
  // again without choosing anew.
  expect([store.showRejectPopup, store.RejectionReason[0]?.selected]).toEqual([true, true]);
  marketplace.recover();
  await store.handleRejectFeedback();
  expect([store.showRejectPopup, store.RejectionReason[0]?.selected]).toEqual([false, false]);
});

it('sets the time of an interview, and moves it within today and tomorrow or out of the list', async () => {
  const { ecs_id } = await openStatusOf(0);
  // Has to be stored before `resetValues`, which starts reading it. The read is asynchronous,
  // hence the wait.
  await storage.set(storageKeys.HIDE_RESCHEDULE_MODAL, 'true');
  store.resetValues();
  await waitFor(() => expect(store.skipDateAndTimeModal).toBe(true));
  // The reset has emptied the list, so it is loaded again before a status can be changed.
  await openStatusOf(0);
  await store.handleStatusChange('CALLED FOR INTERVIEW');
  // With the setting stored, the intermediate modal is skipped and the date picker opens directly.
  expect(store).toMatchObject({ showDateTime: true, showDateAndTimeModal: false });
  // After the lost answer, the time is found in the applicant's record.
  marketplace.fail('*/eci', { lost: true });
  await store.handleDateTimeConfirm(early(0));
  // The time is sent in UTC. In India, 01:00 is 19:30 of the previous day there, so deriving the
  // day from this text would be a day off.
  expect(sent('/eci')[0]?.body).toMatchObject({ ecs_id, interview_timing: early(0).toISOString() });
  expect([toast.text, store.showDateTime]).toEqual([DONE, false]);
  await waitFor(() => expect(store.interviewData).toMatchObject([{ ecs_id, interview_timing: early(0) }]));

  const interview = store.interviewData[0]!;
  marketplace.fail('*/eci', { status: 400 });
  store.handleReschedule(interview);
  await store.handleDateTimeConfirm(early(1));
  expect([store.reScheduleItem, toast.text]).toEqual([null, AppConstants.SOMETHING_WENT_WRONG]);
  // A refused change leaves the interview at its old time in the list.
  expect(store.interviewData).toEqual([interview]);
  marketplace.recover();

  // As if no status sheet had been opened on this visit: then the interviews aren't loaded again.
  store.statusValue = '';
  // Counts just the requests that read, since the path may also match requests that send
  // something.
  const reads = () => sent(LIST).filter(({ method }) => method === 'GET').length;
  const readBefore = reads();
  // Tomorrow is still within the listed days, so the interview stays with its new time. Three days
  // ahead is not, so it disappears.
  for (const [day, listed] of [
    [1, [{ ecs_id, interview_timing: early(1) }]],
    [3, []],
  ] as const) {
    store.handleReschedule(interview);
    await store.handleDateTimeConfirm(early(day));
    expect(store.interviewData).toMatchObject(listed);
  }
  // Both changes were made in the list at hand, without another request for it.
  expect(reads()).toBe(readBefore);
});

it('takes over pages, counts and interviews that a screen has loaded itself', async () => {
  await openStatusOf(1);
  expect(store.statusIndex).toBe(1);
  const [first, second, third] = store.DATA;
  store.handleData({ results: [second!] });
  // With `true` the page is appended, and without it the list is replaced. The applicant whose
  // sheet is open was at index 1 and is now at 0, which `statusIndex` has to reflect.
  store.handleData({ results: [third!] }, true);
  store.handleSummary({ hired_count: 4, others: 1 });
  store.handleInterviewData([first!]);
  expect([store.DATA, store.statusIndex, store.interviewData]).toEqual([[second, third], 0, [first]]);
  expect(store.summary).toMatchObject({ hired_count: { title: 'Hired', count: 4 } });
});

it('unfolds either the contact or the details of an applicant', async () => {
  await store.getList();
  store.handleContactPress(2);
  // Unfolding the details folds the contact, and pressing the same part again folds it too.
  store.handleDetailPress(2);
  expect(store.DATA[2]).toMatchObject({ showContact: false, showDetails: true });
  store.handleDetailPress(2);
  expect(store.DATA[2]).toMatchObject({ showContact: false, showDetails: false });
});
