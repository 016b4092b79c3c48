/*
 * Checks what the update dialog does with and without an address, and whether it can be postponed.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import * as outsideApps from '@/core/utility/outsideApps';
import { CommonDialog } from './CommonDialog';

/**
 * Replaced by a stub, so that a press is only counted and opens nothing.
 */
const openUrl = jest.spyOn(outsideApps, 'openUrl').mockReturnValue();

// Without an address the dialog still closes. If it can't be postponed, it opens the address but
// stays, and "LATER" is missing.
it.each([
  { shouldShow: true, url: 'https://store.example', opened: 1, closed: 1 },
  { shouldShow: true, url: '', opened: 0, closed: 1 },
  { shouldShow: false, url: 'https://store.example', opened: 1, closed: 0 },
])('updates from "$url", and can be postponed: $shouldShow', ({ shouldShow, url, opened, closed }) => {
  // The spy is shared by all rows, so its calls must be cleared to count from zero.
  openUrl.mockClear();
  const close = jest.fn();
  const data = {
    positive_button: { title: 'UPDATE', action_type: { url } },
    negative_button: { title: 'LATER', shouldShow },
  };
  render(<CommonDialog data={data} onCrossClick={close} />);
  fireEvent.press(screen.getByText('UPDATE'));
  expect([openUrl.mock.calls.length, close.mock.calls.length]).toEqual([opened, closed]);
  expect(screen.queryAllByText('LATER')).toHaveLength(Number(shouldShow));
});
