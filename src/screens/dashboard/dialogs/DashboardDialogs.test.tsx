/*
 * Renders `DashboardDialogs` with a real `HomeStore`, opens dialogs by setting fields of the
 * store, and presses their buttons. The results are read from the screen, the store, the logged
 * events and the navigation. Logging, navigation and the requests to hide or unhide are mocked.
 * The store is fetched again before each test, since `forgetAccountData` runs after each one.
 */
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppConstants } from '@/core/AppConstants';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { forgetAccountData } from '@/core/session/accountData';
import { getStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { localMidnight } from '@/core/utility/dates';
import { ActivateDeactivateaStore } from '@/stores/dashboard/ActivateDeactivateaStore';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { INSUFFICIENT_BALANCE } from '@/stores/dashboard/JobPostActions';
import type { DashboardState } from '../types';
import { DashboardDialogs } from './DashboardDialogs';
import { getRejectionMessage } from './getRejectionMessage';

let homeStore = getStore(HomeStore);
beforeEach(() => {
  homeStore = getStore(HomeStore);
});
/**
 * The mocked return value keeps the real functions from running. `clearAllMocks` below forgets
 * only the calls and leaves these replacements in place.
 */
const logEvent = jest.spyOn(AppAnalytics, 'logEvent').mockReturnValue();
const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue();

/**
 * Has no `created_at`, so the age is unknown by default, and no `visibility`, so the sheet leads
 * to hiding.
 */
const tapped = { id: 7, job_title: 'Cook', no_of_matched_candidates: 30 };
const state: DashboardState = {
  _jobId: 7,
  _jobTitle: 'Cook',
  _isActive: true,
  _model: tapped,
  _count: 30,
  _hideUnHideArray: [{ title: 'Hide Job', isSelected: false }],
  supportNumber: null,
  topUpEnabled: false,
  showTopUpOnRejectionModal: false,
  _activateDeactiveJob: jest.fn(),
};

// Opening the plans leaves `PAYMENT_SOURCE` set, which would otherwise carry over into the next
// test.
afterEach(() => {
  forgetAccountData();
  jest.clearAllMocks();
  AppConstants.PAYMENT_SOURCE = '';
});

const show = (dashboard: Partial<DashboardState> = {}, isHiredPlan = false) =>
  render(<DashboardDialogs homeStore={homeStore} dashboard={{ ...state, ...dashboard }} isHiredPlan={isHiredPlan} />);
const press = (text: string) => fireEvent.press(screen.getByText(text));

const hint = 'Most of our users complete their hiring in 3 days.';
/**
 * Formatted without a time, so the age in days doesn't depend on the hour of the run.
 */
const daysAgo = (days: number) => localMidnight(-days).toDateString();
it.each([
  ['Activate', 'an old job post', { _isActive: false, _model: { ...tapped, created_at: daysAgo(3) } }, []],
  ['Deactivate', 'a job post of today', { _model: { ...tapped, created_at: daysAgo(0) } }, [hint]],
  ['Deactivate', 'a job post of an unknown day', {}, [hint]],
  [
    'Deactivate',
    'an old job post',
    { _model: { ...tapped, created_at: daysAgo(3) } },
    [/won't be visible/, /any further calls/, /from 30 matching candidates/],
  ],
  [
    'Deactivate',
    'an old job post without candidates',
    { _count: 0, _model: { ...tapped, created_at: daysAgo(3) } },
    [/won't be visible/, /any further calls/],
  ],
])('asks for confirmation to %s %s', (action, _, dashboard, texts: (string | RegExp)[]) => {
  homeStore.toggleActivateDeactivateAlert(true);
  show(dashboard);
  screen.getByText(`Are you sure you want to ${action}\nCook?`);
  const all = [hint, /won't be visible/, /any further calls/, /matching candidates/];
  // Counts how many of the four known texts are on screen, so an unexpected one fails the test
  // too. For an old job post with a count of 0, exactly 2 of the 4 may be there.
  expect(all.filter((text) => screen.queryByText(text))).toHaveLength(texts.length);
  texts.forEach((text) => screen.getByText(text));
  press('YES');
  expect(state._activateDeactiveJob).toHaveBeenCalledTimes(1);
});

it('hides or unhides the job post that was tapped, even if the list has changed', () => {
  const hide = jest.spyOn(homeStore, 'callHideJobAPI').mockResolvedValue();
  const unhide = jest.spyOn(homeStore, 'callUnHideJobAPI').mockResolvedValue();
  homeStore.toggleHideUnhideSheet(true);
  const { rerender } = show();
  press('Hide Job');
  // The entry in the sheet only opens the confirmation. The request has to wait for YES.
  expect(hide).not.toHaveBeenCalled();
  press('YES');
  expect(hide.mock.calls).toEqual([[7]]);

  // The mocked request doesn't close the alert, so this is done by hand before the sheet opens
  // again.
  act(() => {
    homeStore.toggleHideAlert(false);
    homeStore.toggleHideUnhideSheet(true);
  });
  const hidden = {
    ...state,
    _model: { id: 8, visibility: 0 },
    _hideUnHideArray: [{ title: 'Unhide', isSelected: false }],
  };
  // The state now holds another job post, with a `visibility` of 0, so the request has to carry
  // the id 8 and not 7.
  rerender(<DashboardDialogs homeStore={homeStore} dashboard={hidden} />);
  press('Unhide');
  expect(unhide.mock.calls).toEqual([[8]]);
  // Unhiding skips the confirmation, so the alert must not have opened.
  expect(homeStore.showHideJobAlert).toBe(false);
  expect(logEvent.mock.calls).toEqual([['click_hide_job_on_dashboard'], ['click_hide_job_on_dashboard']]);
});

const low = 'click_on_low_balance_popup';
const topUp = { showTopUpOnRejectionModal: true };
// The columns are the title, the state, the hired plan, the buttons (first the one that closes,
// then the one that buys) and the number of events for each press. In the fourth row the buttons
// are those of a top-up, but the low balance title still causes the event. With the hired plan,
// neither the title nor the top-up counts.
it.each([
  ['Rejection Reason', {}, false, ['Ok'], 0],
  ['Rejection Reason', topUp, false, ['Close', 'Top-up now'], 0],
  [INSUFFICIENT_BALANCE, {}, false, ['Recharge Later', 'Recharge Now'], 1],
  [INSUFFICIENT_BALANCE, topUp, false, ['Close', 'Top-up now'], 1],
  [INSUFFICIENT_BALANCE, {}, true, ['Ok'], 0],
])(
  'a dialog titled "%s" with the state %j (hired plan: %s) has the buttons %j',
  (title, dashboard, isHiredPlan, [close = '', buy], events) => {
    homeStore.toggleReasonDialog(true, title, 'Because');
    show(dashboard, isHiredPlan);
    press(close);
    expect(homeStore).toMatchObject({ showReasonDialog: false, showReasonTitle: '', showReasonMessage: '' });
    // `slice(0, events)` turns the 0 or 1 of the table into an empty list or a list with this one
    // event.
    expect(logEvent.mock.calls).toEqual([[low, { click_type: 'negative' }]].slice(0, events));
    // With a single button, `buy` is undefined and there is no purchase to check.
    if (!buy) return;

    act(() => homeStore.toggleReasonDialog(true, title, 'Because'));
    press(buy);
    expect(homeStore.showReasonDialog).toBe(false);
    expect(navigate).toHaveBeenCalledWith('PackageList', { showBack: true });
    expect(AppConstants.PAYMENT_SOURCE).toBe(AppConstants.PAYMENT_FROM_RECHARGE_POPUP);
    // Skips the event of the first press. With `events` at 1, the calls are negative and positive,
    // and `slice(1)` leaves the positive one.
    expect(logEvent.mock.calls.slice(events)).toEqual([[low, { click_type: 'positive' }]].slice(0, events));
  },
);

// The chat needs an employer who has paid, a dialog without a purchase button and a dashboard
// without the hired plan. Each row with a 0 breaks exactly one of these conditions.
it.each([
  ['who pays', 'Rejection Reason', true, {}, false, 1],
  ['who doesn’t pay', 'Rejection Reason', false, {}, false, 0],
  ['who has to recharge', INSUFFICIENT_BALANCE, true, {}, false, 0],
  ['who has to top up', 'Rejection Reason', true, topUp, false, 0],
  ['with the hired plan', 'Rejection Reason', true, {}, true, 0],
])(
  'offers an employer %s a chat about the reason: %s',
  (_, title, has_user_paid_currently, dashboard, isHiredPlan, chats) => {
    UserConfigurationModel.response = { user_id: 4211, has_user_paid_currently };
    homeStore.toggleReasonDialog(true, title, 'Because');
    show(dashboard, isHiredPlan);
    expect(screen.queryAllByText('Chat with us')).toHaveLength(chats);
    if (!chats) return;
    press('Chat with us');
    expect(logEvent).toHaveBeenLastCalledWith('click_on_contest_chat');
    expect(homeStore.showReasonDialog).toBe(false);
  },
);

it.each([
  ['consultancy_doubt', /detected your company as consultancy/],
  ['wallet_balance_low_check', /account balance is low/],
  ['salary_check', 'Too low'],
  [undefined, 'Too low'],
])('explains the rejection "%s"', (rejection_reason, text) => {
  const message = getRejectionMessage({ id: 7, rejection_reason, rejection_reason_text: 'Too low' }, state);
  homeStore.toggleReasonDialog(true, 'Rejection Reason', message);
  show();
  screen.getByText(text);
  // The type of the expected text tells the cases apart. The rows with a pattern are explanations
  // with 2 links, while the rows with a string show `rejection_reason_text` without links.
  expect(screen.queryAllByRole('link')).toHaveLength(typeof text === 'string' ? 0 : 2);
});

it('shows other dialogs only after the one about a low balance, except with the hired plan', () => {
  // Joins those of the three texts that are visible, so each comparison also proves that the
  // others are absent.
  const shown = () =>
    ['Job Post Rejected!!', 'Because', 'New version'].filter((text) => screen.queryByText(text)).join();
  homeStore.show_rejection_modal = true;
  homeStore.showUpdateDialog = true;
  homeStore.updateDialogResponse = { title: 'New version' };
  const { rerender } = show();
  expect(shown()).toBe('Job Post Rejected!!');
  rerender(<DashboardDialogs isHiredPlan homeStore={homeStore} dashboard={state} />);
  // The hired plan skips the rejection dialog, and the update dialog waits as long as
  // `showReasonDialog` is null, so nothing is visible.
  expect(shown()).toBe('');
  act(() => homeStore.toggleReasonDialog(true, 'Reason', 'Because'));
  expect(shown()).toBe('Because');
  // Closing sets the flag to false and not back to null, which is what lets the update dialog
  // through.
  act(() => homeStore.toggleReasonDialog(false));
  expect(shown()).toBe('New version');

  act(() => homeStore.toggleReasonDialog(true, 'Reason', 'Because'));
  rerender(<DashboardDialogs homeStore={homeStore} dashboard={state} />);
  press('Recharge Later');
  // The reason was held back by the rejection dialog and appears once that is closed. The update
  // dialog goes on waiting, as `showReasonDialog` is now true.
  expect(shown()).toBe('Because');
});

it('announces an activation in the current language, and logs a deactivation once without a dialog', async () => {
  await AppStrings.setLanguage('hi');
  // Read after the switch of the language, so the search below fails if the dialog still uses the
  // earlier strings.
  const title = AppStrings.job_post_sent_for_ac;
  Object.assign(homeStore, {
    showActiveJobPostMessagePopup: true,
    hasActivated: false,
    activeJobPostMessageMessage: '9876543210',
    show_feedback: true,
  });
  // The first mount closes the popup in the store, so the second render has nothing to mount. This
  // is why the event is expected only once.
  show().unmount();
  show();
  expect(screen.queryByRole('button')).toBeNull();
  expect(getStore(ActivateDeactivateaStore)).toMatchObject({ isFromActivate: false, jobPostId: 7 });
  expect(logEvent.mock.calls).toEqual([['land_on_deactivate_feedback']]);

  act(() => {
    homeStore.hasActivated = true;
    homeStore.toggleActiveJobPostMessagePopup(true);
  });
  expect(logEvent).toHaveBeenLastCalledWith('land_on_activate_feedback');
  screen.getByText(title);
  screen.getByText('9876543210');
  // Set while the popup is open, to check that lines which arrive late still show up.
  act(() => {
    homeStore.postActiveJobPostPopupMessages = ['Keep your phone reachable'];
  });
  screen.getByText('Keep your phone reachable');
  press('OK');
  expect(homeStore.showActiveJobPostMessagePopup).toBe(false);
  // Puts the language back for the tests that follow.
  await AppStrings.setLanguage('en');
});

it('hides a job post that needs a plan after a confirmation', () => {
  const hide = jest.spyOn(homeStore, 'callHideJobById').mockResolvedValue();
  homeStore.choosePlanFriction = { jobTitle: 'Tailor', draftId: 31 };
  show();
  press('No');
  expect(homeStore.choosePlanFriction.draftId).toBe('');
  expect(hide).not.toHaveBeenCalled();

  // The answer No has emptied the field, so it is filled again to open the dialog for the other
  // answer.
  act(() => {
    homeStore.choosePlanFriction = { jobTitle: 'Tailor', draftId: 31 };
  });
  press('Yes, Hide');
  expect(hide.mock.calls).toEqual([[31, 'Tailor']]);
  expect(homeStore.choosePlanFriction.draftId).toBe('');
  // `choose_plan_friction` is expected twice, once for each time the dialog appears. Each answer
  // then adds its own event.
  expect(logEvent.mock.calls).toEqual([
    ['choose_plan_friction', {}],
    ['cancel_choose_plan_friction', { draftId: 31 }],
    ['choose_plan_friction', {}],
    ['delete_choose_plan_draft'],
  ]);
});
