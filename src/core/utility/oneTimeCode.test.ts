/*
 * Checks that a fifth digit is dropped, while a whole pasted code replaces earlier input.
 */
import { codeIn } from './oneTimeCode';

it.each([
  ['48 21', '', '4821'],
  ['44821', '4', '4821'],
  ['4821', '48', '4821'],
  ['48219', '4821', '4821'],
])('reads the code in %p, typed or pasted after %p', (text, before, code) => {
  expect(codeIn(text, before)).toBe(code);
});
