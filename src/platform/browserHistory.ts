/**
 * Lets the browser's Back button act as a phone's back key. Clicks add entries for this page to the browser's history,
 * and Back uses these up one by one instead of leaving the page.
 */

/** Maximum number of entries that clicks add. Back stays in the app that many times in a row. */
const MAX_ENTRIES = 10;

/** How many of our entries come before the one with this state. */
const entriesBefore = (state: unknown) => (state as { entriesBefore?: number } | null)?.entriesBefore ?? 0;
let position = entriesBefore(globalThis.history?.state);
let isGoingBack = false;

const addEntry = () => history.pushState({ entriesBefore: ++position }, '');

/** Adds an entry on a click: browsers skip entries that a page has added without one. */
const addEntryOnClick = () => {
  if (position < MAX_ENTRIES) addEntry();
};

/** Calls `press` each time the browser's Back button is pressed. Returns the function that ends this. */
export function onBrowsersBack(press: () => void): () => void {
  const onHistory = ({ state }: PopStateEvent) => {
    isGoingBack = entriesBefore(state) < position;
    position = entriesBefore(state);
    if (isGoingBack) press();
    isGoingBack = false;
  };
  globalThis.addEventListener?.('popstate', onHistory);
  // In the capture phase, since buttons don't let their clicks bubble.
  globalThis.addEventListener?.('click', addEntryOnClick, true);
  return () => {
    globalThis.removeEventListener?.('popstate', onHistory);
    globalThis.removeEventListener?.('click', addEntryOnClick, true);
  };
}

/** Goes to the page before the app, if it is the browser's Back that is being handled. */
export function leavePage(): void {
  if (isGoingBack) history.go(-position - 1);
}

/**
 * The browser's Back while a frame shows a web site. The pages opened there add history entries between our own. The
 * browser goes back through those by itself, without an event; only Back on the site's first page reaches our handlers.
 */
export const framedSite = {
  /**
   * Call this when the site opens, and the returned function when it has closed. The latter skips the entries of the
   * site's pages. Otherwise Back would go through them one by one, without any effect.
   */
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
  /** Adds an entry for the screen that has opened above the site, so that Back closes that screen. */
  cover: addEntry,
  /** Goes back one page in the site. Returns false when the browser's Back has already gone past the first one. */
  goBack(): boolean {
    if (!isGoingBack) history.back();
    return !isGoingBack;
  },
};
