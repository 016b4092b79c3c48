/*
 * Pins down how months become words, which options lie between two limits, and what the reach
 * meter receives from either form.
 */
import { getFilteredExperienceList, getMonthsAndYearText, getWorkExperienceForReachMeter } from './experience';

it.each([
  [0, 'Fresher'],
  [1, '1 month'],
  [11, '11 months'],
  [12, '1 year'],
  [13, '1 year 1 month'],
  [30, '2 years 6 months'],
  ['12', undefined],
])('puts %p months into words', (months, words) => {
  expect(getMonthsAndYearText(months)).toBe(words);
});

// Both limits are exclusive, except that a lower limit of 0 keeps "Fresher". Of the 17 options, 0
// to 132 leaves 0, 6 and ten full years, which makes 12.
it.each([
  [0, 132, 'Fresher', '10 years', 12],
  [12, 192, '2 years', '15 years', 14],
  [0, 192, 'Fresher', '15 years', 17],
])('offers the experience above %d and below %d months', (above, below, first, last, count) => {
  const labels = getFilteredExperienceList(above, below).map(({ label }) => label);
  expect([labels[0], labels.at(-1), labels.length]).toEqual([first, last, count]);
});

// A maximum of 0 is sent as 6, just like a missing one, because the code falls back with `||`.
it.each([
  [true, null, { min_experience: 0, max_experience: 6 }],
  [true, { min_experience: 0, max_experience: 0 }, { min_experience: 0, max_experience: 6 }],
  [true, { min_experience: 12, max_experience: 36 }, { min_experience: 12, max_experience: 36 }],
  [false, { min_experience: 12, max_experience: 36 }, { experience: '1_2_years' }],
])('converts the experience for the reach meter (newer form: %p): %p', (newSkillsForm, work_experience, asked) => {
  expect(getWorkExperienceForReachMeter({ newSkillsForm, experience: '1_2_years', work_experience })).toEqual(asked);
});
