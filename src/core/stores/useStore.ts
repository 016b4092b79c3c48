import { type IObservableValue, observable } from 'mobx';
import { renewOnLogout } from '../session/accountData';

type StoreClass<T extends object> = new () => T;

/** Each store has a box of its own, so that whoever draws from it is redrawn when a new one takes its place. */
const boxes = new Map<StoreClass<object>, IObservableValue<object>>();

/**
 * The one store of a class. It is made when it is first asked for and belongs to the employer who is signed
 * in: a logout puts a new one into its place, and answers that come late reach only the old one. What has to
 * outlive a logout is no field of a store but a value of the store's module, or kept on the phone.
 */
export function getStore<T extends object>(Store: StoreClass<T>): T {
  let box = boxes.get(Store);
  if (!box) {
    box = observable.box<object>(new Store(), { deep: false });
    boxes.set(Store, box);
  }
  return box.get() as T;
}

/** Puts a store into the place of the one that everybody finds there. */
export function putStore<T extends object>(Store: StoreClass<T>, store: T): void {
  if (getStore(Store) !== store) boxes.get(Store)?.set(store);
}

/** For a component, which has to be an observer to follow a logout. */
export const useStore = getStore;

renewOnLogout(() => {
  for (const [Store, box] of boxes) box.set(new Store());
});
