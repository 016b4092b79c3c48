/*
 * Tests the cards of both dashboards and of drafts by what they show, which buttons they offer and
 * which handlers or store changes a press causes. The cards are rendered with a real HomeStore,
 * filled by `homeWith`, while the account comes from `UserConfigurationModel.response` and the
 * handlers are mocks. Tables hold the cases, mostly in pairs on both sides of a limit. The later
 * tests cover redrawing and the two ways to remove a draft.
 */
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { observer } from 'mobx-react-lite';
import { memo, Profiler } from 'react';
import { View } from 'react-native';
import { emptyUserConfig, type UserConfig } from '@/core/session/UserConfig';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import type { JobPostListItem } from '@/stores/dashboard/JobPostListItem';
import { errorTypes } from '@/ui/widgets/errorTypes';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../../jest/signInAs';
import { HiredPlanJobItemNew } from '../hiredPlan/HiredPlanJobItemNew';
import type { CardActions } from '../types';
import { JobItemDraft } from './JobItemDraft';
import { JobItemNew } from './JobItemNew';

const marketplace = useMarketplace();

/**
 * `satisfies` checks that no handler is missing, yet keeps the mock types, so that tests can read
 * `.mock.calls`.
 */
const taps = {
  onViewCandidatePress: jest.fn(),
  onResponseClick: jest.fn(),
  onMissedCallCLick: jest.fn(),
  onActiveDeactivePress: jest.fn(),
  onShowRechargePopup: jest.fn(),
  onEditClick: jest.fn(),
  onHidePress: jest.fn(),
  onReasonClick: jest.fn(),
  onSuggestionClick: jest.fn(),
} satisfies CardActions;
// The tests compare whole lists of calls, so calls from an earlier case must not remain.
beforeEach(() => jest.clearAllMocks());

/**
 * Ids count up from 1001 in the order of the arguments. The given fields come last and replace the
 * defaults, including the id.
 */
const homeWith = (...jobs: Partial<JobPostListItem>[]) => {
  const home = new HomeStore();
  home.jobPosts.items = jobs.map((job, index) => ({
    id: 1001 + index,
    job_title: 'Cook',
    job_card: { type: 'default' },
    ...job,
  }));
  return home;
};

function showCard(job: Partial<JobPostListItem>, config: Partial<UserConfig> = {}, Card = JobItemNew) {
  const homeStore = homeWith(job);
  // A shallow merge: a nested object such as `employer_configuration` replaces the empty one as a
  // whole.
  UserConfigurationModel.response = { ...emptyUserConfig(), ...config };
  // Read back from the store, so that the card and the expectations use the object that the store
  // hands out.
  const item = homeStore.data[0]!;
  render(<Card item={item} homeStore={homeStore} {...taps} />);
  return item;
}

const actions = ['Activate', 'Deactivate', 'Boost', 'Responses', 'Unlock Database'];
/**
 * The result has the order of `actions`, not that of the screen. `queryByRole` gives null for a
 * missing button but throws if two match.
 */
const offered = () => actions.filter((name) => screen.queryByRole('button', { name }));
const candidates = ['Responses', 'Unlock Database'];

// The two "Posted" rows show that the override doesn't replace `allow_boost`. The last row shows
// that states are compared with their case: "Active" is unknown, so it gets neither the switch nor
// "Boost".
it.each<[string, Partial<JobPostListItem>, string[]]>([
  ['active', { allow_boost: true }, ['Deactivate', 'Boost', ...candidates]],
  ['not_active', {}, ['Activate', ...candidates]],
  ['rejected', { allow_boost: true }, ['Boost', ...candidates]],
  ['rejected_wallet', { allow_boost: true }, ['Activate', 'Boost', ...candidates]],
  ['under_review', { allow_boost: true }, candidates],
  ['Posted', { allow_boost: true, should_override_redirect_to_recharge_on_activation: true }, ['Boost', ...candidates]],
  ['Posted', { should_override_redirect_to_recharge_on_activation: true }, candidates],
  ['Active', { allow_boost: true }, candidates],
])('a job post in the state %j with %j offers %j', (dashboard_verification_status, details, expected) => {
  showCard({ dashboard_verification_status, ...details });
  expect(offered()).toEqual(expected);
});

