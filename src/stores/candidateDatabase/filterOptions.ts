import type { DatabaseFilterOption } from '@/api/endpoints/candidateDatabase';
import type { ChoiceOption } from '@/ui/widgets/choiceRecords';
import { skillsKeys } from './databasePageHelpers';

/** The filters by name, in the order in which they are shown. The records are shared, so changes are made on copies. */
export type FilterOptions = Readonly<Record<string, DatabaseFilterOption>>;

/** The chosen values by the filter's name, as a search sends them. A filter has one value or a list. */
export type Filters = Readonly<Record<string, unknown>>;

/** The limits for age and salary as they were typed. */
export interface Bounds {
  minAge: string | null;
  maxAge: string | null;
  minSalary: string | null;
  maxSalary: string | null;
}

export const noBounds: Bounds = { minAge: null, maxAge: null, minSalary: null, maxSalary: null };

export const isOfferedIn = ({ datasource }: DatabaseFilterOption, tab: number): boolean =>
  datasource?.metaData?.visibleInTabs?.includes(tab) ?? false;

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

/** Returns a copy in which only the option with this value is chosen. If there is none, nothing is chosen. */
export const chooseOne = (option: DatabaseFilterOption, value: unknown): DatabaseFilterOption =>
  withChoices(
    option,
    choicesOf(option).map((choice) => ({ ...choice, selected: choice.value === value })),
  );

/** Options without a value, such as "Show All", aren't sent. */
const hasValue = ({ value }: ChoiceOption): boolean => value !== '';

export const chosenIn = (option: DatabaseFilterOption | null): ChoiceOption['value'] | undefined =>
  option ? choicesOf(option).find((choice) => choice.selected && hasValue(choice))?.value : undefined;

function isPreselected(key: string, value: ChoiceOption['value'], preselection: Filters): boolean {
  const preselected = preselection[skillsKeys.includes(key) ? 'skills' : key];
  return Array.isArray(preselected) ? preselected.includes(value) : preselected === value;
}

/** The filters as a tab starts with them: the preselected values are chosen, and the first filter is open. */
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

/** Copies for the filter sheet, which may change them freely. `hideOption` marks the options that the tab hides. */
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

/** The chosen values and typed limits as a search sends them. */
export function filtersOf(options: FilterOptions, bounds: Bounds): Filters {
  const filters: Record<string, unknown> = {};
  const typed = (name: string, value: string | null) => {
    if (value) filters[name] = value;
  };
  for (const [key, option] of Object.entries(options)) {
    const { multiselect, isTextInput } = option.datasource?.metaData ?? {};
    if (multiselect) {
      const chosen = choicesOf(option)
        .filter((choice) => choice.selected && !choice.disabled && hasValue(choice))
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

/** Removes the values of disabled options from the preselected ones. */
export const withoutDisabled = (preselection: Filters, options: FilterOptions): Filters =>
  Object.fromEntries(
    Object.entries(preselection).map(([key, values]) => {
      const option = options[key];
      if (!option || !Array.isArray(values)) return [key, values];
      const disabled = choicesOf(option).flatMap((choice) => (choice.disabled ? choice.value : []));
      return [key, values.filter((value) => !disabled.includes(value))];
    }),
  );
