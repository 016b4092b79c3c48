import { leavePage, onBrowsersBack } from './browserHistory';

/**
 * The phone's back key. In a browser Escape stands in for it, and so does the browser's own Back.
 * The newest handler is asked first; one that answers true has dealt with the key. An open modal
 * window takes the key for itself: it stops the event at the document, before it comes here.
 */
const handlers: (() => boolean)[] = [];

/** While a modal window comes or goes, it doesn't take the key yet: nothing beneath it shall. */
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

/** Escape doesn't: it is also pressed to close what the browser suggests for a field. */
export const leaveApp = leavePage;
