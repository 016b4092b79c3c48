/*
 * Checks how a group of chips changes the `isSelected` flags of the objects it is given, and how
 * it shows selection and tag. The table of cases reads the flags inside the click callback, while
 * the other tests look at the rendered checkboxes and the tag's text.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observable, runInAction } from 'mobx';
import { Chips } from './Chips';

/**
 * The arguments are keys, which equal the positions here: `chips(0, 2)` selects Hindi and Telugu.
 */
const chips = (...selected: number[]) =>
  ['Hindi', 'Tamil', 'Telugu'].map((title, key) => ({ key, title, isSelected: selected.includes(key) }));

it.each([
  { case: 'another chip is added', isSingleSelect: false, before: [0], tap: 1, after: [0, 1] },
  { case: 'the last chip is taken out', isSingleSelect: false, before: [1], tap: 1, after: [] },
  { case: 'a single choice moves', isSingleSelect: true, before: [0], tap: 2, after: [2] },
  { case: 'a single choice is taken back', isSingleSelect: true, before: [2], tap: 2, after: [] },
])('$case', ({ isSingleSelect, before, tap, after }) => {
  const data = chips(...before);
  // Filled inside the callback, so a callback that ran before the flags change would record the
  // old selection and fail the test.
  const selectedAtClick: number[][] = [];
  const selected = () => data.filter((chip) => chip.isSelected).map((chip) => chip.key);
  render(<Chips data={data} isSingleSelect={isSingleSelect} onClick={() => selectedAtClick.push(selected())} />);
  fireEvent.press(screen.getByText(data[tap]!.title));
  expect(selectedAtClick).toEqual([after]);
});

it('shows a change of an observable chip, also if the store has made it', () => {
  const data = observable(chips());
  render(<Chips data={data} />);
  const isChecked = (name: string) => screen.queryByRole('checkbox', { name, checked: true }) !== null;

  fireEvent.press(screen.getByText('Tamil'));
  // Nothing is tapped or rendered anew by the test here, so the chip can only follow through its
  // observer.
  act(() => {
    runInAction(() => (data[0]!.isSelected = true));
  });
  expect(['Hindi', 'Tamil', 'Telugu'].map(isChecked)).toEqual([true, true, false]);
});

it('tags the chip with the given key, whether that is a text or a number', () => {
  const { rerender } = render(<Chips data={chips()} showTag showTagFor="1" />);
  expect(screen.getAllByText('Relevant')).toHaveLength(1);
  expect(screen.getByRole('checkbox', { name: 'Tamil, Relevant' })).toBeTruthy();

  // Both the chip's `key` and `showTagFor` are undefined here. They would count as equal if
  // compared alone, and the chip would get a tag.
  rerender(<Chips data={[{ value: 4, title: 'Laptop', isSelected: false }]} showTag />);
  expect(screen.queryByText('Relevant')).toBeNull();
});
