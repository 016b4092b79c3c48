/*
 * Checks the option lists on small hand-made data: the summary text, the sorting into groups, the
 * exclusive "any" and the restoring of a job post's choices. One helper builds unselected options
 * whose label equals their value, and another reduces a list to its selected values, so the
 * expectations cover order as well as membership.
 */
import {
  getCertificationsFromState,
  getCourserAndSpecialisationFromForm,
  getStringFromSelectionList,
  moveSelectedItemsToTop,
  mutuateSelections,
  type SelectionOption,
} from './optionLists';

const option = (value: string, more: Partial<SelectionOption> = {}): SelectionOption => ({
  label: value,
  value,
  selected: false,
  ...more,
});
const selectedIn = (options: SelectionOption[]) => options.filter(({ selected }) => selected).map(({ value }) => value);

// "Hotel Management and ITI" has exactly 24 characters, the longest combination that is written
// out. The last case would need 35, so it names only the last label and counts the others. A
// single label is never shortened.
it.each([
  [[], ''],
  [['A very long degree of thirty letters'], 'A very long degree of thirty letters'],
  [['ITI', 'Diploma'], 'ITI and Diploma'],
  [['ITI', 'Diploma', 'B.Com'], 'ITI, Diploma and B.Com'],
  [['Hotel Management', 'ITI'], 'Hotel Management and ITI'],
  [['Graduate', 'Post Graduate', 'Diploma'], 'Diploma and 2 more'],
])('sums up %p', (labels, words) => {
  const rows = [option('not chosen'), ...labels.map((label) => option(label, { selected: true }))];
  expect(getStringFromSelectionList(rows)).toBe(words);
});

it('sorts selected options to the top, and the others into groups with headings', () => {
  const office = { value: 'office', label: 'Office' };
  const field = { value: 'field', label: 'Field' };
  const rows = moveSelectedItemsToTop([
    { text: 'an old heading', type: 'header' },
    option('typed and given up', { category: 'default' }),
    option('c', { category: office, index: 2 }),
    option('b', { category: field, index: 1, selected: true }),
    option('a', { category: office, index: 0 }),
    option('d', { category: field, index: 3 }),
  ]);
  // The old heading is dropped and new ones are built. The typed option vanishes because it has no
  // group while others do. Office precedes Field because "a" has the lowest index among the
  // unselected options.
  expect(rows.map((row) => ('text' in row ? row.text : row.value))).toEqual(['b', 'Office', 'a', 'c', 'Field', 'd']);
});

it('does not allow "any" together with other options', () => {
  const any = option('*');
  const options = [option('a', { selected: true }), option('b', { selected: true }), any];
  // The flag is set first, since an unselected option changes nothing. The option is recognised by
  // identity, so it must be the very object in the list.
  any.selected = true;
  mutuateSelections(options, any);
  expect(selectedIn(options)).toEqual(['*']);

  options[1]!.selected = true;
  mutuateSelections(options, options[1]!);
  expect(selectedIn(options)).toEqual(['b']);
});

it('selects the certifications and courses of a job post', () => {
  const [typed, other] = ['Typed', 'Other'].map((value) => ({ label: value, value, is_custom: true }));
  const known = { label: 'Known', value: 'Known', is_custom: false };
  const certifications = getCertificationsFromState([typed!, known, other!], [option('x'), option('Known')]);
  expect(certifications.map(({ value }) => value)).toEqual(['Other', 'Typed', 'x', 'Known']);
  expect(selectedIn(certifications)).toEqual(['Other', 'Typed', 'Known']);

  const chosen = { label: 'MBA', value: 'MBA', children: [], specializations: [known] };
  const courses = [option('BA'), option('MBA', { secondaryList: [option('HR', { selected: true }), option('Known')] })];
  const [untouched, mba] = getCourserAndSpecialisationFromForm([chosen], courses);
  expect(untouched).toBe(courses[0]);
  // "HR" was preselected, but the job post's own specialisations replace the preselection.
  expect(selectedIn(mba!.secondaryList!)).toEqual(['Known']);
});
