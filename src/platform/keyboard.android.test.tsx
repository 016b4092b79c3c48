import { render } from '@testing-library/react-native';
import { AppState, TextInput } from 'react-native';
import { useFirstField } from './keyboard.android';

jest.mock('react-native-keyboard-controller', () => ({}));

test('the first field of a dialog is focused once the dialog’s window is, since only then the keyboard comes', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const focus = jest.fn();
  const Dialog = () => {
    const { ref } = useFirstField();
    return (
      <TextInput
        ref={(field) => {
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
