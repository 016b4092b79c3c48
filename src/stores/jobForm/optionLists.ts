import type { SuggestionItem } from '@/api/endpoints/jobForm';
import type { ChosenCourse, ChosenOption, NamedValue } from './jobPost';

// The optional requirements: from the suggestion service's lists to what the page shows, and on to the record.

/** An option that is drawn as a chip. */
export interface ChoiceChip {
  title: string;
  value: string;
  isSelected: boolean;
}

/** An option of a long list. */
export interface SelectionOption {
  label: string;
  value: string;
  selected: boolean;
  /** The group that it stands in; "default" when the employer has typed it. */
  category?: { value: string; label?: string } | 'default';
  /** Its place in the service's list. */
  index?: number;
  /** Typed by the employer. */
  is_custom?: boolean;
  /** The specialisations of a course. */
  secondaryList?: SelectionOption[];
}

/** Stands above the options of a group. */
export interface SelectionHeaderRow {
  text: string;
  type: 'header';
}

export type SelectionRow = SelectionOption | SelectionHeaderRow;

export const isHeader = (row: SelectionRow): row is SelectionHeaderRow => 'type' in row;

export const optionsIn = (rows: readonly SelectionRow[]): SelectionOption[] =>
  rows.filter((row): row is SelectionOption => !isHeader(row));

/** A copy that shares nothing with the original. Both may be observed. */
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

/** What the job post has beside the service's own: it stays chosen. */
const othersOf = <Entry extends NamedValue>(chosen: Entry[], offered: { value: string }[]): Entry[] =>
  chosen.filter(({ value }) => !offered.some((option) => option.value === value));

const otherChips = (chosen: NamedValue[], chips: ChoiceChip[]): ChoiceChip[] =>
  othersOf(chosen, chips).map(({ label, value }) => ({ title: label, value, isSelected: true }));

/** Selects what the job post has, and keeps what the service proposes. */
export const getAssetsStateFromForm = (chosen: NamedValue[], chips: ChoiceChip[]): ChoiceChip[] => [
  ...chips.map((chip) => (isAmong(chosen, chip) ? { ...chip, isSelected: true } : chip)),
  ...otherChips(chosen, chips),
];

/** Selects what the job post has, and only that if it has anything. */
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

/** Those that were typed stand in front of the service's own, the last one first. */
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

/** Stands for any choice, so that it excludes the others. */
const ANY = '*';

/** Call it after an option's flag has changed. */
export function mutuateSelections(options: SelectionOption[], changed: SelectionOption): void {
  if (!changed.selected) return;
  for (const option of options) {
    if (option !== changed && (changed.value === ANY || option.value === ANY)) option.selected = false;
  }
}

const groupOf = ({ category }: SelectionOption) => (category === 'default' ? undefined : category);

/** What is chosen comes first, the rest in its groups. */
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
  // Groups with a number for a name come first, in rising order, as in any record.
  const grouped = Object.values(Object.fromEntries(groups)).flat();
  return [...options.filter(({ selected }) => selected), ...(grouped.length ? grouped : rest)];
}

const LONGEST_SUMMARY = 24;

/** The chosen options in a few words. */
export function getStringFromSelectionList(rows: readonly SelectionRow[]): string {
  const labels = getChosenOptions(rows).map(({ label }) => label);
  const last = labels.pop();
  if (last === undefined) return '';
  const all = labels.length ? `${labels.join(', ')} and ${last}` : last;
  return !labels.length || all.length <= LONGEST_SUMMARY ? all : `${last} and ${labels.length} more`;
}
