/*
 * Checks that Tips offers a retry after three kinds of website failure and that pressing it brings
 * the page back.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useEffect as mockUseEffect } from 'react';
import * as network from '@/platform/network';
import { useMarketplace } from '@marketplace/testing';
import Tips from './Tips';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useRoute: () => ({}),
  useIsFocused: () => true,
  // Runs the effect on mount and whenever its function changes, so no navigation container is
  // needed. The mock prefix lets the hoisted jest.mock factory use the import.
  useFocusEffect: (effect: () => void) => mockUseEffect(effect, [effect]),
}));

const marketplace = useMarketplace();
jest.spyOn(network, 'isConnected').mockResolvedValue(true);
beforeAll(() => Object.assign(window, { addEventListener: jest.fn(), removeEventListener: jest.fn() }));

it.each([
  ['is broken', { status: 500, body: { error: 'Traceback' } }],
  ['answers with JSON', { body: { tips: [] } }],
  ['can’t be reached', { drop: true }],
])('shows a working retry button if the website %s', async (_, failure) => {
  marketplace.fail('/employers/tips', failure);
  render(<Tips />);
  const retry = await screen.findByText(/retry/i);

  marketplace.recover();
  fireEvent.press(retry);
  await waitFor(() => expect(screen.queryByText(/retry/i)).toBeNull());
  // A failure reported late would bring the button back, so its absence is checked again after 100
  // ms.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(screen.queryByText(/retry/i)).toBeNull();
});
