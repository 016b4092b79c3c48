import { renderHook } from '@testing-library/react-native';
import { useFreshWindow } from './secondTap.android';

it('keeps a touch from what a window has just covered or laid open', () => {
  jest.useFakeTimers();
  const { result: page } = renderHook(useFreshWindow);
  const isDropped = () => page.current.onStartShouldSetResponderCapture();
  jest.advanceTimersByTime(1000);
  expect(isDropped()).toBe(false);
  const { unmount } = renderHook(useFreshWindow);
  expect(isDropped()).toBe(true);
  jest.advanceTimersByTime(1000);
  expect(isDropped()).toBe(false);
  unmount();
  expect(isDropped()).toBe(true);
});
