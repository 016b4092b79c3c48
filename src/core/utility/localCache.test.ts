/*
 * Checks when the daily cache returns a stored value and when it reports a miss. Fake clocks move
 * past midnight, and some entries are written straight to the storage to create states that
 * `setLocalCacheItem` wouldn't write. A miss must come back as null or lead to a download, never
 * as an exception.
 */
import { listOf, text } from '@/core/describe';
import { storage } from '@/platform/storage';
import { localMidnight } from './dates';
import { getLocalCacheItem, getLocalCacheJson, loadOnceADay, setLocalCacheItem } from './localCache';

// Some entries are unreadable on purpose, which would be logged.
jest.mock('@/core/utility/printLog');

afterEach(() => jest.useRealTimers());
/**
 * Months count from 0, so 11 is December.
 */
const at = (...[hour, minute, day = 17]: number[]) =>
  jest.useFakeTimers({ now: new Date(2024, 11, day, hour, minute) });

test('a value is valid until the next local midnight', async () => {
  at(23, 59);
  await setLocalCacheItem('cities', '["Pune"]');
  const onMiss = jest.fn();
  expect(await getLocalCacheItem('cities', onMiss)).toBe('["Pune"]');
  expect(onMiss).not.toHaveBeenCalled();
  // The expiry is exactly this moment, and a value is valid only before it.
  at(0, 0, 18);
  expect(await getLocalCacheItem('cities', onMiss, ['Pune', true])).toBeNull();
  expect(onMiss.mock.calls).toEqual([['Pune', true]]);
});

/**
 * The expiry that a value stored today would get. With it, the last two rows fail because of their
 * value alone.
 */
const today = localMidnight(1).toISOString();
test.each([
  ['no expiry', '[]', ''],
  ['an unreadable expiry', '[]', 'soon'],
  ['an expiry that a wrong clock has set', '[]', localMidnight(3).toISOString()],
  ['an empty value', '', today],
  ['a value that is no JSON', '[', today],
])('%s counts as a cache miss', async (_, value, expiry) => {
  await storage.set('value', value);
  await storage.set('value-expiry', expiry);
  expect(await getLocalCacheJson('value')).toBeNull();
});

test('cached lists are used without unreadable entries, and a cached error isn’t used at all', async () => {
  // `loadOnceADay` checks the cached JSON with the `content` attached to the download function, so
  // the mock needs one too.
  const download = Object.assign(jest.fn(), { content: listOf(text) });
  await setLocalCacheItem('cities', '["Pune",null,{}]');
  expect(await loadOnceADay('cities', download)).toEqual(['Pune']);
  await setLocalCacheItem('cities', '{"error":"busy"}');
  download.mockResolvedValue(['Goa']);
  expect(await loadOnceADay('cities', download)).toEqual(['Goa']);
  expect(await getLocalCacheJson('cities')).toEqual(['Goa']);
});

test('a failure of the storage counts as a cache miss', async () => {
  // The first read is that of the expiry, so the value itself is never reached.
  jest.spyOn(storage, 'get').mockRejectedValueOnce(new Error('locked'));
  expect(await getLocalCacheItem('cities')).toBeNull();
});
