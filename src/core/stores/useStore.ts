import { type IObservableValue, observable } from 'mobx';
import { createContext, useContext, useEffect, useState } from 'react';
import { renewOnLogout } from '../session/accountData';

interface StoreClass<T extends object> {
  new (): T;
  /**
   * It holds one thing (a job, a candidate list, an order) that a second screen can show another one of: each visit has
   * a store of its own.
   */
  readonly isOfVisit?: boolean;
}

/** Each store has a box of its own, so that whoever draws from it is redrawn when a new one takes its place. */
type Boxes = Map<StoreClass<object>, IObservableValue<object>>;

export interface Visit {
  /** Of the screen that has begun it. */
  screenKey: string;
  boxes: Boxes;
  /** The keys of the open screens that belong to it. */
  screens: Set<string>;
}

interface Route {
  key: string;
  params?: object;
}

const shared: Boxes = new Map();
const visits = new Map<string, Visit>();

/** Each screen of the stack begins a visit, unless its parameter `screenKey` names the one whose stores it shares. */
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
 * The one store of a class; a store of a visit is found by `useStore` alone. It is made when it is first asked for and
 * belongs to the employer who is signed in: a logout puts a new one into its place, and answers that come late reach only
 * the old one. What has to outlive a logout is no field of a store but a value of the store's module, or kept on the
 * phone.
 */
export const getStore = <T extends object>(Store: StoreClass<T> & { isOfVisit?: false }): T =>
  boxOf(Store, undefined).get() as T;

/** Puts a store into the place of the one that everybody finds, or all that belongs to a visit. */
export function putStore<T extends object>(Store: StoreClass<T>, store: T, visit?: Visit): void {
  const box = boxOf(Store, visit, () => store);
  if (box.get() !== store) box.set(store);
}

const VisitContext = createContext<Visit | undefined>(undefined);
export const VisitProvider = VisitContext.Provider;

/**
 * The visit that a screen belongs to: what lies in another screen has that one's. Its stores are there until the last of
 * its screens has gone.
 */
export function useVisitOf(route: Route): Visit {
  const outer = useContext(VisitContext);
  const [visit] = useState(() => outer ?? visitOf(route));
  const { key } = route;
  useEffect(() => {
    // The screen before this one may have gone in the same moment.
    visits.set(visit.screenKey, visit);
    visit.screens.add(key);
    return () => {
      visit.screens.delete(key);
      if (!visit.screens.size) visits.delete(visit.screenKey);
    };
  }, [visit, key]);
  return visit;
}

/** The visit that a component is drawn for. A page that is opened for the same thing gets its `screenKey`. */
export const useVisit = (): Visit | undefined => useContext(VisitContext);

/** For a component, which has to be an observer to follow a logout: the store of its own visit. */
export const useStore = <T extends object>(Store: StoreClass<T>): T => boxOf(Store, useVisit()).get() as T;

renewOnLogout(() => {
  for (const boxes of [shared, ...[...visits.values()].map((visit) => visit.boxes)]) {
    for (const [Store, box] of boxes) box.set(new Store());
  }
});
