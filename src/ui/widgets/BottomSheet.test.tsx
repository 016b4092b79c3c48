/*
 * Checks when `BottomSheet` calls its closing callback and how often it logs its event. Analytics
 * are replaced by a spy before each test.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Modal, Text } from 'react-native';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { BottomSheet } from './BottomSheet';

/**
 * React Native reports the Android back key to a `Modal` through `onRequestClose`, which this
 * event calls.
 */
const pressBackKey = () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');

beforeEach(() => jest.spyOn(AppAnalytics, 'logEvent').mockReturnValue());

it('closes by a tap beside it and by the back key only if the caller allows that', () => {
  const close = jest.fn();
  const { rerender } = render(<BottomSheet outsideClickCallback={close} />);
  fireEvent.press(screen.getByRole('button', { name: 'Dismiss' }));
  pressBackKey();
  // One empty list per call: the tap and the back key each call the callback once, without
  // arguments.
  expect(close.mock.calls).toEqual([[], []]);

  rerender(<BottomSheet />);
  expect(screen.queryByRole('button')).toBeNull();
  pressBackKey();
  // The count is still 2, so the last press of the back key had no effect.
  expect(close).toHaveBeenCalledTimes(2);
});

it('logs its event once, if it has one', () => {
  const { rerender } = render(<BottomSheet mountingEvent="sheet_shown" mountingEventAttributes={{ page: 1 }} />);
  rerender(<BottomSheet mountingEvent="sheet_shown" mountingEventAttributes={{ page: 2 }} />);
  render(
    <BottomSheet>
      <Text>Quiet</Text>
    </BottomSheet>,
  );
  // New attributes on a mounted sheet don't log again, so page 2 is missing, and the sheet without
  // an event adds nothing.
  expect(jest.mocked(AppAnalytics.logEvent).mock.calls).toEqual([['sheet_shown', { page: 1 }]]);
});
