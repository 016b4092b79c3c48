import type { SuggestionItem } from '@/api/endpoints/jobForm';
import type { ChosenCourse, ChosenOption, NamedValue } from './jobPost';

// Conversions for the optional requirements: from the suggestion service's lists to the options on the page, and from
// the selected options to the job post.

/** An option that is shown as a chip. */
export interface ChoiceChip {
  title: string;
  value: string;
  isSelected: boolean;
}

/** An option that is shown in the bottom sheet, for lists that are too long for chips. */
export interface SelectionOption {
  label: string;
  value: string;
  selected: boolean;
  /** The option's group, or "default" if the employer has typed the option. */
  category?: { value: string; label?: string } | 'default';
  /** The option's position in the service's list. */
  index?: number;
  /** Typed by the employer. */
  is_custom?: boolean;
  /** The specialisations of a course. */
  secondaryList?: SelectionOption[];
}

/** The heading of a group of options. */
export interface SelectionHeaderRow {
  text: string;
  type: 'header';
}

export type SelectionRow = SelectionOption | SelectionHeaderRow;

export const isHeader = (row: SelectionRow): row is SelectionHeaderRow => 'type' in row;

export const optionsIn = (rows: readonly SelectionRow[]): SelectionOption[] =>
  rows.filter((row): row is SelectionOption => !isHeader(row));

/** Deep copy that also works for MobX observables. */
export const copyOf = <Lists>(lists: Lists): Lists => JSON.parse(JSON.stringify(lists)) as Lists;

export const getChips = (items: SuggestionItem[]): ChoiceChip[] =>
  items.map(({ label, value, default_is_selected = false }) => ({
    title: label,
    value,
    isSelected: default_is_selected,
  }));

export const getOptions = (items: SuggestionItem[]): SelectionOption[] =>
  items.map(({ label, value, default_is_selected = false, category }, index) => ({
    label,
    value,
    selected: default_is_selected,
    category,
    index,
  }));

export const getDTOFromCourseNSpecialisation = (items: SuggestionItem[]): SelectionOption[] =>
  getOptions(items).map((course, index) => ({
    ...course,
    secondaryList: (items[index]?.specializations ?? []).map(({ label, value, default_is_selected = false }) => ({
      label,
      value,
      selected: default_is_selected,
    })),
  }));

export const getChosenChips = (chips: ChoiceChip[]): NamedValue[] =>
  chips.filter(({ isSelected }) => isSelected).map(({ title, value }) => ({ label: title, value }));

export const getChosenOptions = (rows: readonly SelectionRow[] = []): ChosenOption[] =>
  optionsIn(rows)
    .filter(({ selected }) => selected)
    .map(({ label, value, is_custom = false }) => ({ label, value, is_custom }));

export const getCourserAndSpecialisationListForForm = (rows: readonly SelectionRow[]): ChosenCourse[] =>
  optionsIn(rows)
    .filter(({ selected }) => selected)
    .map(({ label, value, secondaryList }) => ({
      label,
      value,
      children: getChosenOptions(secondaryList),
      specializations: getChosenOptions(secondaryList),
    }));

const isAmong = (entries: NamedValue[], { value }: { value: string }) => entries.some((entry) => entry.value === value);

/** Choices of the job post that the service doesn't offer. */
const othersOf = <Entry extends NamedValue>(chosen: Entry[], offered: { value: string }[]): Entry[] =>
  chosen.filter(({ value }) => !offered.some((option) => option.value === value));

const otherChips = (chosen: NamedValue[], chips: ChoiceChip[]): ChoiceChip[] =>
  othersOf(chosen, chips).map(({ label, value }) => ({ title: label, value, isSelected: true }));

/** Selects the assets of the job post in addition to the preselected ones. */
export const getAssetsStateFromForm = (chosen: NamedValue[], chips: ChoiceChip[]): ChoiceChip[] => [
  ...chips.map((chip) => (isAmong(chosen, chip) ? { ...chip, isSelected: true } : chip)),
  ...otherChips(chosen, chips),
];

