/*
 * Renders a field that uses `useFirstField` and plays the window's loss of focus by calling the
 * listener that the hook registered.
 */
import { render } from '@testing-library/react-native';
import { AppState, TextInput } from 'react-native';
import { useFirstField } from './keyboard.android';

jest.mock('react-native-keyboard-controller', () => ({}));

test('a dialog’s first field is focused after the dialog’s window, or no keyboard would open', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const focus = jest.fn();
  const Dialog = () => {
    const { ref } = useFirstField();
    return (
      <TextInput
        ref={(field) => {
          // The spy must replace `focus` before the hook's ref gets the field, since the hook
          // calls `focus` on what the ref holds.
          ref.current = field && Object.assign(field, { focus });
        }}
      />
    );
  };
  render(<Dialog />);
  expect(focus).not.toHaveBeenCalled();
  const [event, loseFocus] = listen.mock.lastCall!;
  loseFocus('active');
  expect([event, focus.mock.calls.length]).toEqual(['blur', 1]);
});
