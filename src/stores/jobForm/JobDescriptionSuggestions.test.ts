/*
 * Checks which description is suggested for a title and sector. The tests share one set of maps,
 * and `clear` changes it for good, so the test that clears comes last.
 */
import { JobDescriptionSuggestions } from './JobDescriptionSuggestions';

const { jobDescriptionEnglishSuggestionMap: titles, jobDescriptionSectorMap: sectors } = JobDescriptionSuggestions;
/**
 * Both texts are read before any test runs, so they remain the expected values after `clear` has
 * emptied the entries.
 */
const accountant = titles.get('Accountant');
const accounts = sectors.get('accounts');

it.each([
  ['a title with blanks after it', 'Accountant \t\n', 'accounts', accountant],
  ['a title in the wrong case', 'accountant', 'accounts', accounts],
  ['a title with a blank before it', ' Accountant', 'accounts', accounts],
  ['an unknown title of no sector', 'Lion Tamer', 'other', ''],
  ['an unknown title of a sector without a text', 'Lion Tamer', 'maid', ''],
])('suggests a description for %s', (_, title, industry, description) => {
  expect(JobDescriptionSuggestions.descriptionFor(title, industry)).toBe(description);
});

it('suggests only texts that the form accepts', () => {
  // Matches 10 to 14 characters that begin and end with a digit, such as "98765 43210" with its
  // 11.
  const looksLikePhoneNumber = /\d[\d -]{8,12}\d/;
  const refused = [...titles.values(), ...sectors.values()].filter(
    (text) => text.length > 800 || looksLikePhoneNumber.test(text),
  );
  expect(refused).toEqual([]);
});

it('no longer suggests a text that was cleared', () => {
  const suggested = () => JobDescriptionSuggestions.descriptionFor('Accountant', 'accounts');
  // A list that is null is skipped, and an unknown title does no harm.
  JobDescriptionSuggestions.clear({ job_titles: ['Accountant', 'Lion Tamer'], job_sectors: null });
  expect(suggested()).toBe(accounts);
  JobDescriptionSuggestions.clear({ job_sectors: ['accounts'] });
  expect(suggested()).toBe('');
});