/** Selects the languages of the job post. Preselected ones count only if it has none. */
export const getLanguagesStateFromForm = (chosen: NamedValue[], chips: ChoiceChip[]): ChoiceChip[] =>
  chosen.length
    ? [...chips.map((chip) => ({ ...chip, isSelected: isAmong(chosen, chip) })), ...otherChips(chosen, chips)]
    : chips;

export const restoreOptions = (chosen: ChosenOption[], options: SelectionOption[]): SelectionOption[] =>
  chosen.length
    ? [
        ...options.map((option) => ({ ...option, selected: isAmong(chosen, option) })),
        ...othersOf(chosen, options).map((entry) => ({ ...entry, selected: true })),
      ]
    : options;

export const getCourserAndSpecialisationFromForm = (
  chosen: ChosenCourse[],
  courses: SelectionOption[],
): SelectionOption[] => [
  ...courses.map((course) => {
    const known = chosen.find(({ value }) => value === course.value);
    if (!known) return course;
    return {
      ...course,
      selected: true,
      secondaryList: restoreOptions(known.specializations, course.secondaryList ?? []),
    };
  }),
  ...othersOf(chosen, courses).map(({ label, value, specializations }) => ({
    label,
    value,
    selected: true,
    secondaryList: restoreOptions(specializations, []),
  })),
];

/** Selects the certifications of the job post. Typed ones come first, starting with the latest. */
export const getCertificationsFromState = (chosen: ChosenOption[], options: SelectionOption[]): SelectionOption[] => [
  ...othersOf(chosen, options)
    .map((entry) => ({ ...entry, selected: true }))
    .reverse(),
  ...options.map((option) => (isAmong(chosen, option) ? { ...option, selected: true } : option)),
];

export const createCustomItemForBottomSheet = (text: string): SelectionOption => ({
  label: text,
  value: text,
  is_custom: true,
  selected: true,
  category: 'default',
});

/** Value of the option "any". It can't be selected together with others. */
const ANY = '*';

/** Call this after an option was selected. Deselects the options that can't be combined with it. */
export function mutuateSelections(options: SelectionOption[], changed: SelectionOption): void {
  if (!changed.selected) return;
  for (const option of options) {
    if (option !== changed && (changed.value === ANY || option.value === ANY)) option.selected = false;
  }
}

const groupOf = ({ category }: SelectionOption) => (category === 'default' ? undefined : category);

/** Sorts selected options to the top, and the others into groups with headings. */
export function moveSelectedItemsToTop(rows: readonly SelectionRow[]): SelectionRow[] {
  const options = optionsIn(rows);
  const rest = options.filter(({ selected }) => !selected).sort((one, other) => (one.index ?? 0) - (other.index ?? 0));
  const groups = new Map<string, SelectionRow[]>();
  for (const option of rest) {
    const group = groupOf(option);
    if (!group) continue;
    const header: SelectionRow[] = group.label ? [{ text: group.label, type: 'header' }] : [];
    groups.set(group.value, [...(groups.get(group.value) ?? header), option]);
  }
  // As in any object, groups with a numeric name come first, in ascending order.
  const grouped = Object.values(Object.fromEntries(groups)).flat();
  return [...options.filter(({ selected }) => selected), ...(grouped.length ? grouped : rest)];
}

const MAX_SUMMARY_LENGTH = 24;

/** Sums up the selected options, such as "ITI and 2 more". */
export function getStringFromSelectionList(rows: readonly SelectionRow[]): string {
  const labels = getChosenOptions(rows).map(({ label }) => label);
  const last = labels.pop();
  if (last === undefined) return '';
  const all = labels.length ? `${labels.join(', ')} and ${last}` : last;
  return !labels.length || all.length <= MAX_SUMMARY_LENGTH ? all : `${last} and ${labels.length} more`;
}
