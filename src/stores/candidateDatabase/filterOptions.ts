import type { DatabaseFilterOption } from '@/api/endpoints/candidateDatabase';
import type { ChoiceOption } from '@/ui/widgets/choiceRecords';
import { skillsKeys } from './databasePageHelpers';

/** The filters by name, in the order in which they are offered. Their records are shared: a change works on copies. */
export type FilterOptions = Readonly<Record<string, DatabaseFilterOption>>;

/** What a search is narrowed by: values, or lists of them, by the filter's name. */
export type Filters = Readonly<Record<string, unknown>>;

/** The lowest and highest age and salary, as they were typed. */
export interface Bounds {
  minAge: string | null;
  maxAge: string | null;
  minSalary: string | null;
  maxSalary: string | null;
}

export const noBounds: Bounds = { minAge: null, maxAge: null, minSalary: null, maxSalary: null };

export const isOfferedIn = ({ datasource }: DatabaseFilterOption, tab: number): boolean =>
  datasource?.metaData?.visibleInTabs?.includes(tab) ?? false;

/** What can be chosen in a filter, as the choice widgets take it. */
export const choicesOf = ({ datasource }: DatabaseFilterOption): ChoiceOption[] =>
  (datasource?.suggestions ?? []) as ChoiceOption[];

export const withChoices = (option: DatabaseFilterOption, suggestions: ChoiceOption[]): DatabaseFilterOption => ({
  ...option,
  datasource: { ...option.datasource, suggestions },
});

const change = (
  options: FilterOptions,
  changed: (option: DatabaseFilterOption, key: string) => DatabaseFilterOption,
): FilterOptions => Object.fromEntries(Object.entries(options).map(([key, option]) => [key, changed(option, key)]));

/** A copy in which only one value, or none, is chosen. */
export const chooseOne = (option: DatabaseFilterOption, value: unknown): DatabaseFilterOption =>
  withChoices(
    option,
    choicesOf(option).map((choice) => ({ ...choice, selected: choice.value === value })),
  );

/** A choice without a value asks for nothing. */
const asksFor = ({ value }: ChoiceOption): boolean => value !== '';

export const chosenIn = (option: DatabaseFilterOption | null): ChoiceOption['value'] | undefined =>
  option ? choicesOf(option).find((choice) => choice.selected && asksFor(choice))?.value : undefined;

function isPreselected(key: string, value: ChoiceOption['value'], preselection: Filters): boolean {
  const preselected = preselection[skillsKeys.includes(key) ? 'skills' : key];
  return Array.isArray(preselected) ? preselected.includes(value) : preselected === value;
}

/** The filters as a tab begins with them: the preselected values are chosen, the first filter is open. */
export function markPreselected(options: FilterOptions, preselection: Filters, tab: number): FilterOptions {
  const first = Object.keys(options).find((key) => isOfferedIn(options[key]!, tab));
  return change(options, (option, key) => ({
    ...(option.datasource?.suggestions
      ? withChoices(
          option,
          choicesOf(option).map((choice) => ({
            ...choice,
            selected: isPreselected(key, choice.value, preselection),
          })),
        )
      : option),
    selected: key === first,
    toggleEnabled: false,
  }));
}

/** Copies for a sheet that changes them as it likes, with the values marked that the tab hides. */
export const workingCopy = (options: FilterOptions, tab: number): FilterOptions =>
  change(options, (option) =>
    option.datasource?.suggestions
      ? withChoices(
          option,
          option.datasource.suggestions.map(({ selected = false, ...choice }) => {
            const { hideInTabs = [], visibleInTabsOverride = [tab] } = choice;
            return {
              ...choice,
              selected,
              hideOption: hideInTabs.includes(tab) || !visibleInTabsOverride.includes(tab),
            };
          }),
        )
      : option,
  );

export const openFilter = (options: FilterOptions, opened: string): FilterOptions =>
  change(options, (option, key) => ({ ...option, selected: key === opened }));

/** What the chosen values and the typed bounds ask a search for. */
export function filtersOf(options: FilterOptions, bounds: Bounds): Filters {
  const filters: Record<string, unknown> = {};
  const typed = (name: string, value: string | null) => {
    if (value) filters[name] = value;
  };
  for (const [key, option] of Object.entries(options)) {
    const { multiselect, isTextInput } = option.datasource?.metaData ?? {};
    if (multiselect) {
      const chosen = choicesOf(option)
        .filter((choice) => choice.selected && !choice.disabled && asksFor(choice))
        .map(({ value }) => value);
      const name = skillsKeys.includes(key) ? 'skills' : key;
      if (chosen.length) filters[name] = [...((filters[name] as unknown[] | undefined) ?? []), ...chosen];
    } else if (!isTextInput) {
      const value = chosenIn(option);
      if (value !== undefined) filters[key] = value;
    } else if (key === 'age') {
      typed('min_age', bounds.minAge);
      typed('max_age', bounds.maxAge);
    } else if (key === 'salary') {
      typed('min_salary', bounds.minSalary);
      typed('max_salary', bounds.maxSalary);
    }
  }
  return filters;
}

/** Preselected values that can't be chosen now are no part of the first search. */
export const withoutDisabled = (preselection: Filters, options: FilterOptions): Filters =>
  Object.fromEntries(
    Object.entries(preselection).map(([key, values]) => {
      const option = options[key];
      if (!option || !Array.isArray(values)) return [key, values];
      const disabled = choicesOf(option).flatMap((choice) => (choice.disabled ? choice.value : []));
      return [key, values.filter((value) => !disabled.includes(value))];
    }),
  );
