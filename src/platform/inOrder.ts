import type { SecureStorage } from './interfaces';
import { inTime } from './inTime';
import { createQueue } from './queue';

/** Lets the operations of a store run one after the other, so that a removal undoes the writes asked for before it. */
export function inOrder(store: SecureStorage): SecureStorage {
  const queue = createQueue();
  const inTurn = <T>(work: () => Promise<T>) => inTime(queue(work));
  return {
    get: (key) => inTurn(() => store.get(key)),
    set: (key, value) => inTurn(() => store.set(key, value)),
    has: (key) => inTurn(() => store.has(key)),
    remove: (key) => inTurn(() => store.remove(key)),
  };
}
