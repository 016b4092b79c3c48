import { leavePage, onBrowsersBack } from './browserHistory';

/**
 * Handlers of the back key. In a browser, Escape and the browser's own Back button act as that key. The newest handler
 * is called first; one that returns true has handled the key. An open modal window stops the event before it gets here.
 */
const handlers: (() => boolean)[] = [];

/** While a modal window slides in or out, it doesn't handle the key, and the page beneath mustn't handle it either. */
const isWindowSliding = () => document.querySelector('[aria-modal="true"]') !== null;

const onKey = (event: KeyboardEvent) => {
  if (event.key !== 'Escape' || isWindowSliding()) return;
  for (const handler of [...handlers].reverse()) if (handler()) return;
  leaveApp();
};

const pressEscape = () => void document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));

let stopHistory = () => {};

export function onBackKey(handler: () => boolean): () => void {
  if (handlers.length === 0) {
    globalThis.addEventListener?.('keyup', onKey);
    stopHistory = onBrowsersBack(pressEscape);
  }
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.lastIndexOf(handler), 1);
    if (handlers.length > 0) return;
    globalThis.removeEventListener?.('keyup', onKey);
    stopHistory();
  };
}

/** Leaves the app after the browser's Back. Escape stays in the app, since it also closes a field's suggestions. */
export const leaveApp = leavePage;
