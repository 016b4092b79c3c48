/*
 * Checks how buttons treat presses, sizes and colours in their special states. The buttons are
 * found by role and accessible name, so a test still finds one whose title isn't drawn.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { AppButton } from './AppButton';
import { ButtonV2 } from './ButtonV2';

/**
 * Merges a style that may be a nested array into one object, in which later entries win.
 */
const styleOf = (name: string) => StyleSheet.flatten(screen.getByRole('button', { name }).props.style);

it('can be pressed while it shows a spinner, unless it is disabled, too', () => {
  const onPress = jest.fn();
  const { rerender } = render(<ButtonV2 type="primary" title="Proceed" showLoader onPress={onPress} />);
  expect(screen.queryByText('Proceed')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Proceed' }));
  // One call with an empty argument list: the press event isn't passed on to `onPress`.
  expect(onPress.mock.calls).toEqual([[]]);

  rerender(<ButtonV2 type="primary" title="Proceed" showLoader disabled onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name: 'Proceed' }));
  // The count is still 1 from the first press, so the second had no effect.
  expect(onPress).toHaveBeenCalledTimes(1);
});

it('prefers the caller’s style to `width` and `height`, and lets a long title increase the height', () => {
  render(<ButtonV2 type="secondary" title="Retry" width={150} style={{ width: 200, height: 30 }} />);
  // The width of 200 wins over the `width` prop of 150, and the height of 30 arrives as
  // `minHeight`.
  expect(styleOf('Retry')).toMatchObject({ width: 200, minHeight: 30, borderColor: '#073F9F' });
  expect(styleOf('Retry').height).toBeUndefined();
});

it('a disabled button keeps its colour unless `disableUI` is set', () => {
  render(
    <>
      <AppButton title="Save" isDisabled />
      <AppButton title="Send" isDisabled disableUI />
    </>,
  );
  expect(styleOf('Save').backgroundColor).toBe('#073F9F');
  expect(styleOf('Send').backgroundColor).not.toBe('#073F9F');
});
