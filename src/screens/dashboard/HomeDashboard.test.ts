/*
 * Drives the dashboard of the home through opening, first sight, focus, taps and closing, against
 * a simulated job service. The tests compare the requests that were sent, the state of the store
 * and the screens that were opened. Each test starts signed in as employer 4212 with a new
 * dashboard, and some then sign in as 4218. Reloads are proven by counting list requests, so
 * several tests empty the log or note the count first. Flags in `AppConstants` are global: a test
 * sets them to mark data as outdated, and the code under test has to clear them at the right
 * moment.
 */
import { waitFor } from '@testing-library/react-native';
import { doubts } from '@/api/doubts';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { forgetAccountData } from '@/core/session/accountData';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import * as toasts from '@/core/showToast';
import { getStore } from '@/core/stores/useStore';
import { pause } from '@/core/utility/pause';
import { attribution } from '@/platform/attribution';
import * as crashReports from '@/platform/crashReports';
import { secureStorage } from '@/platform/secureStorage';
import { storage } from '@/platform/storage';
import { askForOrder } from '@/stores/checkout/orderStatus';
import { ordersInDoubt } from '@/stores/checkout/ordersInDoubt';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { draftKind } from '@/stores/dashboard/JobPostListItem';
import { DeleteDraft } from '@/stores/jobForm/DeleteDraft';
import { aboutPost, openForms, unfinishedPosts } from '@/stores/unfinishedPosts/unfinishedPosts';
import { createOrder, settleOrder } from '@marketplace/records/orders';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { untilAnswered } from '../../../jest/untilAnswered';
import { HomeDashboard } from './HomeDashboard';

/**
 * `requests` logs what the app has sent, and `state` holds the records behind the answers. `fail`
 * makes matching paths fail or answer late until `recover` is called.
 */
const marketplace = useMarketplace();
/**
 * Replaced for the whole file, so that taps open no real screen. The recorded calls are cleared
 * before each test.
 */
const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue();
let homeStore = getStore(HomeStore);
// Runs before the hook below, which builds the dashboard on this store. Swapped, the dashboard
// would get the store of the previous test if `getStore` returns another one by then.
beforeEach(() => {
  homeStore = getStore(HomeStore);
});
let dashboard: HomeDashboard;

beforeEach(() => {
  signInAs(4212);
  navigate.mockClear();
  AppConstants.PAYMENT_SOURCE = '';
  dashboard = new HomeDashboard(homeStore);
});
// Closing comes first: it sets `isOpen` to false, so that answers still under way don't start
// further loads for an account that is being forgotten.
afterEach(() => {
  dashboard.close();
  forgetAccountData();
});

/**
 * Matches any part of the path. 'activate/7' therefore counts both '/activate/7' and
 * '/de-activate/7', and a leading slash is needed to tell them apart.
 */
const calls = (part: string) => marketplace.requests.filter(({ path }) => path.includes(part));
/** Number of requests for the job list. */
const lists = () => calls('/jobposting/jobposts').length;
/** The titles of the listed drafts. */
const drafts = () =>
  homeStore.data.filter(({ job_card }) => job_card?.type !== 'default').map(({ job_title }) => job_title);
/**
 * A posted job that isn't in the loaded list. The handlers get the item itself, so they can be
 * tested without loading anything.
 */
const unlisted = { id: 7, job_title: 'Cook', job_card: { type: 'default' } };

// The employer is 4212, so the digit that counts is 2. The list must hold it as a number: ['2']
// doesn't match, which rules out a loose comparison. A missing list and a missing experiment both
// lead to the old screen.
it.each([
  ['its last digit is listed', { control: [3, 2] }, true],
  ['its last digit is listed as a text', { control: ['2'] as never }, false],
  ['another digit is listed', { control: [3] }, false],
  ['the experiment has no list', {}, false],
  ['the experiment is not known', null, false],
])('opens the right candidate screen for an employer if %s', (_, config, isOneJobPost) => {
  AppConstants.DATABASE_PAGE_EXPERIMENT_CONFIG = config;
  dashboard.onViewCandidatePress(unlisted);
  dashboard.onResponseClick(unlisted);
  dashboard.onMissedCallCLick(unlisted);
  // Both screens get the page number, 1 for the candidates and 0 for the responses. Only the
  // screen for one job post also gets the filter for missed calls; for the other one, a missed
  // call opens the same page as a response.
  const opened = (page: number, filter = {}) =>
    isOneJobPost
      ? ['ViewCandidatesNew', expect.objectContaining({ id: 7, jobTitle: 'Cook', item: unlisted, page, ...filter })]
      : ['DatabasePage', { jobpost_id: 7, tab: page }];
  expect(navigate.mock.calls).toEqual([opened(1), opened(0), opened(0, { params: { missed_call: true } })]);
});

