import { type AnnotationsMap, configure, isObservableProp, makeObservable, observable } from 'mobx';

// Stores write their fields wherever an answer arrives; React gathers the redraws of one turn itself.
configure({ enforceActions: 'never' });

/**
 * Makes the fields that a store has so far observable. Every store class calls it at the end of its
 * constructor, so that each class of a family adds its own fields. `special` names the fields that
 * are to be observed in another way, or (false) not at all.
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
