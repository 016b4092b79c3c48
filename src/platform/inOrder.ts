import type { SecureStorage } from './secureStorage';

/** Lets the operations of a store run one after the other, so that a removal undoes the writes asked for before it. */
export function inOrder(store: SecureStorage): SecureStorage {
  let last: Promise<unknown> = Promise.resolve();
  const afterTheLast = <T>(run: () => Promise<T>): Promise<T> => {
    const result = last.then(run, run);
    last = result;
    return result;
  };
  return {
    get: (key) => afterTheLast(() => store.get(key)),
    set: (key, value) => afterTheLast(() => store.set(key, value)),
    has: (key) => afterTheLast(() => store.has(key)),
    remove: (key) => afterTheLast(() => store.remove(key)),
  };
}