it('shows that the plan has expired instead of changing a job post or opening the plans', () => {
  UserConfigurationModel.response = { user_id: 4214, employer_type: 'corporate_expired' };
  dashboard.onActiveDeactivePress(true, unlisted);
  dashboard.onShowRechargePopup();
  expect(homeStore).toMatchObject({ showCorporateExipryDialog: true, showActivateDeactivateAlert: false });
  expect(navigate).not.toHaveBeenCalled();

  // This mark on the job post takes precedence over the expired plan, so the confirmation opens
  // after all.
  dashboard.onActiveDeactivePress(true, { ...unlisted, should_override_redirect_to_recharge_on_activation: true });
  expect(homeStore.showActivateDeactivateAlert).toBe(true);
});

it('activates and deactivates the confirmed job post, and reports activations to the install attribution', async () => {
  const track = jest.spyOn(attribution, 'trackEvent').mockReturnValue();
  UserConfigurationModel.response = {
    user_id: 4212,
    employer_type: 'wallet',
    employer_configuration: { wallet_balance: 51 },
  };
  // The confirmation takes no argument. It acts on the job post and the direction of the last tap,
  // so each pass has to tap before it confirms.
  for (const isActive of [true, false]) {
    dashboard.onActiveDeactivePress(isActive, { ...unlisted, plan: 3 });
    dashboard._activateDeactiveJob();
  }
  // Counts one request of each direction, because the shorter path is part of both.
  await waitFor(() => expect(calls('activate/7')).toHaveLength(2));
  const activation = { is_published: true, payment_method: 'offline_pending', promo_code: '', skip_checks: true };
  expect(calls('/de-activate/7')).toMatchObject([{ body: { is_published: false, plan: 3, source: 'app' } }]);
  expect(calls('/activate/7')).toMatchObject([{ body: { ...activation, plan: 3, source: 'app' } }]);
  // Exactly one event for two confirmed changes: the deactivation must not be reported.
  expect(track.mock.calls).toEqual([['job_activated', { job_id: 7 }]]);
});

// The columns are the reason, whether top-ups are sold, and whether one is offered. An offer needs
// both the exceeded limit and top-ups on sale; either alone isn't enough.
it.each([
  [AppConstants.CORPORATE_LIMIT_EXCEED_CHECK, true, true],
  [AppConstants.CORPORATE_LIMIT_EXCEED_CHECK, false, false],
  ['salary_check', true, false],
])(
  'explains the rejection "%s"; with top-ups on sale (%s) it offers one: %s',
  (rejection_reason, isSold, isOffered) => {
    dashboard.topUpEnabled = isSold;
    dashboard.onReasonClick({ ...unlisted, rejection_reason, rejection_reason_text: 'Because' });
    expect(homeStore).toMatchObject({ showReasonDialog: true, showReasonTitle: 'Rejection Reason' });
    expect(dashboard.showTopUpOnRejectionModal).toBe(isOffered);
  },
);

// The second text is cut off and can't be parsed. It must be reported once and leave the company
// name empty, while a readable account causes no report.
it.each([
  ['the stored account until it is loaded', JSON.stringify({ user_id: 4212, company_name: 'Lotus' }), 'Lotus', 0],
  ['no account if the stored one is unreadable', '{"user_id":', '', 1],
])('shows %s, and no tooltip after a sign-in by link', async (_, text, company_name, reports) => {
  const report = jest.spyOn(crashReports, 'captureException').mockReturnValue();
  await secureStorage.set(storageKeys.USER_DATA, text);
  AppConstants.DONT_SHOW_TOOL_TIP = true;
  // With the account request failing, the company name can only come from the storage.
  marketplace.fail('*/employer-configuration*');
  dashboard.open();
  dashboard.onFirstSeen();
  // The mark is good for one opening. It is cleared within `onFirstSeen` itself, so this needs no
  // waiting.
  expect(AppConstants.DONT_SHOW_TOOL_TIP).toBe(false);
  await waitFor(() => {
    expect(homeStore.userConfig.company_name).toBe(company_name);
    expect(report).toHaveBeenCalledTimes(reports);
  });
  expect(homeStore.showToolTip).toBe(false);
  report.mockRestore();
});

