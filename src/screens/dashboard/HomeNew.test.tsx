import { createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, screen, waitFor } from '@testing-library/react-native';
import { initialiseFlagSmith } from '@/core/flags/FlagSmithSetup';
import { forgetAccountData } from '@/core/session/accountData';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { HomeNew } from './HomeNew';

const marketplace = useMarketplace();
const Home = createStaticNavigation(createNativeStackNavigator({ screens: { Home: HomeNew } }));

beforeAll(initialiseFlagSmith);
afterEach(forgetAccountData);

it.each([
  [1, 'profile job'],
  [2, 'job profile job'],
  [3, 'job job profile job'],
  [4, 'job job profile job profile job'],
])('reminds of the company profile between %d job posts', async (count, order) => {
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

it.each([
  [3, 1],
  [30, 0],
])('offers the money back below the last of %d job posts', async (count, cards) => {
  signInAs(4213);
  const { state } = marketplace;
  state.jobPosts = state.jobPosts.filter(({ employerId }) => employerId === 4213).slice(0, count);
  render(<Home />);
  await screen.findAllByText(/^Posted on/);
  await screen.findByText('100% Money Back Guarantee');
  expect(screen.queryAllByText('100% Refund Available')).toHaveLength(cards);
});
