/*
 * Checks the texts, distances, page numbers and translated codes of the database page, mostly with
 * tables of input and expected output. The cases sit at the limits where a result changes its
 * form, and at missing or unknown input.
 */
import { getDistance, getExperienceString, getLastActiveString, getLastUnlockedTagString } from './databasePageHelpers';
import { pageWindow } from './pageWindow';
import {
  getLegacyCandidateStatusValue,
  getLegacyEnglishValue,
  getLegacyQualificationValue,
  legacySearch,
} from './searchPayload';

const HOUR = 3_600_000;

// A day count of 1 is still "today" up to 24 hours, so 20 hours and 30 hours differ. The sign is
// dropped, so 72 hours ahead reads as 3 days ago. Days are used up to 30; then 31 / 30 is rounded
// up to 2 months.
it.each([
  [20, 'today'],
  [30, '1 day ago'],
  [-72, '3 days ago'],
  [30 * 24, '30 days ago'],
  [31 * 24, '2 months ago'],
])('writes %i hours ago as "%s"', (hours, phrase) => {
  const moment = Date.now() - hours * HOUR;
  expect(getLastActiveString(new Date(moment).toISOString())).toBe(`Last active ${phrase}`);
  // The same moment is given as an ISO string, as an object with `$date` and as a plain number.
  // Without a job title only the bare phrase is returned.
  expect(getLastUnlockedTagString({ $date: moment }, 'Driver')).toBe(`Last unlocked ${phrase} on Driver job`);
  expect(getLastUnlockedTagString(moment)).toBe(phrase);
});

// Unreadable text yields NaN days, while null and undefined are caught earlier. A job title alone
// doesn't produce a text.
it('returns null for a date that is missing or can’t be read', () => {
  expect([
    getLastActiveString('soon'),
    getLastActiveString(null),
    getLastUnlockedTagString(undefined, 'Driver'),
  ]).toEqual([null, null, null]);
});

it('measures the distance between two places if both are known', () => {
  const toPune = [19.076, 72.8777, 18.5204, 73.8567] as const;
  expect([getDistance(...toPune), getDistance(...toPune, 0, true, '~')]).toEqual(['120.2', '~120 KM']);
  // Equal places are 0.0 km apart, but a single coordinate of 0 counts as unknown, just like a
  // missing one.
  expect([getDistance(19, 72, 19, 72), getDistance(19, 72, 0, 73), getDistance(19, 72)]).toEqual(['0.0', null, null]);
});

// The row doesn't simply start at the current page: 12 of 12 shows 11 as well. It is cut at the
// last page, and a page beyond that gives an empty row.
it.each([
  [1, 12, [1, 2, 3, 4, 5]],
  [5, 12, [5, 6, 7, 8, 9]],
  [6, 12, [6, 7, 8, 9, 10]],
  [12, 12, [11, 12]],
  [1, 1, [1]],
  [6, 5, []],
])('shows these page numbers for page %i of %i: %j', (page, lastPage, pages) => {
  expect(pageWindow(page, lastPage)).toEqual(pages);
});

// Unknown codes differ by function: 'phd' falls back to a label, 'french' has none, and an
// experience outside the table becomes 'Fresher'.
it('translates codes to the labels that the older service expects', () => {
  expect(['called_for_interview', 'talked'].map(getLegacyCandidateStatusValue)).toEqual([
    'Called For Interview',
    'Talked',
  ]);
  expect(['less_than_tenth', 'phd'].map(getLegacyQualificationValue)).toEqual(['< 10th pass', '10th pass']);
  expect(['good_english', 'french'].map(getLegacyEnglishValue)).toEqual(['Good English', undefined]);
  expect(['0_6_months', 'gt_2_years'].map(getExperienceString)).toEqual(['Fresher', '2+ Years of Exp']);
});

it.each([
  [
    { sort: 'active', max_distance: 999 },
    { sort_active: true, sort_location: false, location_distance: 0 },
  ],
  [
    { sort: 'relevance', max_distance: 10 },
    { sort_active: false, sort_location: true, location_distance: 10 },
  ],
  [{ max_distance: 0 }, { sort_active: false, sort_location: true, max_distance: 0 }],
  [
    { english: ['no_english', 'french'], job_post_id: 5, limit: 10, term: 'a', keywords: ['a'] },
    { english: ['No English', null], sort_active: false, sort_location: true, term: 'a', keywords: ['a'] },
  ],
])('converts the search %j to %j for the older service', (payload, search) => {
  // `toEqual` ignores keys whose value is undefined, but it does tell null from undefined, as for
  // the unknown language level.
  expect(legacySearch(payload)).toEqual(search);
});
