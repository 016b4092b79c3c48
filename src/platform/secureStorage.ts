import { inOrder } from './inOrder';
import type { SecureStorage } from './interfaces';

const PREFIX = 'secure:';
const CIPHER = 'AES-GCM';

const newKey = () => crypto.subtle.generateKey({ name: CIPHER, length: 256 }, false, ['encrypt', 'decrypt']);

/** Runs one request on the browser's database that holds the encryption key. */
function inKeyStore<T>(run: (store: IDBObjectStore) => IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const opening = indexedDB.open('quenvar-keys', 1);
    opening.onupgradeneeded = () => opening.result.createObjectStore('keys');
    opening.onerror = () => reject(opening.error);
    opening.onsuccess = () => {
      const transaction = opening.result.transaction('keys', 'readwrite');
      const request = run(transaction.objectStore('keys'));
      transaction.oncomplete = () => resolve(request.result);
      // A full disk aborts the transaction without an error of the request.
      transaction.onabort = () => reject(transaction.error);
    };
  });
}

async function loadKey(): Promise<CryptoKey> {
  if (typeof indexedDB === 'undefined') return newKey();
  const stored = await inKeyStore<CryptoKey | undefined>((store) => store.get('storage'));
  if (stored) return stored;
  const key = await newKey();
  await inKeyStore((store) => store.put(key, 'storage'));
  return key;
}

let key: Promise<CryptoKey> | undefined;

/** The encryption key, with one retry: a browser's database may fail and work again a moment later. */
function storageKey(): Promise<CryptoKey> {
  key ??= loadKey()
    .catch(loadKey)
    .catch((error: unknown) => {
      key = undefined;
      throw error;
    });
  return key;
}

const toText = (bytes: Uint8Array) => btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
const toBytes = (text: string) => Uint8Array.from(atob(text), (char) => char.charCodeAt(0));

export const secureStorage: SecureStorage = inOrder({
  async get(name) {
    const stored = localStorage.getItem(PREFIX + name);
    if (stored === null) throw new Error(`Nothing is stored under "${name}"`);
    const bytes = toBytes(stored);
    const plain = await crypto.subtle.decrypt(
      { name: CIPHER, iv: bytes.slice(0, 12) },
      await storageKey(),
      bytes.slice(12),
    );
    return new TextDecoder().decode(plain);
  },
  async set(name, value) {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const sealed = await crypto.subtle.encrypt(
      { name: CIPHER, iv },
      await storageKey(),
      new TextEncoder().encode(value),
    );
    localStorage.setItem(PREFIX + name, toText(new Uint8Array([...iv, ...new Uint8Array(sealed)])));
  },
  has: async (name) => localStorage.getItem(PREFIX + name) !== null,
  remove: async (name) => localStorage.removeItem(PREFIX + name),
});

/** Calls `onChange` when another tab of the browser has changed the value, or may have. */
export function onChangeInOtherTab(name: string, onChange: () => void): void {
  globalThis.addEventListener?.('storage', ({ key: place }: StorageEvent) => {
    // Without a key, the whole storage has been cleared.
    if (place === null || place === PREFIX + name) onChange();
  });
  // While a page lies in the browser's history (the back/forward cache), it gets no events.
  globalThis.addEventListener?.('pageshow', ({ persisted }: PageTransitionEvent) => {
    if (persisted) onChange();
  });
}
