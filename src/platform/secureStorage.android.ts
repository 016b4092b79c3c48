/*
 * Keeps values in the phone's key store through expo-secure-store. The same `options` go with
 * every call, so that reading, writing and removing agree on how an entry is kept.
 */
import * as SecureStore from 'expo-secure-store';
import { inOrder } from './inOrder';
import type { SecureStorage } from './interfaces';

const options = { keychainAccessible: SecureStore.WHEN_UNLOCKED };

export const secureStorage: SecureStorage = inOrder({
  async get(key) {
    const value = await SecureStore.getItemAsync(key, options);
    // Only null means absent: a stored empty string is returned like other values.
    if (value === null) throw new Error(`Nothing is stored under "${key}"`);
    return value;
  },
  set: (key, value) => SecureStore.setItemAsync(key, value, options),
  has: async (key) => (await SecureStore.getItemAsync(key, options)) !== null,
  remove: (key) => SecureStore.deleteItemAsync(key, options),
});

/** Not needed on a phone: only a browser's tabs share their values. */
export const onChangeInOtherTab = (_name: string, _hear: () => void): void => {};
