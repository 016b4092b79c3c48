/**
 * The browser's own Back: taps and keys leave entries of this page in its history, which Back uses up one by one instead
 * of leaving the page.
 */

/** So many times in a row Back stays here. */
const ENTRIES = 10;

/** Our own entries before the one that the browser shows. */
const entriesBefore = (state: unknown) => (state as { entriesBefore?: number } | null)?.entriesBefore ?? 0;
let position = entriesBefore(globalThis.history?.state);
let isGoingBack = false;

const addEntry = () => history.pushState({ entriesBefore: ++position }, '');

/** Only after somebody has done something on the page: browsers pass over other entries. */
const keepEntry = () => {
  if (position < ENTRIES) addEntry();
};

/** Calls `press` each time. The result ends it. */
export function onBrowsersBack(press: () => void): () => void {
  const onHistory = ({ state }: PopStateEvent) => {
    isGoingBack = entriesBefore(state) < position;
    position = entriesBefore(state);
    if (isGoingBack) press();
    isGoingBack = false;
  };
  globalThis.addEventListener?.('popstate', onHistory);
  // Buttons keep their clicks to themselves: these are seen on their way in.
  globalThis.addEventListener?.('click', keepEntry, true);
  return () => {
    globalThis.removeEventListener?.('popstate', onHistory);
    globalThis.removeEventListener?.('click', keepEntry, true);
  };
}

/** To the page before this one, when it is the browser's Back that leads out of the app. */
export function leavePage(): void {
  if (isGoingBack) history.go(-position - 1);
}

/**
 * What a web site in a frame has to do with Back. The pages that somebody follows there have entries between our own,
 * and the browser itself goes back through them: it tells nobody, and Back comes here from the first page on.
 */
export const framedSite = {
  /** For when the site opens. The result is for when it is gone: Back would pass its entries one by one, with no effect. */
  open(): () => void {
    if (position === 0) addEntry();
    const before = { position, key: globalThis.navigation?.currentEntry?.key };
    addEntry();
    return () => {
      if (position <= before.position || !before.key) return;
      position = before.position;
      const { committed, finished } = navigation.traverseTo(before.key);
      for (const step of [committed, finished]) step?.catch(() => {});
    };
  },
  /** Back belongs to what lies above the site now. */
  cover: addEntry,
  /** One page back. False when the browser has come back from the first one already. */
  goBack(): boolean {
    if (!isGoingBack) history.back();
    return !isGoingBack;
  },
};
