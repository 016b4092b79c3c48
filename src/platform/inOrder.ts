import type { SecureStorage } from './interfaces';
import { createQueue } from './queue';
import { withTimeLimit } from './withTimeLimit';

/** Runs a store's operations in the order of the calls, so that a removal also removes what was written just before. */
export function inOrder(store: SecureStorage): SecureStorage {
  const queue = createQueue();
  const inTurn = <T>(work: () => Promise<T>) => withTimeLimit(queue(work));
  return {
    get: (key) => inTurn(() => store.get(key)),
    set: (key, value) => inTurn(() => store.set(key, value)),
    has: (key) => inTurn(() => store.has(key)),
    remove: (key) => inTurn(() => store.remove(key)),
  };
}