it('leaves connections for the next screen while the account is loading', async () => {
  // Counts the requests that have to wait for the account, in a fixed order, so that one
  // comparison covers all four.
  const later = () =>
    ['/profile/navbar', '/document-banner-details', '/update/dialog', '/fresh-works-configuration'].map(
      (path) => calls(path).length,
    );
  // The delay gives time to look at the waiting requests. The failure shows that they start once
  // the account has an outcome, even a bad one, because `account` then resolves to false instead
  // of rejecting.
  marketplace.fail('*/employer-configuration*', { status: 500, delay: 200 });
  dashboard.open();
  dashboard.onFirstSeen();
  // This request doesn't wait for the account. Once it is logged, the opening is under way, and
  // the zeros below mean that the others are held back, not that nothing has started.
  await waitFor(() => expect(calls('/get-db-monetization-status')).toHaveLength(1));
  expect(later()).toEqual([0, 0, 0, 0]);
  await waitFor(() => expect(later()).toEqual([1, 1, 1, 1]));
  expect(calls('/refund/config')).toHaveLength(1);
});

it('loads the account only once at a time, however often the home or a contact needs it', async () => {
  marketplace.fail('*/employer-configuration*', { status: 500, delay: 200 });
  dashboard.open();
  // None of these is awaited, so all three are made while the first load is still running.
  for (let reloads = 0; reloads < 3; reloads++) void homeStore.reloadAccount();
  await untilAnswered();
  // Four demands lead to two requests: the load of the opening, and a single one that the three
  // reloads share.
  expect(calls('/employer-configuration/extra')).toHaveLength(2);
});

it('shows the new balance as soon as the employer asks for it, although other requests hang', async () => {
  marketplace.fail('*/employer-configuration*', { delay: 3000 });
  dashboard.open();
  // Turned into a text so that the race at the end can tell whether this reload has ended.
  const hanging = homeStore.reloadAccount().then(() => 'answered');
  await waitFor(() => expect(calls('/employer-configuration/extra')).toHaveLength(1));
  // Affects only new requests. The account request that is already under way goes on hanging,
  // which is what the pull has to get past.
  marketplace.recover();
  marketplace.fail('*/refund/config', { delay: 3000 });
  marketplace.fail('*/expiring-wallet', { delay: 3000 });
  marketplace.state.employers.find(({ userId }) => userId === 4212)!.walletBalance = 1200;
  dashboard._handleOnRefresh();
  await waitFor(() => expect(homeStore.isUserConfigLoading).toBe(false));
  expect(UserConfigurationModel.response.employer_configuration?.wallet_balance).toBe(1200);
  // A race with a plain value doesn't wait: it yields 'hanging' unless the reload has already
  // ended. So the new balance has arrived while the older reload is still pending.
  expect(await Promise.race([hanging, 'hanging'])).toBe('hanging');
  // The next test waits until all requests are answered.
  marketplace.recover();
});

it('doesn’t load the account for a focus if the employer has logged out meanwhile', async () => {
  marketplace.fail('*/employer-configuration*', { delay: 100 });
  dashboard.open();
  // Has to wait for the load of the opening, so the logout below happens before its own request is
  // sent. The single request counted at the end is that of the opening.
  void homeStore.reloadAccount();
  forgetAccountData();
  LoginModel.setDataWithoutFlagSmith(null);
  await untilAnswered();
  expect(calls('/employer-configuration/extra')).toHaveLength(1);
});

it('stores which draft needs a plan before the plans open', async () => {
  let noted = storage.get(storageKeys.CHOOSE_PLAN_DRAFT);
  // Reads the storage at the very moment of the navigation. A read after the tap would also pass
  // if the draft were stored too late for the plans to find it.
  navigate.mockImplementationOnce(() => {
    noted = storage.get(storageKeys.CHOOSE_PLAN_DRAFT);
  });
  await dashboard.ctaClick({ id: 31, job_card: { type: 'draft', cta: { primary: { on_click: 'edit_draft' } } } });
  // Editing a draft stores nothing, so that the plans aren't tied to a draft that needs none.
  expect([await noted, navigate.mock.lastCall]).toEqual([null, ['FormMain', { draft_id: 31 }]]);

  dashboard.open();
  navigate.mockImplementationOnce(() => {
    noted = storage.get(storageKeys.CHOOSE_PLAN_DRAFT);
  });
  await dashboard.ctaClick({
    id: 32,
    job_card: { type: 'draft', cta: { primary: { on_click: 'recharge_redirect' } } },
  });
  // The id 32 comes back as the text '32', since the storage holds texts.
  expect([await noted, navigate.mock.lastCall]).toEqual(['32', ['PackageList', { showBack: true }]]);
  expect(AppConstants.PAYMENT_SOURCE).toBe(AppConstants.PAYMENT_FROM_CHOOSE_PLAN_DRAFT);
});

