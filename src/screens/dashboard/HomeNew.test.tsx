/*
 * Renders the home screen inside a navigation container against a simulated marketplace, then
 * checks the requests, the logged events and the visible text. The tests cover when a visit
 * counts, where the profile and refund cards land in the list, and whether an open refund form
 * survives a reload. Each test signs in before rendering, and those about the list first trim the
 * job posts in the marketplace's state. Flags are initialised once for all tests, while account
 * data is forgotten after each one.
 */
import {
  CommonActions,
  createNavigationContainerRef,
  createStaticNavigation,
  type ParamListBase,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { initialiseFlagSmith } from '@/core/flags/FlagSmithSetup';
import { forgetAccountData } from '@/core/session/accountData';
import { getStore } from '@/core/stores/useStore';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { HomeNew } from './HomeNew';

const marketplace = useMarketplace();
/**
 * Home is the only screen here, so it has focus from the start. The preload test needs another
 * screen in front and builds its own stack.
 */
const Home = createStaticNavigation(createNativeStackNavigator({ screens: { Home: HomeNew } }));

beforeAll(initialiseFlagSmith);
afterEach(forgetAccountData);

it('logs a visit only when it is seen, even if it was preloaded', async () => {
  signInAs(4213);
  // Splash comes first and is therefore the initial route, which lets Home be preloaded without
  // being seen.
  const screens = { Splash: () => null, Home: HomeNew };
  const Start = createStaticNavigation(createNativeStackNavigator({ screens }));
  const ref = createNavigationContainerRef<ParamListBase>();
  const { events } = marketplace.state;
  const visits = () => events.filter((event) => JSON.stringify(event).includes('land_on_dashboard')).length;
  const hasAsked = (part: string) => marketplace.requests.some(({ path }) => path.includes(part));

  const { unmount } = render(<Start ref={ref} />);
  act(() => ref.dispatch(CommonActions.preload('Home')));
  await waitFor(() => expect(hasAsked('/get-iqt-suggestion/')).toBe(true));
  // The suggestion request shows that the preloaded screen is already at work, so zero visits
  // means that logging waits for the screen to be seen, not that nothing has run yet.
  expect([visits(), hasAsked('/nps/')]).toEqual([0, false]);
  act(() => ref.dispatch(CommonActions.navigate('Home')));
  await waitFor(() => expect([visits(), hasAsked('/nps/')]).toEqual([1, true]));
  unmount();
});

// The profile card goes above the row at index 2 and above the last row. Four posts get it above
// indexes 2 and 3; with three posts both rules meet at index 2 and give a single card.
it.each([
  [1, 'profile job'],
  [2, 'job profile job'],
  [3, 'job job profile job'],
  [4, 'job job profile job profile job'],
])('shows the card for the company profile between %d job posts', async (count, order) => {
  signInAs(4213);
  const { state } = marketplace;
  state.jobPosts = state.jobPosts.filter(({ employerId }) => employerId === 4213).slice(0, count);
  render(<Home />);
  const entries = () => screen.getAllByText(/^(Complete your Profile|Posted on)/);
  await waitFor(() =>
    expect(
      entries()
        .map(({ props }) => (String(props.children).startsWith('Posted') ? 'job' : 'profile'))
        .join(' '),
    ).toBe(order),
  );
});

// Three posts leave no further page, so the last row gets the refund card. With 30 there is more
// to load and the card is held back.
it.each([
  [3, 1],
  [30, 0],
])('offers a refund below the last of %d job posts', async (count, cards) => {
  signInAs(4213);
  const { state } = marketplace;
  state.jobPosts = state.jobPosts.filter(({ employerId }) => employerId === 4213).slice(0, count);
  render(<Home />);
  await screen.findAllByText(/^Posted on/);
  // The query below does not wait. Without these two waits, the zero expected for 30 posts could
  // pass merely because little had loaded.
  await screen.findByText('100% Money Back Guarantee');
  expect(screen.queryAllByText('100% Refund Available')).toHaveLength(cards);
});

it('keeps the refund form and its text while the list reloads and refunds are no longer offered', async () => {
  signInAs(4211);
  const { state } = marketplace;
  state.jobPosts = state.jobPosts.filter(({ employerId }) => employerId === 4211).slice(0, 3);
  render(<Home />);
  fireEvent.press(await screen.findByRole('button', { name: 'Initiate refund' }));
  const field = await screen.findByLabelText('Account number');
  fireEvent.changeText(field, '1234');
  const home = getStore(HomeStore);
  await act(() => home.getPaymentOffers());
  act(() => {
    home.refundFeatureEnabled = false;
  });
  // Throws if no field holds the typed text any more, so it is the assertion of this test.
  screen.getByDisplayValue('1234');
});
