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

const radiosIn = (group: Element) =>
  [...group.querySelectorAll<HTMLElement>('[role="radio"]:not([aria-disabled="true"])')].filter(canHaveIt);

/** One comes to the radio button that is chosen, or to the first one, and on from wherever one is among them. */
function giveGroupsOneStop(): void {
  for (const group of document.querySelectorAll('[role="radiogroup"]')) {
    const radios = radiosIn(group);
    const stop =
      radios.find((radio) => radio === document.activeElement) ??
      radios.find(({ ariaChecked }) => ariaChecked === 'true') ??
      radios[0];
    for (const radio of radios) radio.tabIndex = radio === stop ? 0 : -1;
  }
}

const STEPS: Partial<Record<string, number>> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

/** The arrows only lead to a radio button, and the space bar chooses it: some choices leave the screen at once. */
function moveInGroup(event: KeyboardEvent, step: number): void {
  const focused = document.activeElement as HTMLElement | null;
  const group = focused?.closest('[role="radiogroup"]');
  if (!group || !focused?.matches('[role="radio"]')) return;
  const radios = radiosIn(group);
  radios.at((radios.indexOf(focused) + step) % radios.length)?.focus();
  event.preventDefault();
}

function onKey(event: KeyboardEvent): void {
  const step = STEPS[event.key];
  if (step) moveInGroup(event, step);
  if (event.key !== 'Tab') return;
  for (const element of former) if (element.matches(MARKED)) element.removeAttribute('tabindex');
  giveGroupsOneStop();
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
