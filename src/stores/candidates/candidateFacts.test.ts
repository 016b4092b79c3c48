/*
 * Pins the wording that the candidate cards build from raw record fields: age of a date,
 * experience in a sector, level of English and qualification. The functions run unmocked, on the
 * current clock and the selected language, so the cases sit near the limits where one text gives
 * way to the next.
 */
import { candidate } from '@/api/endpoints/candidateRecord';
import { AppStrings } from '@/core/strings/AppStrings';
import { daysAgo, experienceIn, getQualification, getSpokenEnglish } from './candidateFacts';

const HOUR = 3_600_000;

// 24 hours can already touch two calendar days, yet still reads as today; 45 days fall in the
// range of 31 to 60.
it.each([
  [2, 'Today'],
  [24, 'Today'],
  [30, '1 day ago'],
  [20 * 24, '20 days ago'],
  [45 * 24, '1 month ago'],
  [80 * 24, '2 months ago'],
  [400 * 24, '3 months ago'],
])('writes %i hours ago as "%s"', (hours, words) => {
  expect(daysAgo(Date.now() - hours * HOUR)).toBe(words);
});

it('returns an empty text for a date that can’t be read', () => expect(daysAgo('soon')).toBe(''));

const entry = (sector: string, duration: string, skills_text: string) => ({ sector, duration, skills_text });

it.each([
  ['field_sales', { experience: '2-5 Years of Exp in Field Sales', skills: 'Cold calling' }],
  ['driver', { experience: 'N/A', skills: '' }],
])('shows the last experience in the sector %s', (industry, facts) => {
  // The later of two field_sales entries wins, and the cook entry after it must not.
  const candidate_experiences = [
    entry('field_sales', '1_2_years', 'Reports'),
    entry('field_sales', '2_5_years', 'Cold calling'),
    entry('cook', 'fresher', 'Baking'),
  ];
  expect(experienceIn(industry, { candidate_experiences })).toEqual(facts);
});

it.each([
  [{}, 'Does not speak english'],
  [{ english: 2 }, 'Speaks thoda english'],
  [{ english: 9 }, 'N/A'],
  [{ english: null }, 'N/A'],
  [{ english: '2' }, 'N/A'],
])('describes the English of a candidate with %j: %s', (facts, words) => {
  expect(getSpokenEnglish(candidate({ id: 1, ...facts })!)).toBe(words);
});

it('translates the key of a qualification, and keeps what is translated already', async () => {
  expect([getQualification('twelfth'), getQualification('diploma')]).toEqual(['12th Pass', '10th pass or above']);
  await AppStrings.setLanguage('hi');
  expect([getQualification('दसवीं पास'), getQualification('tenth')]).toEqual(['दसवीं पास', '10th Pass']);
  // The language is shared state, so it is set back for whatever runs next.
  await AppStrings.setLanguage('en');
});
