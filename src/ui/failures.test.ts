import { failureWords } from './failures';
import { languageAndContent } from './language/languageAndContent';

const SLOW = 'The connection is slow, please try again';
const DONE = 'Something went wrong';

it.each([
  ['timeout of 3000ms exceeded', SLOW, DONE],
  ['Request failed with status code 500', DONE, DONE],
  ['Invalid password', 'पासवर्ड गलत है', 'Invalid password'],
  [{ code: 7 }, DONE, DONE],
])('puts %p into words, with and without the downloaded texts', (error, words, wordsWithout) => {
  languageAndContent.productContent = { 'timeout of 3000ms exceeded': SLOW, 'Invalid password': 'पासवर्ड गलत है' };
  expect(failureWords(error)).toBe(words);
  languageAndContent.productContent = null;
  expect(failureWords(error)).toBe(wordsWithout);
});