it('logs the opening of the app once, and resets the opened notification when it gets the focus', async () => {
  const opened = () => marketplace.state.events.filter((event) => JSON.stringify(event).includes('app_open'));
  await storage.set(storageKeys.NOTIF_REF, 'r1');
  dashboard.open();
  // Time for a write that the opening might have started. Without it, the check below could pass
  // merely because it comes too early.
  await pause(20);
  // The home may have opened below the plans that the notification has opened.
  expect(await storage.read(storageKeys.NOTIF_REF)).toBe('r1');
  dashboard.onFirstSeen();
  await dashboard.onFocus();
  expect(await storage.read(storageKeys.NOTIF_REF)).toBe('');
  await waitFor(() => expect(opened()).toHaveLength(1));
  // Another focus, a pull and a retry all reload data, but none of them is a new opening of the
  // app.
  await dashboard.onFocus();
  dashboard._handleOnRefresh();
  dashboard.onErrorRetryPress();
  await untilAnswered();
  expect(opened()).toHaveLength(1);
});

it('reloads the list after a job post was added, and lists and sends the drafts on the phone', async () => {
  await homeStore.callGetJobsAPI();
  marketplace.requests.length = 0;
  // Both marks are set before the opening, whose own load already brings the new job post. The
  // focus that follows must not request the list again, hence still 1.
  AppConstants.IS_JOB_ADDED_EDITED = true;
  AppConstants.REFETCH_JOBPOST_HOME = true;
  dashboard.open();
  await waitFor(() => expect(lists()).toBe(1));
  await dashboard.onFocus();
  expect(lists()).toBe(1);

  // Set again after the opening, so now the focus has to reload the list and clear the mark.
  AppConstants.IS_JOB_ADDED_EDITED = true;
  await dashboard.onFocus();
  expect(AppConstants.IS_JOB_ADDED_EDITED).toBe(false);
  await waitFor(() => expect(lists()).toBe(2));

  // A draft that so far exists only on the phone. Until the service gives it an id, it is listed
  // under its key, -5.
  unfinishedPosts.begin({ key: -5, draft_data: { jobTitle: 'Night cook' }, isSent: false });
  const nightCooks = () => homeStore.data.filter(({ job_title }) => job_title === 'Night cook').map(({ id }) => id);
  marketplace.fail('*/draft/new', { status: 400 });
  await dashboard.onFocus();
  // The rejected draft stays listed under its key. Nothing has reached the service, so the list
  // isn't requested and the count stays at 2.
  expect([nightCooks(), lists()]).toEqual([[-5], 2]);
  marketplace.recover();
  await dashboard.onFocus();
  // Now the draft was accepted: it has the id 504 of the service, replaces the entry -5 instead of
  // joining it, and causes one reload, the third. The focus after that finds nothing to send and
  // adds none.
  expect([nightCooks(), lists()]).toEqual([[504], 3]);
  await dashboard.onFocus();
  expect(lists()).toBe(3);

  marketplace.fail('*/draft/delete', { status: 500 });
  void DeleteDraft(504);
  await waitFor(() => expect(calls('/draft/delete')).toHaveLength(1));
  await homeStore.callGetJobsAPI();
  // The service still has the draft, since the deletion has failed, and returns it with the list.
  // It has to stay hidden nevertheless, and the next focus sends the deletion again.
  expect(nightCooks()).toEqual([]);
  marketplace.recover();
  await dashboard.onFocus();
  expect([nightCooks(), marketplace.state.drafts.some(({ id }) => id === 504)]).toEqual([[], false]);
});

it.each(['IS_JOB_ADDED_EDITED', 'REFETCH_JOBPOST_HOME'] as const)(
  'makes up for a failed reload (%s) at the next focus, without an error message',
  async (mark) => {
    const complaints = jest.spyOn(toasts, 'showToast').mockReturnValue();
    await homeStore.callGetJobsAPI();
    dashboard.open();
    // Two requests: the direct call above and the opening. Waiting for both keeps them out of the
    // counts in the loop.
    await waitFor(() => expect([lists(), homeStore.isLoading]).toEqual([2, false]));
    // Only a successful reload can bring this job post into the store, so finding 9001 later
    // proves that the list was really loaded.
    marketplace.state.jobPosts.unshift({ ...marketplace.state.jobPosts[0]!, id: 9001, employerId: 4212 });
    marketplace.fail('*/jobposting/jobposts*', { drop: true });
    AppConstants[mark] = true;
    // Several failures in a row, because a mark that is cleared at the first attempt would pass a
    // single one. The count has to grow at each focus.
    for (let focus = 0; focus < 3; focus++) {
      const before = lists();
      await dashboard.onFocus();
      await waitFor(() => {
        expect(lists()).toBeGreaterThan(before);
        expect(homeStore).toMatchObject({ isLoading: false, isRefreshing: false });
      });
    }
    expect(complaints).not.toHaveBeenCalled();
    complaints.mockRestore();
    marketplace.recover();
    await dashboard.onFocus();
    expect(homeStore.findJob(9001)).toBeDefined();

    // After the success the mark must be gone, or each focus would reload the list from now on.
    const settled = lists();
    await dashboard.onFocus();
    expect(lists()).toBe(settled);
  },
);

