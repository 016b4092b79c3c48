/*
 * Checks the value helpers and the two readers of link parameters, mostly through tables in which
 * each row holds the input and the expected result. The two readers differ on purpose in these
 * tables: `getParamsFromURL` returns values as they stand in the link, `getParameterByName`
 * decodes them.
 */
import { getParameterByName, getParamsFromURL } from './linkParameters';
import { deepEqual, encodeToBase64, getKeyByValue, isASCII, isEmpty, isValidUPIDFormat } from './values';

test('counts undefined, null, "", false, 0 and NaN as empty', () => {
  // Truthiness decides, so a blank text, '0', a list without items and a record without keys count
  // as filled.
  expect([undefined, null, '', false, 0, NaN].map(isEmpty)).toEqual(Array(6).fill(true));
  expect([' ', '0', [], {}].map(isEmpty)).toEqual(Array(4).fill(false));
});

// An empty text isn't ASCII because the pattern needs one character. 'asha@ok' fails since three
// characters must follow the @.
test.each([
  [isASCII, '12, MG Road\nPune', true],
  [isASCII, 'Café', false],
  [isASCII, '', false],
  [isValidUPIDFormat, 'asha.k-1@okbank', true],
  [isValidUPIDFormat, 'asha@ok', false],
  [isValidUPIDFormat, 'asha k@okbank', false],
  [isValidUPIDFormat, 'asha@ok@bank', false],
])('%p of %p is %p', (check, text, isFine) => {
  expect(check(text)).toBe(isFine);
});

// Lists are sorted before they are compared, so [2, 1] equals [1, 2]. A list against a record, and
// NaN against NaN, end at `===`, which is false for both.
test.each([
  [{ a: [2, 1] }, { a: [1, 2] }, true],
  [{ a: { b: ['x'] } }, { a: { b: ['x'] } }, true],
  [{ a: { b: ['x'] } }, { a: { b: ['y'] } }, false],
  [{ a: 1 }, { b: 1 }, false],
  [{ a: 1 }, { a: 1, b: 2 }, false],
  [{ a: null }, { a: undefined }, false],
  [{ a: [] }, { a: {} }, false],
  [{ a: NaN }, { a: NaN }, false],
])('%p against %p: %p', (a, b, areEqual) => {
  expect(deepEqual(a, b)).toBe(areEqual);
});

test('finds the key of an identical value', () => {
  // The text '1' under `a` isn't identical to the number 1. Of `b` and `c`, the first key wins.
  expect(getKeyByValue({ a: '1', b: 1, c: 1 }, 1)).toBe('b');
  expect(getKeyByValue({ a: '1' }, 1)).toBeUndefined();
});

test('encodes texts of any script', () => {
  expect(Buffer.from(encodeToBase64('{"job":"ड्राइवर"}'), 'base64').toString()).toBe('{"job":"ड्राइवर"}');
});

// The last of two equal names wins. A name without "=" runs on to the next "=", which gives
// 'flag&x'. A fragment ends a value, but pairs after its "?" are still read.
test.each([
  ['https://x.in/p?a=1&a=2&b=', { a: '2', b: '' }],
  ['https://x.in/p?flag&x=1', { 'flag&x': '1' }],
  ['https://x.in/p?a=%20#top?b=2', { a: '%20', b: '2' }],
  ['https://x.in/p', {}],
])('reads the pairs of %s', (url, pairs) => {
  expect(getParamsFromURL(url)).toEqual(pairs);
});

// A parameter without a value gives '', a missing one null. '100%' can't be decoded and comes back
// unchanged.
test.each([
  ['https://x.in/?utm_source_x=1&utm_source=a+b%2Bc', 'a b+c'],
  ['https://x.in/?utm_source#top', ''],
  ['https://x.in/?utm_source=&x=1', ''],
  ['https://x.in/?utm_source=100%', '100%'],
  ['https://x.in/?utm_source_x=1', null],
  ['', null],
])('reads one parameter of %p: %p', (url, value) => {
  expect(getParameterByName('utm_source', url)).toBe(value);
});
