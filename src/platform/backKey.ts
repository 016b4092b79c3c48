/**
 * The phone's back key. A browser has none on the page: there Escape stands in for it.
 * The newest handler is asked first; one that answers true has dealt with the key. An open modal
 * window takes the key for itself: it stops the event at the document, before it comes here.
 */
const handlers: (() => boolean)[] = [];

const onKey = (event: KeyboardEvent) => {
  if (event.key !== 'Escape') return;
  for (const handler of [...handlers].reverse()) if (handler()) return;
};

export function onBackKey(handler: () => boolean): () => void {
  if (handlers.length === 0) globalThis.addEventListener?.('keyup', onKey);
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.lastIndexOf(handler), 1);
    if (handlers.length === 0) globalThis.removeEventListener?.('keyup', onKey);
  };
}

/** The browser's own buttons do that. Escape is also pressed to close what the browser suggests for a field. */
export const leaveApp = (): void => {};
