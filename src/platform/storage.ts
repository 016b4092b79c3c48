import AsyncStorage from '@react-native-async-storage/async-storage';
import { withTimeLimit } from './withTimeLimit';

/** The plain key-value store. An absent key reads as null. */
export const storage = {
  get: (key: string): Promise<string | null> => withTimeLimit(AsyncStorage.getItem(key)),
  set: (key: string, value: string): Promise<void> => withTimeLimit(AsyncStorage.setItem(key, value)),
  remove: (key: string): Promise<void> => withTimeLimit(AsyncStorage.removeItem(key)),
  /** Like `get`, but yields null also for a value that can't be read. */
  read: (key: string): Promise<string | null> => storage.get(key).catch(() => null),
  /** Like `set`, but without waiting for it. A failed write is ignored. */
  keep(key: string, value: string): void {
    storage.set(key, value).catch(() => {});
  },
};
