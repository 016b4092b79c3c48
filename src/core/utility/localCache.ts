import { storage } from '@/platform/storage';
import type { Description } from '../describe';
import { localMidnight } from './dates';

/**
 * Downloaded texts that are fetched again once a day. An entry is two items of the plain store: the
 * value under its key, and under the key with "-expiry" the moment from which it no longer counts.
 */
const expiryKey = (key: string) => `${key}-expiry`;

/** A write that fails is dropped: the entry then counts as long as it did before. */
export async function setLocalCacheItem(key: string, value: string): Promise<void> {
  try {
    await storage.set(key, value);
    await storage.set(expiryKey(key), localMidnight(1).toISOString());
  } catch {
    // The next reader fetches the value again.
  }
}

/**
 * The value with its expiry ahead, but no further than the coming midnight: the phone's clock may have been wrong when
 * it was written. Without a readable expiry it would never be fetched again, so it doesn't count.
 */
async function readFresh(key: string): Promise<string | null> {
  const expiry = Date.parse((await storage.get(expiryKey(key))) ?? '');
  return Date.now() < expiry && expiry <= Number(localMidnight(1)) ? (await storage.get(key)) || null : null;
}

/** The stored value while it counts. Otherwise null, after `onMiss` has been started to fetch it anew. */
export async function getLocalCacheItem<Args extends unknown[]>(
  key: string,
  onMiss?: ((...args: Args) => unknown) | null,
  args = [] as unknown as Args,
): Promise<string | null> {
  const value = await readFresh(key).catch(() => null);
  if (value === null) onMiss?.(...args);
  return value;
}

/** The cached value of a JSON text, for a description. A text that can't be read counts as missing, too. */
export async function getLocalCacheJson(key: string): Promise<unknown> {
  try {
    return JSON.parse((await getLocalCacheItem(key)) ?? 'null');
  } catch {
    return null;
  }
}

/** Today's copy of a download, else a new one; null when there is neither. */
export async function loadOnceADay<T>(
  key: string,
  download: (() => Promise<T | null>) & { content: Description<T> },
): Promise<T | null> {
  const kept = download.content(await getLocalCacheJson(key));
  if (kept !== undefined) return kept;
  const loaded = await download();
  if (loaded !== null) void setLocalCacheItem(key, JSON.stringify(loaded));
  return loaded;
}
