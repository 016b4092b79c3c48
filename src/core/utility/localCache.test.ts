import { storage } from '@/platform/storage';
import { getLocalCacheItem, getLocalCacheJson, setLocalCacheItem } from './localCache';

afterEach(() => jest.useRealTimers());
const at = (...[hour, minute, day = 17]: number[]) =>
  jest.useFakeTimers({ now: new Date(2024, 11, day, hour, minute) });

test('a value counts until the next local midnight', async () => {
  at(23, 59);
  await setLocalCacheItem('cities', '["Pune"]');
  const onMiss = jest.fn();
  expect(await getLocalCacheItem('cities', onMiss)).toBe('["Pune"]');
  expect(onMiss).not.toHaveBeenCalled();
  at(0, 0, 18);
  expect(await getLocalCacheItem('cities', onMiss, ['Pune', true])).toBeNull();
  expect(onMiss.mock.calls).toEqual([['Pune', true]]);
});

test.each([
  ['no expiry', { value: '[]' }],
  ['an unreadable expiry', { value: '[]', 'value-expiry': 'soon' }],
  ['an empty value', { value: '', 'value-expiry': '2999-01-01T00:00:00.000Z' }],
  ['a value that is no JSON', { value: '[', 'value-expiry': '2999-01-01T00:00:00.000Z' }],
])('%s is a miss', async (_, items) => {
  localStorage.clear();
  for (const [key, text] of Object.entries(items)) await storage.set(key, text);
  expect(await getLocalCacheJson('value')).toBeNull();
});

test('a storage that fails is a miss', async () => {
  jest.spyOn(storage, 'get').mockRejectedValueOnce(new Error('locked'));
  expect(await getLocalCacheItem('cities')).toBeNull();
});