// With the plan bought, an active job post has no buttons unless it is in the free sector. "Boost"
// doesn't follow `allow_boost` on this card: the second row has the button without the field, the
// third has the field without the button.
it.each<[boolean, Partial<JobPostListItem>, string[]]>([
  [true, { dashboard_verification_status: 'active' }, []],
  [true, { dashboard_verification_status: 'active', is_free_sector_job: true }, ['Deactivate', 'Boost', ...candidates]],
  [false, { dashboard_verification_status: 'not_active', allow_boost: true }, ['Activate', ...candidates]],
])('with the hired plan (bought: %j), %j has the actions %j', (is_hired_plan_bought, job, expected) => {
  showCard(job, { is_hired_plan_bought }, HiredPlanJobItemNew);
  expect(offered()).toEqual(expected);
});

/**
 * The state in which the balance decides about activation. The rows below change one detail of it
 * at a time.
 */
const wallet = { dashboard_verification_status: 'rejected_wallet', rejection_reason: 'paid_balance_low_check' };

// A balance of 1 is enough where 0 isn't. Another reason for the rejection leads to the recharge
// even with 900, whereas a free job post, an account without a wallet or a merely inactive job
// post can be activated without a balance.
it.each<[Partial<JobPostListItem>, { is_wallet_user?: boolean; wallet_balance?: number }, string]>([
  [wallet, { is_wallet_user: true, wallet_balance: 0 }, 'recharge'],
  [wallet, { is_wallet_user: true, wallet_balance: 1 }, 'activate'],
  [{ ...wallet, rejection_reason: 'salary_check' }, { is_wallet_user: true, wallet_balance: 900 }, 'recharge'],
  [{ ...wallet, is_free_sector_job: true }, { is_wallet_user: true }, 'activate'],
  [wallet, {}, 'activate'],
  [{ dashboard_verification_status: 'not_active' }, { is_wallet_user: true, wallet_balance: 0 }, 'activate'],
])('"Activate" on %j with the account %j leads to %s', (job, employer_configuration, expected) => {
  const item = showCard(job, { employer_configuration });
  fireEvent.press(screen.getByRole('button', { name: 'Activate' }));
  // `false` is the state before the press. Both handlers are checked, so a press that calls the
  // two of them fails as well.
  expect(taps.onActiveDeactivePress.mock.calls).toEqual(expected === 'activate' ? [[false, item]] : []);
  expect(taps.onShowRechargePopup.mock.calls).toEqual(expected === 'recharge' ? [[item]] : []);
});

// The titles have 17 and 18 characters, the places 10 and 11, so each pair sits on both sides of
// its limit. The Hindi place has 11 code units but stays whole at a limit of 10, so `shorten`
// can't be counting by `length`.
it.each<[Partial<JobPostListItem>, string[]]>([
  [{ job_title: 'Senior Tailor Man' }, ['Senior Tailor Man']],
  [{ job_title: 'Senior Tailor Men.' }, ['Senior Tailor Men...']],
  [{ location: 'Dadar West', city: 'Mumbai' }, ['Dadar West, Mumbai']],
  [{ location: 'Bandra West', city: 'Mumbai' }, ['Bandra ...']],
  [{ location: 'विले पार्ले', city: 'Mumbai' }, ['विले पार्ले, Mumbai']],
  [{ no_of_responses: 'N.A' }, ['0 Response']],
  [{ min_salary: 9500, max_salary: 120000 }, ['9.50k - 1.20lakhs/month']],
  [{ dashboard_verification_status: 'rejected' }, ['Rejected', 'Why']],
  [
    {
      is_free_sector_job: true,
      dashboard_verification_status: 'active',
      job_expiry_date: '6 Jan 2027',
      days_remaining: 9,
    },
    ['Expiry - 6 Jan 2027 (9 days remaining)', '(Free Posting)'],
  ],
])('shows %j as %j', (job, texts) => {
  // `getByText` throws if the text is missing, so it needs no `expect`.
  showCard(job);
  for (const text of texts) screen.getByText(text);
});

// The date is an empty string here, as opposed to a missing field.
it('shows no expiry without a date', () => {
  showCard({ is_free_sector_job: true, dashboard_verification_status: 'active', job_expiry_date: '' });
  expect(screen.queryByText(/Expiry/)).toBeNull();
});