it('keeps new drafts listed, and deleted ones unlisted, until the list has reloaded after they were sent', async () => {
  marketplace.state.drafts = [{ id: 502, employerId: 4212, data: { jobTitle: 'Maid' } }];
  dashboard.open();
  await waitFor(() => expect([homeStore.isLoading, drafts()]).toEqual([false, ['Maid']]));
  marketplace.fail('*/jobposting/jobposts*', { drop: true });
  unfinishedPosts.begin({ draft_data: { jobTitle: 'Night cook' }, isSent: false });
  const { key } = unfinishedPosts.begin({ draft_id: 502, isSent: false, isDeleted: true });
  // The changes are sent at a focus, but the reload after them fails each time. The old list in
  // the store still has 'Maid' and lacks 'Night cook', so both changes have to be laid over it.
  for (let focus = 0; focus < 3; focus++) {
    await dashboard.onFocus();
    expect(drafts()).toEqual(['Night cook']);
  }
  // The deletion has reached the service and is no longer kept as unfinished, and yet the draft
  // stays unlisted above.
  expect(unfinishedPosts.get(key)).toBeUndefined();

  marketplace.recover();
  await dashboard.onFocus();
  expect(drafts()).toEqual(['Night cook']);
  // The service has lost the draft, as if it was deleted elsewhere. Once a fresh list says so, the
  // phone must not keep it listed on its own.
  marketplace.state.drafts = [];
  await homeStore.callGetJobsAPI();
  expect(drafts()).toEqual([]);
});

it('lists a changed draft once after it was posted or deleted elsewhere', async () => {
  const draft_data = { jobTitle: 'Maid' };
  marketplace.state.drafts = [{ id: 502, employerId: 4212, data: draft_data }];
  dashboard.open();
  await waitFor(() => expect(homeStore.isLoading).toBe(false));
  // Changes the draft from 'Maid' to 'Cook' on the phone. `known` holds the earlier content.
  unfinishedPosts.begin({ draft_id: 502, draft_data: { jobTitle: 'Cook' }, known: [draft_data], isSent: false });
  marketplace.state.drafts = [];
  await dashboard.onFocus();
  // From here on the list can't be reloaded, so the result depends on what the first focus has
  // left in the store and on the phone.
  marketplace.fail('*/jobposting/*', { drop: true });
  await dashboard.onFocus();
  // One entry with the new title: neither the old 'Maid' nor a second 'Cook'.
  expect(drafts()).toEqual(['Cook']);
});

it('keeps the loaded pages at a focus unless a change is missing in them', async () => {
  const pull = () => homeStore.getPaymentOffers(true);
  dashboard.open();
  await waitFor(() => expect(homeStore.isLoading).toBe(false));
  marketplace.fail('*/jobposting/jobposts*', { status: 500 });
  // The focus fails to reload, so the mark stays set. The successful pull after it has to clear
  // the mark, or the later focus would load the list once more.
  AppConstants.REFETCH_JOBPOST_HOME = true;
  await dashboard.onFocus();
  marketplace.recover();
  await pull();
  marketplace.fail('*/jobposting/jobposts*', { status: 500 });
  // A failed pull leaves the loaded list as it was. It doesn't make the list outdated, so the next
  // focus must not reload it.
  await pull();
  marketplace.recover();
  const settled = lists();
  await dashboard.onFocus();
  expect(lists()).toBe(settled);

  const pulled = pull();
  // Set while the pull is under way, whose answer may be older than this change. The mark has to
  // outlast the pull, so two requests are added: the pull and the reload at the focus.
  AppConstants.REFETCH_JOBPOST_HOME = true;
  await pulled;
  await dashboard.onFocus();
  expect(lists()).toBe(settled + 2);
});

