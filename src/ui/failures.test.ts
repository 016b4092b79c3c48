/*
 * Checks the messages that employers get for failed requests. One table sends raw errors through
 * `failureWords`, with and without downloaded texts, and the other sends failures through
 * `toastFailure` and reads the toast. Texts and toast are shared state, so each case sets them
 * first.
 */
import { failed, type Failure, SIGNED_OUT } from '@/core/ApiResult';
import { showToast, toast } from '@/core/showToast';
import { type FailureWords, failureWords, toastFailure } from './failures';
import { languageAndContent } from './language/languageAndContent';

const SLOW = 'The connection is slow, please try again';
const WRONG = 'Something went wrong';

// The downloaded text replaces the timeout before technical messages are filtered out. Without it,
// the raw timeout matches that filter and becomes the general message. An object counts as empty
// text.
it.each([
  ['timeout of 3000ms exceeded', SLOW, WRONG],
  ['Request failed with status code 500', WRONG, WRONG],
  ['Invalid password', 'पासवर्ड गलत है', 'Invalid password'],
  [{ code: 7 }, WRONG, WRONG],
])('shows the error %p as "%s" or, without the downloaded texts, as "%s"', (error, words, wordsWithout) => {
  languageAndContent.productContent = { 'timeout of 3000ms exceeded': SLOW, 'Invalid password': 'पासवर्ड गलत है' };
  expect(failureWords(error)).toBe(words);
  languageAndContent.productContent = null;
  expect(failureWords(error)).toBe(wordsWithout);
});

const OFFLINE = 'Internet connection seems missing, please try again later.';
const GENERAL = 'Something went wrong, please try again later.';
const refusal = failed('The job is closed');
const lost = failed('Network Error', 'offline');
/**
 * Keeps the kind `offline`, which picks the general message, while the outcome makes `refused`
 * apply instead of `notKnown`.
 */
const notSent: Failure = { ...lost, outcome: 'refused' };
const late = failed('timeout of 3000ms exceeded', 'late');

const own = { refused: 'Not sent', notKnown: 'Maybe sent' };

it.each<[string, FailureWords, string, Failure]>([
  [GENERAL, {}, 'a refusal', refusal],
  [GENERAL, { notKnown: 'Maybe sent' }, 'a refusal', refusal],
  ['Not sent', own, 'a refusal', refusal],
  [OFFLINE, { notKnown: 'Maybe sent' }, 'a request that never left the phone', notSent],
  ['Not sent', own, 'a request that never left the phone', notSent],
  [OFFLINE, {}, 'a lost connection', lost],
  ['Maybe sent', own, 'a lost connection', lost],
  [GENERAL, {}, 'a late answer', late],
  ['Maybe sent', own, 'a late answer', late],
  ['', own, 'a logout', failed(SIGNED_OUT, 'signedOut')],
  ['', own, 'the employer’s decision not to send it', failed(null, 'declined')],
])('says "%s", given %j, after %s', (expected, words, _, failure) => {
  // Clears the previous case's toast, because silent failures show none and the last two rows
  // expect empty text.
  showToast('');
  toastFailure(failure, words);
  expect(toast.text).toBe(expected);
});
