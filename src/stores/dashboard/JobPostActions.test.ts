/*
 * Exercises what an employer can do with a job post (activate, deactivate, hide, unhide, boost)
 * through HomeStore and a simulated marketplace. Each test starts with a new store whose list is
 * loaded, and with the toast and the recorded requests cleared, so that it sees only its own
 * traces. A typical test makes the server fail or alter an answer, performs the action, and then
 * checks the requests sent, the list and what the employer is told. Much of the attention goes to
 * lost answers, where the store has to find out whether a change was made.
 */
import { callAPIs } from '@/api/callAPIs';
import { boostJobPost } from '@/api/endpoints/jobPosts';
import { AppConstants } from '@/core/AppConstants';
import { forgetAccountData } from '@/core/session/accountData';
import { storageKeys } from '@/core/session/keys';
import { toast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { storage } from '@/platform/storage';
import { useMarketplace } from '@marketplace/testing';
import { hurryTimers } from '../../../jest/hurryTimers';
import { signInAs } from '../../../jest/signInAs';
import { waitFor } from '../../../jest/waitFor';
import { HomeStore } from './HomeStore';
import { JOBPOST_ACTIVATE_ACTIONS as ACTIONS } from './JobPostActions';

hurryTimers();
const marketplace = useMarketplace();
const JOB_POSTING = '/api/employer/jobposting';
/**
 * The star stands for the id of the job post. This address is used both for polling a review and
 * for finding out whether a change was made after its answer got lost.
 */
const STATE = '/api/emp-ms/app/v1/jobposts/crud/state/*';
const ON_ACTIVATE = `${JOB_POSTING}/crud-actions/on-activate/`;
const BOOST = '/api/servicing/emp/boost';

let home: HomeStore;
beforeEach(async () => {
  signInAs(4211);
  home = new HomeStore();
  await home.callGetJobsAPI();
  toast.text = '';
  // Empties the array in place, so the marketplace goes on recording into the same one. The
  // requests for the list no longer count.
  marketplace.requests.length = 0;
});

// Ends the polling of reviews.
afterEach(forgetAccountData);

/**
 * Looks the job post up anew at each call, so that a test sees its current state even if the list
 * has changed in between.
 */
const job = (id: number) => home.data.find((item) => item.id === id);
const activation = { is_published: true, payment_method: 'online', plan: 3, promo_code: '', skip_checks: true };
const deactivation = { is_published: false, plan: 3 };
const activate = (id: number) => home.callActivateDeactivateJobsAPI(id, activation, false);
const deactivate = (id: number) => home.callActivateDeactivateJobsAPI(id, deactivation, true);
/**
 * The slash at the start of a part matters: "/activate/" matches neither "/de-activate/" nor
 * "/on-activate/", so activations are counted on their own.
 */
const sent = (part: string) => marketplace.requests.filter(({ path }) => path.includes(part));
const events = (name: string) => marketplace.state.events.filter((event) => JSON.stringify(event).includes(name));

it('activates a job post and announces it', async () => {
  home.toggleActivateDeactivateAlert(true);
  // Not awaited yet, because the alert has to close and the screen has to be blocked at once,
  // before the server answers.
  const done = activate(1003);
  expect(home).toMatchObject({ showActivateDeactivateAlert: false, isIntrusiveLoading: true });
  await done;
  // An array has to match in length too, so this also proves that a single request was sent. The
  // store adds `source` to the body itself.
  expect(sent('/activate/')).toMatchObject([{ method: 'PUT', body: { ...activation, source: 'app' } }]);
  expect(home).toMatchObject({
    isIntrusiveLoading: false,
    showActiveJobPostMessagePopup: true,
    activeJobPostMessageTitle: AppConstants.SENT_FOR_ACTIVATION,
    activeJobPostMessageMessage: '9876543210',
    postActiveJobPostPopupMessages: ['Keep your phone reachable'],
    boostJobId: 1003,
    showBoostDialogue: false,
  });
  expect(job(1003)?.dashboard_verification_status).toBe('under_review');
});

it('deactivates the job post that was tapped, even if the list has changed since', async () => {
  // An action that would stop an activation must not stop a deactivation.
  const refused = job(1002);
  if (refused) refused.on_activate_pressed_action = ACTIONS.RECHARGE_REDIRECT;
  // Moves the cards after it up by one, so a position remembered from before would now point to
  // the wrong job post.
  home.removeJobCard(1001);
  await deactivate(1002);
  expect(sent('/de-activate/')).toMatchObject([{ path: `${JOB_POSTING}/de-activate/1002`, method: 'POST' }]);
  expect(home.activeJobPostMessageTitle).toBe(AppConstants.SENT_FOR_DEACTIVATION);
  // 1004 isn't touched here and was under review already. Only 1002 may join it.
  expect(home.data.filter((item) => item.dashboard_verification_status === 'under_review')).toMatchObject([
    { id: 1002 },
    { id: 1004 },
  ]);
  // The survey is loaded in the background after the deactivation, so it isn't there yet when the
  // call resolves.
  await waitFor(() => expect(home).toMatchObject({ npsEvent: 'deactivate_job', showNPSv2: true }));
});

// Each row gives the action stored on the job post, the fields it should change and the toast. A
// low balance and an expired plan open dialogs, whereas both kinds of limit only show the same
// toast.
it.each([
  [ACTIONS.RECHARGE_REDIRECT, { showReasonDialog: true, showReasonTitle: 'Insufficient Wallet Balance' }, ''],
  [ACTIONS.CORPORATE_PLAN_EXPIRED_POPUP, { showCorporateExipryDialog: true, company_name: 'Blue River Foods' }, ''],
  [ACTIONS.FREE_LIVE_LIMIT_POPUP, {}, AppConstants.LIVE_LIMIT_EXCEEDED],
  [ACTIONS.LIVE_LIMIT_POPUP, {}, AppConstants.LIVE_LIMIT_EXCEEDED],
])(
  'does not activate a job post whose action is %s, unless a reload shows another one',
  async (action, state, text) => {
    job(1003)!.on_activate_pressed_action = action;
    // The action is asked for again before each activation. While that fails, the one stored on
    // the job post decides.
    marketplace.fail(ON_ACTIVATE);
    await activate(1003);
    expect(home).toMatchObject({ ...state, isIntrusiveLoading: false });
    expect(toast.text).toBe(text);
    expect(sent('/activate/')).toEqual([]);

    marketplace.recover();
    await activate(1003);
    // One reload per attempt: the first failed, and the second brought an action that allows the
    // activation.
    expect(sent(ON_ACTIVATE)).toMatchObject([{}, { body: { jobpost_ids: [1003] } }]);
    expect(sent('/activate/')).toHaveLength(1);
  },
);

const { NO_INTERNET, SOMETHING_WENT_WRONG } = AppConstants;
// The actions are wrapped in functions because the table is built before `home` is assigned.
it.each([
  ['an activation', () => activate(1003), `${JOB_POSTING}/activate/1003`, 'Not now', 'api_activate_deactivate_failure'],
  [
    'hiding',
    () => home.callHideJobAPI(1003),
    `${JOB_POSTING}/hide/1003`,
    SOMETHING_WENT_WRONG,
    'api_hide_jobs_failure',
  ],
  [
    'unhiding',
    () => home.callUnHideJobAPI(1003),
    `${JOB_POSTING}/unhide/1003`,
    SOMETHING_WENT_WRONG,
    'api_unhide_jobs_failure',
  ],
])('keeps the list as it was if %s fails', async (_, act, path, refusal, event) => {
  // The suggestion is added to the list after it has loaded. Without this wait it could arrive
  // after the copy was taken and look like a change made by the failed action.
  await waitFor(() => expect(home.data[0]?.should_show_suggestion).toBe(true));
  const before = JSON.stringify(home.data);
  // Here the server answers with a refusal. Its own words are shown for an activation, but a
  // general message for hiding and unhiding.
  marketplace.fail(path, { body: { error: 'Not now' } });
  await act();
  expect(toast.text).toBe(refusal);
  await waitFor(() => expect(events(event)).toHaveLength(1));

  // This time no answer comes at all, so the store has to tell a change that wasn't made from one
  // whose outcome is unknown.
  marketplace.fail(path, { drop: true });
  await act();
  // The service can tell whether a job post is active, but not whether it is hidden.
  expect(toast.text).toBe(path.includes('activate') ? NO_INTERNET : AppStrings.not_known_if_done);
  expect(home).toMatchObject({ isIntrusiveLoading: false, showActiveJobPostMessagePopup: false });
  expect(JSON.stringify(home.data)).toBe(before);
});

it('finds out whether a change was made if its answer got lost', async () => {
  // `lost` lets the server make the change but drops its answer, whereas the 504 below comes
  // without a change. To the app both look alike until it asks for the state of the job post.
  marketplace.fail(`${JOB_POSTING}/activate/1003`, { lost: true });
  marketplace.fail(`${JOB_POSTING}/de-activate/1002`, { status: 504 });
  await Promise.all([activate(1003), deactivate(1002)]);
  expect(home.activeJobPostMessageTitle).toBe(AppConstants.SENT_FOR_ACTIVATION);
  expect(toast.text).toBe('Something went wrong');
  expect([1003, 1002].map((id) => job(id)?.dashboard_verification_status)).toEqual(['under_review', 'active']);
  // With the state out of reach as well, the app can't claim either outcome.
  marketplace.fail(STATE);
  await deactivate(1002);
  expect(toast.text).toBe(AppStrings.not_known_if_done);
  // Two deactivations failed, and the activation whose answer was lost isn't logged as a failure,
  // because it turned out to have worked.
  await waitFor(() => expect(events('api_activate_deactivate_failure')).toHaveLength(2));
  // The deactivation still gets its 504, so the reported state alone turns it into a success.
  marketplace.fail(STATE, { body: { job_post_state: 'under review' } });
  await deactivate(1002);
  expect(home.activeJobPostMessageTitle).toBe(AppConstants.SENT_FOR_DEACTIVATION);
});

it('hides a job post, and announces that an active one was deactivated', async () => {
  await home.callHideJobAPI(1003);
  expect(toast.text).toBe('Telecaller job is now hidden');
  expect(home.showActiveJobPostMessagePopup).toBe(false);
  // 1002 was active, so hiding it also takes it offline, and the popup says so. 1003 wasn't, and
  // got just the toast.
  await home.callHideJobAPI(1002);
  expect(home).toMatchObject({
    showActiveJobPostMessagePopup: true,
    activeJobPostMessageTitle: AppConstants.SENT_FOR_DEACTIVATION,
  });
  // Undefined only if both are gone, since either one that was left would be the result.
  expect(job(1002) ?? job(1003)).toBeUndefined();
});

it('hides a job post that needs a plan, and removes its card only after that', async () => {
  // These cards are kept apart from `home.data`, so the test puts one there itself.
  home.jobPosts.items = [
    { id: 1002, job_card: { type: 'draft', cta: { primary: { on_click: 'recharge_redirect' } } } },
  ];
  marketplace.fail(`${JOB_POSTING}/hide/1002`);
  await home.callHideJobById(1002, 'Tailor');
  expect(home.jobPosts.items).toHaveLength(1);
  marketplace.recover();
  await home.callHideJobById(1002, 'Tailor');
  expect(toast.text).toBe('Tailor job is now hidden');
  expect(home.jobPosts.items).toEqual([]);
});

it.each([
  ['a job post', () => home.callHideJobAPI(1003), null],
  ['a job post that needs a plan', () => home.callHideJobById(1003, 'Telecaller'), null],
  ['another job post', () => home.callHideJobAPI(1002), '1003'],
])('forgets which job post is to open after a payment only if that one is hidden: %s', async (_, hide, kept) => {
  // Stored as text, while the actions take a number, so the ids have to be compared in the same
  // form.
  await storage.set(storageKeys.CHOOSE_PLAN_DRAFT, '1003');
  await hide();
  expect(await storage.get(storageKeys.CHOOSE_PLAN_DRAFT)).toBe(kept);
});

it('shows hidden job posts again until none is left', async () => {
  await home.applyFilter({ header: 'Hidden Jobs', isSelected: false, value: 'hidden' });
  // The loop reads `home.data` once. If a removal shortened this same array in place, the loop
  // would skip the next job post.
  for (const { id } of home.data) await home.callUnHideJobAPI(id);
  expect(toast.text).toMatch(/ job is now visible$/);
  expect(home).toMatchObject({ data: [], showErrorValue: 1, showHeader: true, showTryAgain: false });
});

it('boosts a job post while boosts are left', async () => {
  // A failed request for an activation must not close a sheet that was opened later.
  marketplace.fail(`${BOOST}/availability`, { status: 500, delay: 100 });
  const older = home.getBoostStatus(1001, false);
  // The older request has to reach the server before `recover`, or it would succeed instead of
  // failing late.
  await waitFor(() => expect(sent('/availability')).toHaveLength(1));
  marketplace.recover();
  await home.getBoostStatus(1001);
  // By now the older request has failed, and the sheet opened by the newer one must still be
  // there.
  await older;
  expect(home).toMatchObject({ showBoostDialogue: true, boostData: { is_allowed: true, boosts_left: 2 } });
  // Two calls at once, as from a double tap, must use one boost only.
  await Promise.all([home.handleBoost(), home.handleBoost()]);
  expect(toast.text).toBe('Boosted successfully');
  expect(home).toMatchObject({ showBoostDialogue: false, boostData: null, boostJobId: null, statusLoading: false });
  expect(sent('/boost/1001')).toMatchObject([{ body: { source: 'manual_boost', channel: 'app' } }]);
  marketplace.fail(`${BOOST}/1001`, { lost: true });
  await home.getBoostStatus(1001);
  // Set after the sheet was opened, which needs this address. Now neither the boost nor the number
  // left gets through, so the outcome stays unknown.
  marketplace.fail(`${BOOST}/availability`);
  await home.handleBoost();
  expect(toast.text).toBe(AppStrings.not_known_if_done);
});

it('uses only one boost if the answer gets lost or the request arrives late', async () => {
  // Enough for all the boosts below, so none is refused because they have run out.
  marketplace.state.employers.find(({ userId }) => userId === 4211)!.boostsLeft = 5;
  const boost = async (id: number) => {
    await home.getBoostStatus(id);
    await home.handleBoost();
  };
  // The server makes the boost, so the number left falls from 5 to 4. The store can tell from this
  // that it worked, although the answer never came.
  marketplace.fail(`${BOOST}/1001`, { lost: true });
  await boost(1001);
  expect(toast.text).toBe('Boosted successfully');

  marketplace.fail(`${BOOST}/1002`, { drop: true });
  await boost(1002);
  expect(toast.text).toBe(AppStrings.not_known_if_done);
  marketplace.recover();
  // Goes around the store to play the request that seemed lost and reaches the server late.
  await callAPIs(boostJobPost(1002, { source: 'manual_boost', channel: 'app' }));
  marketplace.requests.length = 0;
  // The number left has dropped since the unanswered attempt, so that boost counts as made and no
  // second one is sent.
  await boost(1002);
  expect(toast.text).toBe('Boosted successfully');
  expect(sent('/boost/1002')).toEqual([]);

  // If the number of boosts is unknown, a lost boost doesn't lead to a question about another job post.
  marketplace.fail(`${BOOST}/availability`, { body: { is_allowed: true } });
  marketplace.fail(`${BOOST}/1001`, { drop: true });
  await boost(1001);
  await boost(1002);
  // Exactly one request for 1002: the open question about 1001 must not keep it from being
  // boosted.
  expect([toast.text, sent('/boost/1002')]).toEqual(['Boosted successfully', [expect.anything()]]);
});

it.each([
  ['shows an error if', true, SOMETHING_WENT_WRONG],
  ['shows no error after an activation if', false, ''],
])('%s the boosts fail to load', async (_, show, text) => {
  marketplace.fail(`${BOOST}/availability`);
  await home.getBoostStatus(1001, show);
  expect(toast.text).toBe(text);
  expect(home).toMatchObject({ showBoostDialogue: false, statusLoading: false });
});

// Each row gives the server's answer, the number of polls and the final status. A final state ends
// the polling after one call and is stored with an underscore, so "rejected wallet" becomes
// "rejected_wallet". An unfinished review is asked about six times in half a minute, roughly every
// five seconds, and leaves the status as it was.
it.each([
  ['ends after the review', { job_post_state: 'rejected wallet', rejection_reason: 'x' }, 1, 'rejected_wallet'],
  ['stops after half a minute', { job_post_state: 'under review' }, 6, 'active'],
])('polls the state of a job post under review: %s', async (_, body, calls, state) => {
  marketplace.fail(STATE, { body });
  await home.refreshJobPostStatusv2(1001);
  expect(sent('/crud/state/')).toHaveLength(calls);
  // However the polling ends, the permitted action and the extra account data are loaded once
  // afterwards, not at each poll.
  expect(sent('/crud-actions/on-activate')).toHaveLength(1);
  expect(sent('/employer-configuration/extra')).toHaveLength(1);
  expect(job(1001)?.dashboard_verification_status).toBe(state);
});
