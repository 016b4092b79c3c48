import { storage } from '@/platform/storage';
import type { Description } from '../describe';
import { localMidnight } from './dates';

// A cache for downloads that are valid until midnight. The storage holds each value under its key, and the time of its
// expiry under `expiryKey`.

const expiryKey = (key: string) => `${key}-expiry`;

/** Stores a value until midnight. A failed write is ignored. */
export async function setLocalCacheItem(key: string, value: string): Promise<void> {
  try {
    await storage.set(key, value);
    await storage.set(expiryKey(key), localMidnight(1).toISOString());
  } catch {
    // The value is downloaded again when it is needed next.
  }
}

/**
 * Reads a value that hasn't expired. One that expires after the next midnight was stored with a wrong clock, and counts
 * as missing. So does one without a readable expiry, which would otherwise stay forever.
 */
async function readFresh(key: string): Promise<string | null> {
  const expiry = Date.parse((await storage.get(expiryKey(key))) ?? '');
  return Date.now() < expiry && expiry <= Number(localMidnight(1)) ? (await storage.get(key)) || null : null;
}

/** Returns null if there is no valid value. It then also calls `onMiss`, which can download a new one. */
export async function getLocalCacheItem<Args extends unknown[]>(
  key: string,
  onMiss?: ((...args: Args) => unknown) | null,
  args = [] as unknown as Args,
): Promise<string | null> {
  const value = await readFresh(key).catch(() => null);
  if (value === null) onMiss?.(...args);
  return value;
}

/** Like `getLocalCacheItem`, for a value that is JSON text. Unreadable JSON counts as missing. */
export async function getLocalCacheJson(key: string): Promise<unknown> {
  try {
    return JSON.parse((await getLocalCacheItem(key)) ?? 'null');
  } catch {
    return null;
  }
}

/** Returns today's copy of a file, or downloads it. Null if the download fails. */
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
