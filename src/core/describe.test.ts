/*
 * Checks that `listOf` keeps the readable entries in a list and logs, for the others, the path of
 * the required field that failed.
 */
import { id, listOf, record, text } from './describe';

const job = record({ id, place: record({ city: text }) }, { title: text });

it('leaves out list entries that can’t be read, and logs which fields are at fault', () => {
  const log = jest.spyOn(console, 'log').mockImplementation(() => {});
  const pune = { id: 1, place: { city: 'Pune' } };
  expect(listOf(job)([pune, { id: 2, place: {} }, { place: pune.place }, 'no job'])).toEqual([pune]);
  // A plain text is no record, so `missing` stays empty and "itself" is logged.
  expect(log.mock.calls).toEqual([["3 of 4 entries can't be read, for:", 'place.city', 'id', 'itself']]);
  log.mockClear();
  expect(listOf(listOf(text))([['a'], ['b']])).toEqual([['a'], ['b']]);
  expect(log).not.toHaveBeenCalled();
  log.mockRestore();
});