describe('when the home comes to the front', () => {
  const HOUR = 3_600_000;
  const own = () => marketplace.state.jobPosts.filter(({ employerId }) => employerId === 4218);
  const waiting = () => own().find(({ waitsForPlan }) => waitsForPlan)!;
  // Ends payments in doubt from earlier tests, waits for a list that isn't empty, and then empties
  // the log and the toast. The counts in the tests below therefore start at 0 after the opening.
  const openHome = async () => {
    signInAs(4218);
    await doubts.endAll('payment for 7');
    dashboard.open();
    await waitFor(() => expect([homeStore.isLoading, homeStore.data.length > 0]).toEqual([false, true]));
    marketplace.requests.length = 0;
    toasts.toast.text = '';
  };
  // Creates the order at the service and notes it on the phone as unanswered, the state after a
  // checkout that never learned the outcome.
  const beginPayment = async () => {
    const { id } = createOrder(marketplace.state, { userId: 4218, offerId: '7', amount: 499 });
    await doubts.note('payment for 7', { order_id: id });
    return id;
  };
  // An order can be checked through either of two paths, so both are added up.
  const checks = () => calls('/get-payment-status/').length + calls('/crud/state/').length;

  it('tells once about a payment that has succeeded late, and reloads the list', async () => {
    await openHome();
    const order_id = await beginPayment();
    await dashboard.catchUp();
    // The order is still open: it was checked once, but there is nothing to tell and no reason to
    // reload the list.
    expect([checks(), lists(), toasts.toast.text]).toEqual([1, 0, '']);
    settleOrder(marketplace.state, order_id, 'success');
    // The first pass expects the message and one reload. The second expects silence and a count
    // that is still 1.
    for (const text of ['Payment Successful', '']) {
      toasts.toast.text = '';
      await dashboard.catchUp();
      // The order stays in doubt, so that the checkout asks before it sells the plan again.
      expect([lists(), toasts.toast.text, await doubts.of()]).toEqual([1, text, [expect.anything()]]);
    }
    expect(homeStore.data.some((item) => draftKind(item) === 'recharge_redirect')).toBe(false);
    // The dialog would sell another plan.
    expect(homeStore.show_rejection_modal).toBe(false);
  });

  it.each([
    ['when it reloads the account', false],
    ['although the account was already reloaded, after a contact with a candidate', true],
  ])('reloads the list after a payment on another device %s', async (_, isKnown) => {
    await openHome();
    // Comes soon after the opening, so it doesn't reload the account, but it sets `openedAt` back
    // to -Infinity. That lets the next `catchUp` reload the account at once instead of after 3
    // seconds.
    await dashboard.catchUp();
    settleOrder(
      marketplace.state,
      createOrder(marketplace.state, { userId: 4218, offerId: '7', amount: 499 }).id,
      'success',
    );
    // Here the account is already up to date before the home catches up. The payment must still
    // count as news for the list, which this reload alone doesn't request.
    if (isKnown) await homeStore.reloadAccount();
    expect(lists()).toBe(0);
    await dashboard.catchUp();
    await waitFor(() => expect([lists(), homeStore.isRefreshing]).toEqual([1, false]));
    expect(homeStore.data.some((item) => draftKind(item) === 'recharge_redirect')).toBe(false);
    await dashboard.catchUp();
    await untilAnswered();
    expect(lists()).toBe(1);
  });

  it('tells that the plan of a draft has been paid for meanwhile, before it opens the plans again', async () => {
    await openHome();
    const order_id = await beginPayment();
    const draft = homeStore.data.find(({ id }) => id === waiting().id)!;
    // The order isn't paid yet, so the plans open as usual.
    await dashboard.ctaClick(draft);
    expect(navigate).toHaveBeenCalledWith('PackageList', { showBack: true });
    settleOrder(marketplace.state, order_id, 'success');
    navigate.mockClear();
    await dashboard.ctaClick(draft);
    expect([navigate.mock.calls, toasts.toast.text, lists()]).toEqual([[], 'Payment Successful', 1]);
    // The payment was told and the list reloaded, so it no longer holds up the next tap, even with
    // the old item.
    await dashboard.ctaClick(draft);
    expect(navigate.mock.calls).toEqual([['PackageList', { showBack: true }]]);
  });

  it('sells no other plan after a late payment until the list has been reloaded', async () => {
    await openHome();
    const draft = homeStore.data.find(({ id }) => id === waiting().id)!;
    settleOrder(marketplace.state, await beginPayment(), 'success');
    marketplace.fail('*/jobposting/jobposts*');
    // Each tap tries the reload again, so the count equals the number of the tap. The plans stay
    // closed, because the list may still show a draft that is already paid for.
    for (const tap of [1, 2]) {
      toasts.toast.text = '';
      await dashboard.ctaClick(draft);
      expect([lists(), toasts.toast.text]).toEqual([tap, 'Payment Successful']);
    }
    marketplace.fail('*/jobposting/jobposts*', { delay: 100 });
    const tapped = dashboard.ctaClick(draft);
    await waitFor(() => expect(lists()).toBe(3));
    // Another reload replaces the one that the tap has begun.
    await Promise.all([tapped, homeStore.getPaymentOffers(true)]);
    // The paid order is settled only by a list that has arrived, here that of the replacing
    // reload.
    await waitFor(async () => expect(await ordersInDoubt.findPaid()).toEqual([]));
    // Four requests: two failed taps, the third tap and the reload that replaced it. None of the
    // taps has opened the plans.
    expect([lists(), navigate.mock.calls]).toEqual([4, []]);
  });

  it('reloads an outdated list after a payment before it opens the plans again', async () => {
    await openHome();
    const draft = homeStore.data.find(({ id }) => id === waiting().id)!;
    const { id } = createOrder(marketplace.state, { userId: 4218, offerId: '7', amount: 499 });
    const tap = async () => {
      navigate.mockClear();
      await dashboard.ctaClick(draft);
      return [lists(), navigate.mock.calls.length];
    };
    marketplace.fail('*/jobposting/jobposts*');
    AppConstants.REFETCH_JOBPOST_HOME = true;
    // The list is outdated, but no payment is known, so the tap opens the plans without a reload.
    expect(await tap()).toEqual([0, 1]);
    settleOrder(marketplace.state, id, 'success');
    // Lets the app learn that the order has succeeded. From here on, an outdated list matters
    // before a plan is sold.
    await askForOrder(id, {});
    expect([await tap(), toasts.toast.text]).toEqual([[1, 0], 'Something went wrong, please try again later.']);
    marketplace.recover();
    const post = own().find((one) => one.id === draft.id)!;
    // The reload succeeds, but the post still waits for a plan. The payment was for something
    // else, so the plans open.
    post.waitsForPlan = true;
    expect(await tap()).toEqual([2, 1]);

    post.waitsForPlan = false;
    AppConstants.REFETCH_JOBPOST_HOME = true;
    // This reload shows that the post no longer needs a plan, so the tap ends without opening the
    // plans.
    expect(await tap()).toEqual([3, 0]);

    AppConstants.REFETCH_JOBPOST_HOME = true;
    marketplace.fail('*/jobposting/jobposts*', { delay: 50 });
    const reload = homeStore.getPaymentOffers(true, true);
    const tapped = tap();
    // Request 4 is the first reload and 5 that of the tap. The tap has to be waiting for its own
    // reload before the sixth replaces it.
    await waitFor(() => expect(lists()).toBe(5));
    // This reload replaces that of the tap.
    await Promise.all([reload, tapped, homeStore.getPaymentOffers(true, true)]);
    expect([lists(), navigate.mock.calls.length]).toEqual([6, 0]);
  });

  it('checks the orders of two days', async () => {
    await openHome();
    await beginPayment();
    const [doubt] = await doubts.of();
    // The check at the top of the second pass covers the first: an order of 49 hours has caused no
    // request. The one of 47 hours lies within the two days and is checked once, which is asserted
    // after the loop.
    for (const hours of [49, 47]) {
      expect([checks(), lists()]).toEqual([0, 0]);
      doubts.change(doubt!, { began: Date.now() - hours * HOUR });
      await dashboard.catchUp();
    }
    expect([checks(), lists()]).toEqual([1, 0]);
  });

  it('offers "Boost" after a review in a list of one page, which is reloaded for that', async () => {
    const job = own().find(({ waitsForPlan }) => !waitsForPlan)!;
    job.state = 'under_review';
    await openHome();
    job.state = 'active';
    marketplace.fail('*/jobposting/jobposts*');
    // The reload fails, so the end of the review must not be forgotten. The next call repeats it,
    // which makes two requests.
    await dashboard.catchUp();
    marketplace.recover();
    await dashboard.catchUp();
    expect([lists(), homeStore.findJob(job.id)?.allow_boost]).toEqual([2, true]);
  });

  it('updates a job post after its review, but reloads the list if the wallet is empty or after an hour', async () => {
    const job = own().find(({ waitsForPlan }) => !waitsForPlan)!;
    Object.assign(job, { state: 'under_review', rejection: '' });
    // Makes the list longer than one page. A list of one page would be reloaded after a review, as
    // the test above shows, and here the single job post has to be updated without that.
    const others = Array.from({ length: 20 }, (_, index) => ({ ...job, id: 9200 + index, state: 'active' as const }));
    marketplace.state.jobPosts.push(...others);
    await openHome();
    await homeStore.callGetJobsAPI(true);
    marketplace.requests.length = 0;
    homeStore.toggleShowLowBalanceRejectDialog(false);
    // 'Posted' still shows as under review, while 'active' ends the review. Neither may request
    // the list.
    for (const [state, shown] of [
      ['Posted', 'under_review'],
      ['active', 'active'],
    ] as const) {
      job.state = state;
      await dashboard.catchUp();
      expect([lists(), homeStore.findJob(job.id)?.dashboard_verification_status]).toEqual([0, shown]);
    }
    // Puts the listed job post back under review, so that the next call asks for its state again.
    homeStore.changeJob(job.id, { dashboard_verification_status: 'under_review' });
    marketplace.state.jobPosts = marketplace.state.jobPosts.filter(({ id }) => id < 9200);
    Object.assign(job, { state: 'rejected_wallet', rejection: 'wallet_balance_low_check' });
    await dashboard.catchUp();
    // An empty wallet concerns more than this job post, so the list is reloaded, and the dialog
    // about the rejection opens.
    expect([lists(), homeStore.show_rejection_modal]).toEqual([1, true]);
    expect(homeStore.findJob(job.id)).toMatchObject({ dashboard_verification_status: 'rejected_wallet' });

    homeStore.toggleShowLowBalanceRejectDialog(false);
    // One millisecond more than an hour makes the list too old, which is a reason to reload it
    // even though no job post has changed.
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + HOUR + 1);
    await dashboard.catchUp();
    clock.mockRestore();
    // The service repeats the rejection until the wallet is filled.
    expect([lists(), homeStore.show_rejection_modal]).toEqual([2, false]);
    expect(calls('/payments/plans')).toHaveLength(2);

    await homeStore.applyFilter({ header: '', isSelected: false, value: 'active' });
    homeStore.toggleShowLowBalanceRejectDialog(false);
    AppConstants.IS_JOB_ADDED_EDITED = true;
    await dashboard.catchUp();
    await waitFor(() => expect(homeStore.findJob(job.id)).toBeDefined());
    // The reload after an edit returns the same rejection. It was already shown, so the dialog
    // stays closed.
    expect(homeStore.show_rejection_modal).toBe(false);
  });
});

