/*
 * Tests toasts from `showToast` to the text that a host renders, with fake timers in place of real
 * waiting.
 */
import { act, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { Progress } from '@/ui/widgets/Progress';
import { ToastHost } from './ToastHost';

// Must run before a toast is shown, so that its timer is a fake one.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('replaces a message by the next one, and shows that for its full time', () => {
  render(<ToastHost />);
  act(() => showToast('First', 1000));
  act(() => jest.advanceTimersByTime(900));
  act(() => showToast('Second'));
  expect(screen.queryByText('First')).toBeNull();
  // Passes the moment, 100 ms from here, at which the first message would have ended. A timer left
  // over from it would remove the second too early.
  act(() => jest.advanceTimersByTime(3999));
  screen.getByText('Second');
  act(() => jest.advanceTimersByTime(1));
  expect(screen.queryByText('Second')).toBeNull();

  // A longer message stays longer.
  act(() => showToast(AppStrings.not_known_if_posted));
  act(() => jest.advanceTimersByTime(7000));
  screen.getByText(AppStrings.not_known_if_posted);
});

it('shows a message above a window that covers the app, and in the app again when that closes', () => {
  const app = (waiting: boolean) => (
    <View>
      {waiting && <Progress isIntrusive loadingMsg="Signing up..." />}
      <ToastHost />
    </View>
  );
  const { rerender } = render(app(false));
  act(() => showToast('No connection'));
  rerender(app(true));
  // Fails if both hosts show the message, and also if neither does.
  expect(screen.getAllByText('No connection')).toHaveLength(1);
  rerender(app(false));
  screen.getByText('No connection');
});
