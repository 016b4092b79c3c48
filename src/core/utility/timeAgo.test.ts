/*
 * Checks the wording on both sides of the limits between units.
 */
import { timeAgo } from './timeAgo';

const HOUR = 3_600_000;

// 23 hours exceed the limit of 21 and round to one day; 330 days make 11 months, above the limit
// of 10, and so become a year. Future times count as just now.
it.each([
  [-HOUR, 'a few seconds ago'],
  [44_000, 'a few seconds ago'],
  [80_000, 'a minute ago'],
  [44 * 60_000, '44 minutes ago'],
  [50 * 60_000, 'an hour ago'],
  [21 * HOUR, '21 hours ago'],
  [23 * HOUR, 'a day ago'],
  [25 * 24 * HOUR, '25 days ago'],
  [40 * 24 * HOUR, 'a month ago'],
  [300 * 24 * HOUR, '10 months ago'],
  [330 * 24 * HOUR, 'a year ago'],
  [800 * 24 * HOUR, '2 years ago'],
  [NaN, ''],
])('describes %d ms as "%s"', (passed, text) => {
  expect(timeAgo(Date.now() - passed)).toBe(text);
});
