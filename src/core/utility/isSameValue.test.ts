/*
 * Checks which notations of a value count as equal, including empty values, dates, lists and
 * records.
 */
import { isSameValue } from './isSameValue';

// "0500" stays a code, while "09" is read as a number. List order is ignored, but the number of
// duplicates counts.
it.each<[unknown, unknown, boolean]>([
  ['500.00', 500, true],
  ['500.00', '5000', false],
  ['0500', '500', false],
  ['09', 9, true],
  ['2026-12-05', '05/12/2026', true],
  ['5 Dec 2026', '2026-12-06', false],
  ['Shift 1', 'Shift 01', false],
  [null, '', true],
  [undefined, [], true],
  [{ min_age: null }, null, true],
  [0, '', false],
  [false, undefined, false],
  [['monday', 'friday'], ['friday', 'monday'], true],
  [['a', 'a', 'b'], ['a', 'b', 'b'], false],
  [{ amount: 500, purpose: null }, { amount: '500' }, true],
  [{ amount: 500 }, [500], false],
])('%j and %j mean the same: %s', (one, other, isSame) => {
  // Swapping the arguments must not change the answer.
  expect([isSameValue(one, other), isSameValue(other, one)]).toEqual([isSame, isSame]);
});
