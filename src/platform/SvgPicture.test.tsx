/*
 * Lets the browser's `SvgPicture` fail three times on a fake clock and checks when each new
 * attempt begins.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { SvgPicture } from './SvgPicture';

it('retries a picture that failed to load, each time after a longer pause', () => {
  jest.useFakeTimers();
  render(<SvgPicture address="http://127.0.0.1/picture.svg" size={20} />);
  const picture = () => screen.UNSAFE_getByType(Image);
  // The pause doubles after each failure. One millisecond before its end the same element is still
  // there; at its end the changed key has mounted another one.
  for (const pause of [2000, 4000, 8000]) {
    const failed = picture();
    fireEvent(failed, 'error');
    act(() => jest.advanceTimersByTime(pause - 1));
    expect(picture()).toBe(failed);
    act(() => jest.advanceTimersByTime(1));
    expect(picture()).not.toBe(failed);
  }
});
