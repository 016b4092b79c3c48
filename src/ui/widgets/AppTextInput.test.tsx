/*
 * Checks `AppTextInput` by what it renders: the border for each combination of value, error and
 * `valid`, the way of a tap through a read-only field, the field as a button, and the help text.
 * Elements are found by label, role or placeholder, so the tests also fix the accessible names.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Pressable } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { AppTextInput } from './AppTextInput';

/**
 * These repeat the border styles in `AppTextInput`, so a change of width or colour there has to be
 * made here, too.
 */
const wrong = { borderWidth: 1, borderColor: Colors.error_red };
const right = { borderWidth: 1, borderColor: Colors.txt_green };
const open = { borderWidth: 0.5, borderColor: Colors.text_black };

// The rows fix the precedence: an error wins over `valid: true`, a missing `valid` counts as true,
// an empty value stays neutral, and `valid: false` without an error is neutral as well, not red.
it.each([
  { errorText: 'Too short', valid: true, value: 'Asha', border: wrong },
  { errorText: '', valid: undefined, value: 'Asha', border: right },
  { errorText: '', valid: undefined, value: '', border: open },
  { errorText: '', valid: true, value: 'Asha', border: right },
  { errorText: '', valid: true, value: '', border: open },
  { errorText: '', valid: false, value: 'Asha', border: open },
])('the border for "$value", the error "$errorText" and valid: $valid', ({ border, ...field }) => {
  const { rerender } = render(<AppTextInput title="Name" borderStyle="BORDER" {...field} />);
  expect(screen.getByLabelText('Name')).toHaveStyle(border);
  // The same field without "BORDER" must lose the border, which shows that the style comes from
  // `borderStyle` and not from the value or the error.
  rerender(<AppTextInput title="Name" {...field} />);
  expect(screen.getByLabelText('Name')).not.toHaveStyle(border);
});

it('passes a tap on a read-only field to the element around it', () => {
  const openPicker = jest.fn();
  render(
    <Pressable onPress={openPicker}>
      <AppTextInput placeholder="City" editable={false} />
    </Pressable>,
  );
  // `fireEvent.press` looks for a handler from the element upwards, so the press can end at the
  // surrounding `Pressable`.
  fireEvent.press(screen.getByPlaceholderText('City'));
  expect(openPicker).toHaveBeenCalled();
});

it('a field whose value is picked is a button beside the one for help, and has only its value in the label', () => {
  const openPicker = jest.fn();
  const field = (value: string) => (
    <AppTextInput title="Sector" helpTitle="Sector" placeholder="Cook" value={value} onPress={openPicker} />
  );
  const { rerender } = render(field(''));
  // The help button is pressed first: if it were inside the picker's button, this is where a wrong
  // call of `openPicker` would show.
  fireEvent.press(screen.getByRole('button', { name: /^Help/ }));
  expect(openPicker).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'Sector' }));
  expect(openPicker).toHaveBeenCalledTimes(1);
  rerender(field('Driver'));
  // `getByRole` throws if nothing matches, so this line is itself the check. The placeholder
  // "Cook" must not be part of the name.
  screen.getByRole('button', { name: 'Sector: Driver' });
});

it('opens and closes its help text', () => {
  render(<AppTextInput title="Name" helpTitle="Whose name?" helpDescription="The recruiter's." />);
  fireEvent.press(screen.getByRole('button', { name: /Whose name/ }));
  expect(screen.getByText("The recruiter's.")).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(screen.queryByText("The recruiter's.")).toBeNull();
});
