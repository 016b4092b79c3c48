/*
 * The cached entry and a fresh answer go through the same description, so an entry that doesn't
 * fit it counts as missing and is downloaded again.
 */
import { type ApiResult, failed, STATUS, success } from '@/core/ApiResult';
import type { Description } from '@/core/describe';
import { getLocalCacheJson, setLocalCacheItem } from '@/core/utility/localCache';

/** Returns the cached value if it is from today. Otherwise downloads and caches it. */
export async function loadDaily<T>(
  key: string,
  content: Description<T>,
  download: () => Promise<ApiResult>,
): Promise<ApiResult<T>> {
  const kept = content(await getLocalCacheJson(key));
  if (kept !== undefined) return success(kept);
  const result = await download();
  if (result.status === STATUS.ERROR) return result;
  const data = content(result.data);
  if (data === undefined) return failed('The answer is unreadable', 'unreadable');
  // Failed and unreadable answers have returned by now, so they never replace the cache.
  void setLocalCacheItem(key, JSON.stringify(data));
  return success(data);
}
