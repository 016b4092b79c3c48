import type { View } from 'react-native';
import { afterFrame } from './afterFrame';

/** What has had the focus, the latest last. */
let former: HTMLElement[] = [];

const canHaveIt = (element: Element): boolean =>
  element.getClientRects().length > 0 && !element.closest('[inert], [aria-hidden="true"]');

const isField = (element: Element) => element.matches('input, textarea');

const HEADING = 'h1, h2';

const headingIn = (part: Element) => [...part.querySelectorAll<HTMLElement>(HEADING)].find(canHaveIt);

/** Until something on the screen has had the focus that isn't its heading. */
let isScreenNew = false;

function remember({ target }: FocusEvent): void {
  const element = target as HTMLElement;
  former = [...former.filter((other) => other !== element && other.isConnected), element];
  const window = element.closest('[role="dialog"]');
  if (window) nameByHeading(window);
  else if (!element.matches(HEADING)) isScreenNew = false;
}

/** A screen reader says what a window is called when the focus comes there. */
function nameByHeading(window: Element): void {
  const title = headingIn(window)?.textContent;
  if (title) window.setAttribute('aria-label', title);
}

/** Where a person was before what had the focus went; nothing when it is still there. */
function placeBefore(): HTMLElement | undefined {
  const last = former.at(-1);
  return last && !canHaveIt(last) ? former.findLast(canHaveIt) : undefined;
}

function giveTo(element: HTMLElement | undefined): void {
  // A field would bring up the keyboard of a phone.
  if (!element || isField(element)) return;
  if (element.matches(HEADING)) element.tabIndex = -1;
  element.focus({ preventScroll: true });
}

function isNowhere(): boolean {
  const focused = document.activeElement;
  return !focused || focused === document.body || !canHaveIt(focused);
}

/**
 * Who comes back to a screen goes on where they were, others begin at its heading: without the focus there, a new
 * screen is silent for who can't see it.
 */
function beginScreen(): void {
  if (!isScreenNew || !isNowhere()) return;
  const place = former.findLast(canHaveIt);
  const heading = place ? undefined : headingIn(document.body);
  isScreenNew = !place;
  giveTo(place ?? heading);
}

/**
 * A browser drops the focus when what had it is gone, and then begins at the top of the page. After a window or a
 * screen a person goes on where they were.
 */
export function returnFocus(): void {
  const place = placeBefore();
  if (place) giveTo(place);
  else beginScreen();
}

/** For a screen that has come to the front. */
export function arrive(): void {
  isScreenNew = true;
  // The former screen is out of reach by then.
  afterFrame(beginScreen);
}

const STOPS = `${HEADING}, button:not(:disabled), [tabindex="0"]`;

/** An answer puts other buttons into the place of the pressed one, or something new with a heading. */
function stopInPlace(changes: MutationRecord[]): HTMLElement | undefined {
  const last = former.at(-1) ?? null;
  const place = changes.find(({ removedNodes }) => [...removedNodes].some((node) => node.contains(last)))?.target;
  const added = changes.flatMap(({ target, addedNodes }) => (target === place ? [...addedNodes] : []));
  const stops = place ? [...(place as Element).querySelectorAll<HTMLElement>(STOPS)] : [];
  return stops.find((stop) => added.some((node) => node.contains(stop)));
}

function onChange(changes: MutationRecord[]): void {
  if (document.activeElement !== document.body) return;
  // The heading may come with the code of its screen.
  if (isScreenNew) afterFrame(beginScreen);
  else giveTo(stopInPlace(changes));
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
  const changes = new MutationObserver(onChange);
  changes.observe(document.body, { childList: true, subtree: true });
  return () => {
    changes.disconnect();
    document.removeEventListener('focusin', remember);
    document.removeEventListener('keydown', onKey);
  };
}

/** For a part of the page that comes to the front: the keyboard goes on in there. The view has a `tabIndex` of -1. */
export const moveFocusTo = (view: View | null): void => (view as unknown as HTMLElement | null)?.focus();
