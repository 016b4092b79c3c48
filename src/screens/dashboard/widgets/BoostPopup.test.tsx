/*
 * Checks the texts of the boost popup for three allowances and how often its button can be used.
 * The store is filled directly, and the lookup of the support number is mocked.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { getStore } from '@/core/stores/useStore';
import { getSupportContactNumber } from '@/core/utility/getSupportContactNumber';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { BoostPopup } from './BoostPopup';

jest.mock('@/core/utility/getSupportContactNumber');

let homeStore = getStore(HomeStore);
beforeEach(() => {
  homeStore = getStore(HomeStore);
});

// The last column counts both the buttons and the boosts. The first row has a button with 0 boosts
// left, because `is_allowed` is what decides.
it.each([
  [{ is_allowed: true, boosts_left: 0 }, '0 Boosts available', 1],
  [{ is_allowed: false, boosts_left: 2 }, 'You have already used 1 boost today', 0],
  [{ is_allowed: false, boosts_left: 0 }, 'Sorry, Boost limit has been exhausted', 0],
])('shows for %j: %s', async (boostData, text, boosts) => {
  jest.mocked(getSupportContactNumber).mockResolvedValue('08011112222');
  Object.assign(homeStore, { boostData, statusLoading: false });
  const boost = jest.fn();
  render(<BoostPopup onPress={boost} />);
  // Lets the mocked promise of the support number settle, so that the popup has redrawn with it
  // before the texts are checked.
  await act(async () => {});
  screen.getByText(text);
  if (text.startsWith('Sorry')) screen.getByRole('link', { name: '08011112222' });

  const buttons = () => screen.queryAllByRole('button', { name: 'Boost' });
  expect(buttons()).toHaveLength(boosts);
  buttons().forEach((button) => fireEvent.press(button));
  // Presses again while loading: the button is disabled then, so the number of boosts must not
  // rise.
  act(() => {
    homeStore.statusLoading = true;
  });
  buttons().forEach((button) => fireEvent.press(button));
  expect(boost).toHaveBeenCalledTimes(boosts);
});
