/*
 * Checks how served dates are read and what DateTimeUtility makes of them, with the clock set to
 * 15:30 on 17 December 2024 so that results relative to now or today are fixed. Expected dates are
 * in local time, except where the text carries an offset or Z.
 */
import { dateDiff, readDate } from './dates';
import { DateTimeUtility } from './DateTimeUtility';

const HOUR = 3_600_000;
const now = new Date(2024, 11, 17, 15, 30);

beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

test.each([
  ['18 Dec 2026', new Date(2026, 11, 18)],
  ['05/01/2025', new Date(2025, 0, 5)],
  ['Mar 5, 2027', new Date(2027, 2, 5)],
  ['Tue Dec 17 2024', new Date(2024, 11, 17)],
  ['2026-12-18', new Date(2026, 11, 18)],
  ['2026-12-18 09:05:30', new Date(2026, 11, 18, 9, 5, 30)],
  ['2026-12-18T09:05:30.123456+0530', new Date(Date.UTC(2026, 11, 18, 3, 35, 30, 123))],
  ['2026-12-18T09:05Z', new Date(Date.UTC(2026, 11, 18, 9, 5))],
  [now.toString(), now],
  ['18 December 2026', new Date(2026, 11, 18)],
  [String(now.getTime()), now],
  [{ $date: now.getTime() }, now],
  [{ $date: '2026-12-18T09:05:30.000Z' }, new Date(Date.UTC(2026, 11, 18, 9, 5, 30))],
  [{ $date: null }, undefined],
  ['31/02/2025', undefined],
  ['N.A.', undefined],
  ['', undefined],
])('reads the served date %p', (served, date) => {
  // The Date constructor would roll 31 February over to 3 March, so readDate has to reject such a
  // day itself. Of the digits .123456 only 123 milliseconds remain.
  expect(readDate(served)).toEqual(date);
});

test.each([
  ['YYYY-MM-DD', '2024-03-07'],
  ['DD MMMM YYYY', '07 March 2024'],
  ['DD MMM, YYYY', '07 Mar, 2024'],
  ['hh:mm a', '12:30 am'],
])('writes the pattern %p', (pattern, text) => {
  expect(DateTimeUtility.convertDateToDateFormat(new Date(2024, 2, 7, 0, 30), pattern)).toBe(text);
});

test('formats the current time if there is no date, and yields "" for an unreadable one', () => {
  const write = (date?: string | null) => DateTimeUtility.convertDateToDateFormat(date, 'hh:mm a');
  expect([write(), write(null), write('soon')]).toEqual(['03:30 pm', '', '']);
});

test.each([
  ['05/01/2025', 'DD/MM/YYYY', '05 Jan 2025'],
  ['2025-01-05', 'DD/MM/YYYY', '05 Jan 2025'],
  ['07 March 2024 09:05 pm', 'DD MMMM YYYY hh:mm a', '07 Mar 2024'],
  ['soon', 'DD/MM/YYYY', 'soon'],
])('converts the date %p to another pattern', (text, pattern, rewritten) => {
  // "2025-01-05" doesn't fit its pattern and relies on the fallback to readDate; "soon" fails both
  // and comes back unchanged.
  expect(DateTimeUtility.convertDateFormatterV2(text, pattern, 'DD MMM YYYY')).toBe(rewritten);
});

test.each([
  ['16/12/2024', true],
  [new Date(2024, 11, 16, 23, 59), true],
  ['17/12/2024', false],
  ['18 Dec 2024', false],
  ['soon', false],
  ['', false],
  [null, false],
])('%p lies before today: %p', (date, isBefore) => {
  // The limit is local midnight, not 24 hours: 23:59 yesterday counts as before today, while
  // 17/12/2024 is midnight itself and doesn't.
  expect(DateTimeUtility.compareDateWithCurrent(date)).toBe(isBefore);
});

// Halves round up before the sign is dropped: -36 hours are -1.5 days, which become -1 and then 1,
// while 36 hours become 2.
test.each([
  [0, 0],
  [-12, 0],
  [-13, 1],
  [12, 1],
  [-36, 1],
  [36, 2],
])('%p hours from now are %p days', (hours, days) => {
  expect(DateTimeUtility.getDaysDiff(now.getTime() + hours * HOUR)).toBe(days);
});

test('yields no number of days for a missing or unreadable date', () => {
  expect([undefined, '', 'soon'].map(DateTimeUtility.getDaysDiff)).toEqual([undefined, undefined, undefined]);
});

test('calculates the time between two dates', () => {
  expect(DateTimeUtility.getGapsBetweenTwoDates(new Date(2024, 11, 17, 12), 'Tue Dec 17 2024')).toBe(0.5);
  expect(DateTimeUtility.getGapsBetweenTwoDates('16 Dec 2024', '17 Dec 2024')).toBe(-1);
  const other = now.getTime() - 90 * 60_000;
  // The gap is 90 minutes, so 1.5 hours round to 2. Minutes are "n"; "m" yields NaN.
  expect(['W', 'h', 'n', 's', 'm'].map((unit) => dateDiff(now, unit, other))).toEqual([0, 2, 90, 5400, NaN]);
});