it('removes the draft of a job that was posted without an answer, unless it is open in a form', async () => {
  const [post, ...others] = marketplace.state.jobPosts.filter(({ employerId }) => employerId === 4212);
  const written = { draft_data: { jobTitle: post!.form.job_title }, beyond: {} };
  const { key } = unfinishedPosts.begin({ ...written, draft_id: 501 });
  // `before` lists the other job posts, so the one with the same form counts as new. That is how
  // the app can tell that the unanswered posting has arrived.
  await doubts.note(aboutPost(key), { post: post!.form, before: others.map(({ id }) => id), written });
  // While a form has the draft open, both the draft and the doubt have to stay, or the form would
  // lose what it is editing.
  openForms.set(key, 'form');
  await dashboard.onFocus();
  expect(await unfinishedPosts.all()).toHaveLength(1);
  expect(await doubts.of()).toHaveLength(1);
  openForms.delete(key);
  // After an hour, a job post that looks the same may be another one.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_001);
  await dashboard.onFocus();
  expect(await unfinishedPosts.all()).toHaveLength(1);
  clock.mockRestore();
  // The form is closed and the clock is back within the hour, so the job post is recognised, and
  // the draft and the doubt go together.
  await dashboard.onFocus();
  expect([await unfinishedPosts.all(), await doubts.of()]).toEqual([[], []]);
});

