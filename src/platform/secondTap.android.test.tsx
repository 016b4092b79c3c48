/*
 * Checks on fake time that both filters share one moment of change, whichever window or form
 * caused it.
 */
import { renderHook } from '@testing-library/react-native';
import { useSecondTapFilter, useStepTapFilter } from './secondTap.android';

it('ignores touches just after a window has opened or closed, or a form has changed its step', () => {
  jest.useFakeTimers();
  const { result: page } = renderHook(useSecondTapFilter);
  const isDropped = () => page.current.onStartShouldSetResponderCapture();
  jest.advanceTimersByTime(1000);
  expect(isDropped()).toBe(false);
  const { unmount } = renderHook(useSecondTapFilter);
  expect(isDropped()).toBe(true);
  jest.advanceTimersByTime(1000);
  expect(isDropped()).toBe(false);
  unmount();
  expect(isDropped()).toBe(true);
  // Setting the date back must make no difference, since the filter measures with
  // `performance.now()`.
  jest.setSystemTime(0);
  jest.advanceTimersByTime(1000);
  expect(isDropped()).toBe(false);
  const form = renderHook(useStepTapFilter, { initialProps: 2 });
  // Lets the time after the form's own mounting pass, so that only the new step can cause the
  // drop.
  jest.advanceTimersByTime(1000);
  form.rerender(1);
  expect(isDropped()).toBe(true);
});
