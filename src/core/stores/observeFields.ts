import { type AnnotationsMap, configure, isObservableProp, makeObservable, observable } from 'mobx';

// Allows stores to change their fields outside of MobX actions, such as after an `await`. React batches the redraws.
configure({ enforceActions: 'never' });

/**
 * Makes the fields of a store observable. Call this at the end of every store's constructor, also in a derived class:
 * its own fields don't exist yet while the constructor of the base class runs. `special`: fields with another MobX
 * annotation, or false for those that aren't observed.
 */
export function observeFields<T extends object>(store: T, special: AnnotationsMap<T, never> = {}): void {
  const fields = Object.keys(store).filter(
    (key) => !isObservableProp(store, key) && typeof store[key as keyof T] !== 'function',
  );
  makeObservable(store, {
    ...Object.fromEntries(fields.map((key) => [key, observable])),
    ...special,
  } as AnnotationsMap<T, never>);
}
