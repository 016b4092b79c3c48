import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { AppButton } from './AppButton';
import { ButtonV2 } from './ButtonV2';

const styleOf = (name: string) => StyleSheet.flatten(screen.getByRole('button', { name }).props.style);

it('takes taps while it loads, unless it is disabled too', () => {
  const onPress = jest.fn();
  const { rerender } = render(<ButtonV2 type="primary" title="Proceed" showLoader onPress={onPress} />);
  expect(screen.queryByText('Proceed')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Proceed' }));
  expect(onPress.mock.calls).toEqual([[]]);

  rerender(<ButtonV2 type="primary" title="Proceed" showLoader disabled onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name: 'Proceed' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

it("lets the caller's style win over the size, and gives a long title more height", () => {
  render(<ButtonV2 type="secondary" title="Retry" width={150} style={{ width: 200, height: 30 }} />);
  expect(styleOf('Retry')).toMatchObject({ width: 200, minHeight: 30, borderColor: '#073F9F' });
  expect(styleOf('Retry').height).toBeUndefined();
});

it('keeps the fill of a disabled button unless the platform is to draw it', () => {
  render(
    <>
      <AppButton title="Save" isDisabled />
      <AppButton title="Send" isDisabled disableUI />
    </>,
  );
  expect(styleOf('Save').backgroundColor).toBe('#073F9F');
  expect(styleOf('Send').backgroundColor).not.toBe('#073F9F');
});
