/*
 * Checks how ticking an option and ticking its specialisations affect each other, which rows a
 * search leaves, and when typed text is offered as an option. The rows are built anew for each
 * selection, and the helpers read the outcome from its public `rows`.
 */
import type { SelectionOption } from './optionLists';
import { OptionSelection } from './OptionSelection';

const option = (value: string, more: Partial<SelectionOption> = {}): SelectionOption => ({
  label: value,
  value,
  selected: false,
  ...more,
});
const courses = () => [
  option('B.Com (Hons)', { secondaryList: [option('Accounts'), option('Banking')] }),
  { text: 'Diploma', type: 'header' } as const,
  option('ITI'),
  option('*'),
];
const chosenIn = ({ rows }: OptionSelection) =>
  rows.flatMap((row) =>
    'text' in row ? [] : [row, ...(row.secondaryList ?? [])].filter((one) => one.selected).map(({ value }) => value),
  );
const find = ({ rows }: OptionSelection, value: string) =>
  rows.find((row): row is SelectionOption => 'value' in row && row.value === value)!;

it('selects a course with its first specialisation, and deselects it with its last one', () => {
  const given = courses();
  const selection = new OptionSelection(given);
  selection.updatePrimaryData(find(selection, 'B.Com (Hons)'));
  expect(chosenIn(selection)).toEqual(['B.Com (Hons)', 'Accounts']);
  // Accounts was the only ticked specialisation, so unticking it deselects the course too. The
  // course stays `current`, which is why Banking can still be ticked next.
  selection.updateSecondaryData(selection.secondaryList[0]!);
  expect(chosenIn(selection)).toEqual([]);
  selection.updateSecondaryData(selection.secondaryList[1]!);
  expect(chosenIn(selection)).toEqual(['B.Com (Hons)', 'Banking']);

  selection.updatePrimaryData(find(selection, '*'));
  // Banking stays ticked although its course is deselected: updatePrimaryData changes the
  // specialisations of the ticked option only.
  expect(chosenIn(selection)).toEqual(['Banking', '*']);
  expect(given).toEqual(courses());
});

// Signs such as "(" and "." are matched literally, not as a pattern. "#" is removed first, so
// "it#i" finds ITI, and "#" alone counts as no search and keeps the header.
it.each([
  ['(', 'B.Com (Hons)'],
  ['.', 'B.Com (Hons)'],
  ['it#i', 'ITI'],
  ['#', 'B.Com (Hons) Diploma ITI *'],
  ['nothing like it', ''],
])('lists for the search text %p: %s', (text, listed) => {
  const selection = new OptionSelection(courses());
  selection.search(text);
  expect(selection.listed.map((row) => ('text' in row ? row.text : row.value)).join(' ')).toBe(listed);
});

it('adds a typed text as an option where that is allowed', () => {
  const selection = new OptionSelection(courses(), true);
  selection.search(`${'x'.repeat(40)}#`);
  expect(selection.offeredText).toBe('x'.repeat(35));
  selection.search('First# Aid+');
  selection.addText();
  // The search text stays after addText, so the list holds just the new option.
  expect([selection.offeredText, selection.listed.length, chosenIn(selection)]).toEqual(['', 1, ['First Aid']]);

  const closed = new OptionSelection(courses());
  closed.search('First Aid');
  expect(closed.offeredText).toBe('');
});