it('closes the dialogs about a tapped job post when the dashboard closes', () => {
  dashboard.onHidePress(unlisted);
  dashboard.onActiveDeactivePress(true, unlisted);
  // Opened directly in the store, so that all three dialogs are open before the closing.
  homeStore.toggleHideAlert(true);
  dashboard.close();
  const { showHideUnhideSheet, showHideJobAlert, showActivateDeactivateAlert } = homeStore;
  expect([showHideUnhideSheet, showHideJobAlert, showActivateDeactivateAlert]).toEqual([false, false, false]);
});

it('changes nothing after it was closed', async () => {
  dashboard.open();
  AppConstants.REFETCH_JOBPOST_HOME = true;
  // Not awaited, so that the dashboard closes in the middle of the focus, before the outdated list
  // is requested.
  const focused = dashboard.onFocus();
  dashboard.close();
  await focused;
  // Time for late answers, which must find the dashboard closed and leave its fields at their
  // first values.
  await pause(300);
  expect(dashboard).toMatchObject({ supportNumber: null, topUpEnabled: false });
  expect(homeStore.showRequestNotificationPermission).toBe(false);
  // The one request is that of the opening. The mark asked for another, but `updateList` stops
  // once `isOpen` is false.
  expect(calls('/jobposting/jobposts')).toHaveLength(1);
});
