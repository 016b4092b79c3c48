/**
 * The phone's back key. In a browser Escape stands in for it, and so does the browser's own Back: taps and keys leave
 * entries of this page in its history, which Back uses up one by one instead of leaving the page.
 * The newest handler is asked first; one that answers true has dealt with the key. An open modal
 * window takes the key for itself: it stops the event at the document, before it comes here.
 */
const handlers: (() => boolean)[] = [];

/** So many times in a row Back stays here. */
const ENTRIES = 10;

/** Our own entries before the one that the browser shows. */
const entriesBefore = (state: unknown) => (state as { entriesBefore?: number } | null)?.entriesBefore ?? 0;
let position = entriesBefore(globalThis.history?.state);
let isBrowsersBack = false;

/** While a modal window comes or goes, it doesn't take the key yet: nothing beneath it shall. */
const isWindowSliding = () => document.querySelector('[aria-modal="true"]') !== null;

const onKey = (event: KeyboardEvent) => {
  if (event.key !== 'Escape' || isWindowSliding()) return;
  for (const handler of [...handlers].reverse()) if (handler()) return;
  leaveApp();
};

/** Only after somebody has done something on the page: browsers pass over other entries. */
const keepEntry = () => {
  if (position < ENTRIES) history.pushState({ entriesBefore: ++position }, '');
};

const onHistory = ({ state }: PopStateEvent) => {
  const wasBack = entriesBefore(state) < position;
  position = entriesBefore(state);
  if (!wasBack) return;
  isBrowsersBack = true;
  document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
  isBrowsersBack = false;
};

/** Buttons keep their clicks to themselves: these are seen on their way in. */
const listeners = [
  ['keyup', onKey, false],
  ['popstate', onHistory, false],
  ['click', keepEntry, true],
] as [string, EventListener, boolean][];

export function onBackKey(handler: () => boolean): () => void {
  if (handlers.length === 0) for (const listener of listeners) globalThis.addEventListener?.(...listener);
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.lastIndexOf(handler), 1);
    if (handlers.length === 0) for (const listener of listeners) globalThis.removeEventListener?.(...listener);
  };
}

/** To the page before this one. Escape doesn't: it is also pressed to close what the browser suggests for a field. */
export function leaveApp(): void {
  if (isBrowsersBack) history.go(-position - 1);
}
