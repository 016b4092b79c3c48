/*
 * Checks how the four cells and the reported code stay in step while digits are typed, pasted or
 * read by the phone. Each test starts from a freshly rendered empty input and compares the visible
 * cells with the latest `onFulfill` call.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ConfirmationCodeInput } from './ConfirmationCodeInput';

const onFulfill = jest.fn();
const codeInput = (readCode = '') => (
  <ConfirmationCodeInput codeLength={4} onFulfill={onFulfill} autoOtpFill={readCode} />
);

const cell = (position: number) => screen.getByLabelText(`Code ${position}`);
/**
 * An empty cell is shown as `_`, so a code with just its first digit reads `4___`.
 */
const shown = () => [1, 2, 3, 4].map((position) => cell(position).props.value || '_').join('');

/** Focuses a cell before typing into it, as on a phone. */
const type = (position: number, character: string) => {
  fireEvent(cell(position), 'focus');
  fireEvent.changeText(cell(position), character);
};

beforeEach(() => {
  jest.clearAllMocks();
  render(codeInput());
});

it('reports each change of the code, and empties a focused cell with those after it', () => {
  ['4', '8', '2', '1'].forEach((digit, at) => type(at + 1, digit));
  expect(shown()).toBe('4821');
  expect(onFulfill).toHaveBeenLastCalledWith('4821');

  fireEvent(cell(2), 'focus');
  expect(shown()).toBe('4___');
  expect(onFulfill).toHaveBeenLastCalledWith('4');

  // Only the first cell is filled here, so entering the fourth empties nothing: the 4 survives,
  // and a 9 in the second cell gives 49.
  fireEvent(cell(4), 'focus');
  fireEvent.changeText(cell(2), '9');
  expect(onFulfill).toHaveBeenLastCalledWith('49');
});

it.each([
  ['', 1],
  ['4', 2],
])('spreads a code that is pasted after "%s" over the cells', (typed, position) => {
  if (typed) type(1, typed);
  type(position, '48 21');
  expect(shown()).toBe('4821');
  expect(onFulfill).toHaveBeenLastCalledWith('4821');
});

it('shows a code that the phone has read, without overwriting later changes', () => {
  screen.rerender(codeInput('4821'));
  expect(shown()).toBe('4821');
  expect(onFulfill).not.toHaveBeenCalled();

  // Neither the same read code nor an empty one may refill the cells, or the typed 7 would turn
  // back into 1.
  type(4, '7');
  screen.rerender(codeInput('4821'));
  expect(shown()).toBe('4827');
  screen.rerender(codeInput(''));
  expect(shown()).toBe('4827');
});
