/*
 * Tests the hired plan's home as a whole, its header alone, and its dashboard class without a
 * screen. The first test signs in, loads jobs from the test marketplace and follows a rejected job
 * from its card to the dialog and the dialler. The others set the shared stores directly or
 * replace the navigation, so they need no loaded screen.
 */
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { createStaticNavigation, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { navigation } from '@/core/navigation/navigation';
import { forgetAccountData } from '@/core/session/accountData';
import type { UserConfig } from '@/core/session/UserConfig';
import { _rootStore } from '@/core/stores/rootStore';
import { getStore } from '@/core/stores/useStore';
import { attribution } from '@/platform/attribution';
import * as links from '@/platform/links';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../../jest/signInAs';
import { HiredPlanDashboard } from './HiredPlanDashboard';
import { HiredPlanHeader } from './HiredPlanHeader';
import HiredPlanHomenew from './HiredPlanHomenew';

const marketplace = useMarketplace();
/**
 * Asked for again before each test, so that the variable doesn't hold on to a store from an
 * earlier one.
 */
let homeStore = getStore(HomeStore);
beforeEach(() => {
  homeStore = getStore(HomeStore);
});
/**
 * Gives the screen a real stack navigator, so that it renders within a navigation context.
 */
const Home = createStaticNavigation(createNativeStackNavigator({ screens: { Home: HiredPlanHomenew } }));

beforeEach(() => signInAs(4215));
afterEach(forgetAccountData);

it('shows why a job post was rejected, even if a dialog of the other dashboard is due', async () => {
  // Records the address instead of opening it, so the test can check the number that would be
  // dialled.
  const dial = jest.spyOn(links, 'openAddress').mockResolvedValue();
  render(<Home />);
  await screen.findByText('Zentrovia Hiring Plan (3 Openings)');
  await screen.findByText(/To get direct hires/);

  // The change below needs a first job, so the list has to be loaded by then.
  await waitFor(() => expect(homeStore.data.length).toBeGreaterThan(0));
  // The act call lets the screen redraw with the changed store before the next press.
  act(() => {
    homeStore.changeJob(homeStore.data[0]!.id, {
      dashboard_verification_status: 'rejected',
      rejection_reason_text: 'Please call <b>0221234567</b> today',
    });
    // Makes the other dashboard's dialog due as well; the reason must appear all the same.
    homeStore.show_rejection_modal = true;
  });
  fireEvent.press(screen.getByText('Why'));
  // The tags are gone from the text, and the part they enclosed has become a link.
  screen.getByText('Please call 0221234567 today');
  fireEvent.press(screen.getByRole('link', { name: '0221234567' }));
  expect(dial).toHaveBeenCalledWith('tel:0221234567');
  fireEvent.press(screen.getByText('Ok'));
  expect(screen.queryByText('Rejection Reason')).toBeNull();
});

/**
 * The unlock limit of 5 differs from the 30 of the account below, so the expected 2/30 proves that
 * the trial's limit isn't used.
 */
const trial = { responses_received: 1, responses_limit: 9, expiry: '', unlock_limit: 5 };

it.each<[string, boolean, Partial<UserConfig>, string[]]>([
  ['one opening', true, { hired_requirements: 1 }, ['Zentrovia Hiring Plan (Single Openings)']],
  [
    'a wallet on trial',
    false,
    { employer_type: 'wallet', employer_configuration: { wallet_balance: 40, free_trial: trial } },
    ['₹40', '₹10 bonus'],
  ],
  [
    'a plan for the database only',
    false,
    {
      employer_type: 'corporate',
      employer_configuration: {
        is_database_only_account: true,
        total_unlocked: 2,
        unlock_limit: 30,
        free_trial: trial,
      },
    },
    ['Paid Job Count', '2/30'],
  ],
  ['an expired plan', false, { employer_type: 'corporate_expired' }, ['Your Corporate Membership Has Expired']],
])('shows the account of an employer with %s', (_, isBought, config, texts) => {
  // The header reads this flag from the root store, so it is set here apart from the
  // configuration.
  _rootStore.isHiredPlanBought = isBought;
  UserConfigurationModel.response = { user_id: 4215, ...config };
  homeStore.expiringWallet = '10 bonus';
  render(<HiredPlanHeader homeStore={homeStore} />, { wrapper: NavigationContainer });
  // No expect is needed, since getByText throws if a text is missing.
  for (const text of texts) screen.getByText(text);
});

it('opens its own candidate screen, and does not report activations to the install attribution', async () => {
  // No navigator is mounted in this test, so the call is only recorded.
  const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue();
  const track = jest.spyOn(attribution, 'trackEvent');
  const dashboard = new HiredPlanDashboard(homeStore);
  const job = { id: 5001, phone_no: '98' };
  dashboard.onViewCandidatePress(job);
  dashboard.onMissedCallCLick(job);
  // The plain press asks for page 1; the missed calls ask for page 0 with a filter. Parameters
  // that aren't listed here don't fail the match.
  expect(navigate.mock.calls).toMatchObject([
    ['HiredPlanViewCandidatesNew', { id: 5001, number: '98', item: job, page: 1 }],
    ['HiredPlanViewCandidatesNew', { id: 5001, page: 0, params: { missed_call: true } }],
  ]);

  dashboard.onActiveDeactivePress(false, job);
  // Takes no job, so it depends on the press just before it.
  dashboard._activateDeactiveJob();
  // Waiting for the request gives the last check its meaning: before the activation went out,
  // there would be nothing to track anyway.
  await waitFor(() => expect(marketplace.requests.map(({ path }) => path).join()).toContain('/activate/5001'));
  expect(track).not.toHaveBeenCalled();
});
