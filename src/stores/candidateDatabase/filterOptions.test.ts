/*
 * Follows filters from the service's options to the values that a search sends. Most cases mark
 * the preselected choices with `markPreselected` and then collect them with `filtersOf`, so the
 * two are tested as a pair. The rest cover the removal of disabled values and the copies made for
 * the filter sheet.
 */
import type { DatabaseFilterOption } from '@/api/endpoints/candidateDatabase';
import { supplementaryFilterConfigs } from './databasePageHelpers';
import {
  type FilterOptions,
  filtersOf,
  markPreselected,
  noBounds,
  withoutDisabled,
  workingCopy,
} from './filterOptions';

/**
 * `metaData` is spread last, so a test can override the defaults: offered in all three tabs, with
 * several choices allowed.
 */
const filter = (values: (string | number)[], metaData: object = {}): DatabaseFilterOption => ({
  datasource: {
    suggestions: values.map((value) => ({ value, label: String(value) })),
    metaData: { visibleInTabs: [0, 1, 2], multiselect: true, ...metaData },
  },
});

/**
 * `skills` and `languages` are both sent as `skills`. `empty` has no datasource, which the
 * functions must tolerate.
 */
const options: FilterOptions = {
  skills: filter(['car', 'bike'], { visibleInTabs: [1] }),
  languages: filter(['hindi']),
  max_distance: filter([5, 10], { multiselect: false }),
  age: supplementaryFilterConfigs.age!,
  salary: supplementaryFilterConfigs.salary!,
  empty: {},
};
const preselection = { skills: ['bike', 'car', 'hindi'], max_distance: 10 };

// Values come out in the order of the options, not of the preselection: car, bike, then hindi from
// `languages`. In tab 0 `skills` isn't offered, so `languages` is the first filter and opens.
it.each([
  [1, preselection, 'skills', { skills: ['car', 'bike', 'hindi'], max_distance: 10 }],
  [0, {}, 'languages', {}],
])('starts tab %i with the preselected values %j, and opens the filter "%s"', (tab, values, opened, filters) => {
  const marked = markPreselected(options, values, tab);
  expect(Object.keys(marked).filter((key) => marked[key]!.selected)).toEqual([opened]);
  expect(filtersOf(marked, noBounds)).toEqual(filters);
});

it('sends the typed limits, but no disabled options', () => {
  const marked = markPreselected({ ...options, languages: filter(['hindi']) }, preselection, 1);
  // The option stays selected, so only the `disabled` check keeps hindi out of the result. Limits
  // that are null or empty are left out as well.
  marked.languages!.datasource!.suggestions![0]!.disabled = true;
  expect(filtersOf(marked, { minAge: '18', maxAge: '', minSalary: null, maxSalary: '20000' })).toEqual({
    skills: ['car', 'bike'],
    max_distance: 10,
    min_age: '18',
    max_salary: '20000',
  });
  // Only values known to be disabled are removed: odia isn't among the options and stays, and
  // `city` has no filter at all.
  expect(withoutDisabled({ languages: ['hindi', 'odia'], city: 'mumbai' }, marked)).toEqual({
    languages: ['odia'],
    city: 'mumbai',
  });
});

it('doesn’t send options without a value', () => {
  const values = { shift: filter(['', 'day'], { multiselect: false }), english: filter(['', 'good_english']) };
  const marked = markPreselected(values, { shift: '', english: ['', 'good_english'] }, 1);
  // The option with the empty value is shown as chosen, yet its filter is missing from what is
  // sent.
  expect(marked.shift!.datasource!.suggestions).toMatchObject([{ selected: true }, { selected: false }]);
  expect(filtersOf(marked, noBounds)).toEqual({ english: ['good_english'] });
});

it('marks the options that a tab hides, in copies that can be changed freely', () => {
  const shared = filter(['a', 'b', 'c']);
  Object.assign(shared.datasource!.suggestions![0]!, { hideInTabs: [1] });
  Object.assign(shared.datasource!.suggestions![1]!, { visibleInTabsOverride: [0] });
  const { type } = workingCopy({ type: shared }, 1);
  // In tab 1 the first option is hidden by `hideInTabs`, the second because its override lists
  // only tab 0. The third has neither and stays visible.
  expect(type!.datasource!.suggestions).toMatchObject([
    { hideOption: true },
    { hideOption: true },
    { hideOption: false },
  ]);
  type!.datasource!.suggestions![0]!.selected = true;
  // Choices are copied one by one; a copy of the list alone would let this change reach the shared
  // record.
  expect(shared.datasource!.suggestions![0]).not.toHaveProperty('selected');
});