it('redraws only the card whose job post or charge has changed', () => {
  const homeStore = homeWith({}, {}, {});
  // The charge is read only for a wallet user. Without this flag, the new charge of 1003 would
  // change nothing on its card.
  const config = { ...emptyUserConfig(), is_wallet_user: true };
  UserConfigurationModel.response = config;
  const drawn: string[] = [];
  // `memo` keeps a redraw of the list from redrawing its rows, so the Profiler records a card only
  // if its item changed or the card itself reacted to the store.
  const Row = memo(({ item }: { item: JobPostListItem }) => (
    <Profiler id={`${item.id}`} onRender={(id) => drawn.push(id)}>
      <JobItemNew item={item} homeStore={homeStore} {...taps} />
    </Profiler>
  ));
  const List = observer(() => homeStore.data.map((item) => <Row key={item.id} item={item} />));
  render(<List />);
  // Forgets the first drawing of the three cards.
  drawn.length = 0;
  // Three changes in one step: a reloaded configuration with equal values, a new state for 1002
  // and a charge for 1003. Card 1001 is affected only by the first, and since its computed charge
  // stays the same, it isn't drawn again.
  act(() => {
    UserConfigurationModel.response = { ...config };
    homeStore.changeJob(1002, { dashboard_verification_status: 'active' });
    homeStore.perCallCharges[1003] = 0;
  });
  expect(drawn).toEqual(['1002', '1003']);
  // A charge of 0 has to be shown, not treated as missing.
  screen.getByText('₹ 0 / Response');
});

const showDraft = (cardType: 'continueJobPost' | 'chooseAPlan', details: Partial<JobPostListItem> = {}) => {
  // For an unfinished draft this is the same word that JobItemDraft passes to `removeJobCard`.
  const on_click = cardType === 'chooseAPlan' ? 'recharge_redirect' : 'edit_draft';
  const homeStore = homeWith({ id: 501, job_card: { type: 'draft', cta: { primary: { on_click } } }, ...details });
  const [item] = homeStore.data;
  render(<JobItemDraft item={item!} homeStore={homeStore} cardType={cardType} ctaClick={jest.fn()} />);
  return homeStore;
};

// The second row keeps the space before the comma when the location is missing. The third text has
// 39 characters and is cut to 36 plus dots.
it.each([
  ['Rainbow Interiors', 'Dadar', 'Mumbai', 'Rainbow Interiors, Dadar, Mumbai'],
  ['Rainbow Interiors', undefined, 'Mumbai', 'Rainbow Interiors , Mumbai'],
  ['Rainbow Interiors & Company', 'Dadar', 'Goa', 'Rainbow Interiors & Company, Dadar, ...'],
])('shows the place of a draft of %j in %j, %j: %j', (company_name, location, city, text) => {
  showDraft('continueJobPost', { company_name, location, city });
  screen.getByText(text);
});

function removeDraft() {
  // There is no native layout in a test, so the position is made up. The mock reports at once, so
  // the menu is already open when "Remove" is looked up.
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((report) => report(300, 40, 24, 34));
  fireEvent.press(screen.getByRole('button', { name: 'More options' }));
  fireEvent.press(screen.getByRole('button', { name: 'Remove' }));
}

it('removes an unfinished draft at once, on the phone and at the service', async () => {
  signInAs(4212);
  const homeStore = showDraft('continueJobPost');
  removeDraft();
  // Checked without waiting: the card and the message for an empty list must not depend on the
  // answer of the service.
  expect(homeStore).toMatchObject({ data: [], showErrorValue: errorTypes.NO_DATA_FOUND });
  // The component doesn't await the request, so the test has to wait until it arrives.
  await waitFor(() =>
    expect(marketplace.requests).toContainEqual(expect.objectContaining({ method: 'PUT', body: { draft_id: 501 } })),
  );
});

it('asks for confirmation before it hides a draft that needs a plan', () => {
  const homeStore = showDraft('chooseAPlan');
  removeDraft();
  expect(homeStore.choosePlanFriction).toEqual({ jobTitle: 'Cook', draftId: 501 });
  // The draft stays in the list as long as the question is open.
  expect(homeStore.data).toHaveLength(1);
});
