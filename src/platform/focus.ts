import type { View } from 'react-native';

/** What has had the focus, the latest last. */
let former: HTMLElement[] = [];

const canHaveIt = (element: Element): boolean =>
  element.getClientRects().length > 0 && !element.closest('[inert], [aria-hidden="true"]');

const isField = (element: Element) => element.matches('input, textarea');

function remember({ target }: FocusEvent): void {
  const element = target as HTMLElement;
  former = [...former.filter((other) => other !== element && other.isConnected), element];
}

/** Where a person was before what had the focus went; nothing when it is still there. */
function placeBefore(): HTMLElement | undefined {
  const last = former.at(-1);
  return last && !canHaveIt(last) ? former.findLast(canHaveIt) : undefined;
}

/**
 * A browser drops the focus when what had it is gone, and then begins at the top of the page. After a window or a
 * screen a person goes on where they were.
 */
export function returnFocus(): void {
  const place = placeBefore();
  // A field would bring up the keyboard of a phone.
  if (place && !isField(place)) place.focus({ preventScroll: true });
}

/**
 * React Native for Web takes the button that has opened a window out of the order, when it gives the focus back. And
 * what has the focus when a window opens would catch it each time somebody goes round in there: nobody sees it then,
 * and backwards it goes no further.
 */
const MARKED = 'button[tabindex="-1"], [aria-modal="true"] div[tabindex="-1"]';

function onKey(event: KeyboardEvent): void {
  if (event.key !== 'Tab') return;
  for (const element of former) if (element.matches(MARKED)) element.removeAttribute('tabindex');
  const place = placeBefore();
  if (!place) return;
  place.focus();
  event.preventDefault();
}

/** Follows the focus until the result is called. */
export function followFocus(): () => void {
  document.addEventListener('focusin', remember);
  document.addEventListener('keydown', onKey);
  return () => {
    document.removeEventListener('focusin', remember);
    document.removeEventListener('keydown', onKey);
  };
}

/** For a part of the page that comes to the front: the keyboard goes on in there. The view has a `tabIndex` of -1. */
export const moveFocusTo = (view: View | null): void => (view as unknown as HTMLElement | null)?.focus();
