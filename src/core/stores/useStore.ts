import { type IObservableValue, observable } from 'mobx';
import { createContext, useContext, useEffect, useState } from 'react';
import { renewOnLogout } from '../session/accountData';

interface StoreClass<T extends object> {
  new (): T;
  /**
   * Set for a store about one thing, such as a job or an order. Each visit has its own one, since another open screen
   * may show another job.
   */
  readonly isOfVisit?: boolean;
}

/** The stores by class. Each is in an observable box, so that components are redrawn when a new store replaces it. */
type Boxes = Map<StoreClass<object>, IObservableValue<object>>;

/** The scope of a store: a screen, with the pages that it has opened for the same job or order, such as a filter. */
export interface Visit {
  /** The key of the first screen. */
  screenKey: string;
  boxes: Boxes;
  /** The keys of all its open screens. */
  screens: Set<string>;
}

interface Route {
  key: string;
  params?: object;
}

const shared: Boxes = new Map();
const visits = new Map<string, Visit>();

/** Each screen of the stack begins a visit, unless its parameter `screenKey` names a screen whose visit it joins. */
function visitOf({ key, params }: Route): Visit {
  const { screenKey = key } = (params ?? {}) as { screenKey?: string };
  const visit = visits.get(screenKey) ?? { screenKey, boxes: new Map(), screens: new Set() };
  visits.set(screenKey, visit);
  return visit;
}

function boxOf<T extends object>(
  Store: StoreClass<T>,
  visit: Visit | undefined,
  first = () => new Store(),
): IObservableValue<object> {
  const boxes = (Store.isOfVisit && visit?.boxes) || shared;
  let box = boxes.get(Store);
  if (!box) {
    box = observable.box<object>(first(), { deep: false });
    boxes.set(Store, box);
  }
  return box;
}

/**
 * Returns the shared store of a class. The first call creates it. Stores with `isOfVisit` are only available from
 * `useStore`.
 *
 * A logout replaces each store by a new one, so that late answers for the former employer change only the old one. Data
 * that has to survive a logout belongs in the store's module or in the phone's storage, not in a field.
 */
export const getStore = <T extends object>(Store: StoreClass<T> & { isOfVisit?: false }): T =>
  boxOf(Store, undefined).get() as T;

/** Replaces the shared store of a class, or the one of a visit. */
export function putStore<T extends object>(Store: StoreClass<T>, store: T, visit?: Visit): void {
  const box = boxOf(Store, visit, () => store);
  if (box.get() !== store) box.set(store);
}

const VisitContext = createContext<Visit | undefined>(undefined);
export const VisitProvider = VisitContext.Provider;

/**
 * Returns the visit of a screen. A screen inside another one, such as a tab, has the visit of the outer one. The stores
 * of a visit exist until its last screen has closed.
 */
export function useVisitOf(route: Route): Visit {
  const outer = useContext(VisitContext);
  const [visit] = useState(() => outer ?? visitOf(route));
  const { key } = route;
  useEffect(() => {
    // If this screen replaces the last one of the visit, the clean-up of that one has just deleted the visit.
    visits.set(visit.screenKey, visit);
    visit.screens.add(key);
    return () => {
      visit.screens.delete(key);
      if (!visit.screens.size) visits.delete(visit.screenKey);
    };
  }, [visit, key]);
  return visit;
}

/** Returns the visit of a component. To open a page that joins it, pass its `screenKey` as a route parameter. */
export const useVisit = (): Visit | undefined => useContext(VisitContext);

/**
 * Returns a component's store: that of its visit if the class has `isOfVisit`, else the shared one. The component has
 * to be an observer, since a logout replaces the store.
 */
export const useStore = <T extends object>(Store: StoreClass<T>): T => boxOf(Store, useVisit()).get() as T;

renewOnLogout(() => {
  for (const boxes of [shared, ...[...visits.values()].map((visit) => visit.boxes)]) {
    for (const [Store, box] of boxes) box.set(new Store());
  }
});
