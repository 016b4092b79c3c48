import type { View } from 'react-native';
import { afterFrame } from './afterFrame';

/** The elements that have had the focus, the latest last. */
let former: HTMLElement[] = [];

const canHaveFocus = (element: Element): boolean =>
  element.getClientRects().length > 0 && !element.closest('[inert], [aria-hidden="true"]');

const isField = (element: Element) => element.matches('input, textarea');

const HEADING = 'h1, h2';

const headingIn = (part: Element) => [...part.querySelectorAll<HTMLElement>(HEADING)].find(canHaveFocus);

/** True from the opening of a screen until something other than its heading gets the focus. */
let isScreenNew = false;

function remember({ target }: FocusEvent): void {
  const element = target as HTMLElement;
  former = [...former.filter((other) => other !== element && other.isConnected), element];
  const window = element.closest('[role="dialog"]');
  if (window) nameByHeading(window);
  else if (!element.matches(HEADING)) isScreenNew = false;
}

/** Labels a dialog with its heading. A screen reader reads the label out when the focus enters the dialog. */
function nameByHeading(window: Element): void {
  const title = headingIn(window)?.textContent;
  if (title) window.setAttribute('aria-label', title);
}

/** If the last focused element has disappeared: the one that had the focus before it and is still there. */
function placeBefore(): HTMLElement | undefined {
  const last = former.at(-1);
  return last && !canHaveFocus(last) ? former.findLast(canHaveFocus) : undefined;
}

function setFocus(element: HTMLElement | undefined): void {
  // Focusing a field would open a phone's keyboard.
  if (!element || isField(element)) return;
  if (element.matches(HEADING)) element.tabIndex = -1;
  element.focus({ preventScroll: true });
}

function isFocusLost(): boolean {
  const focused = document.activeElement;
  return !focused || focused === document.body || !canHaveFocus(focused);
}

/**
 * Sets the focus on a screen that has come to the front: where it was on the last visit, else on the heading. Without
 * that a screen reader would say nothing about the new screen.
 */
function focusScreen(): void {
  if (!isScreenNew || !isFocusLost()) return;
  const place = former.findLast(canHaveFocus);
  const heading = place ? undefined : headingIn(document.body);
  isScreenNew = !place;
  setFocus(place ?? heading);
}

/**
 * Call this when a window or screen has closed, to put the focus back to where it was before the opening. By itself, a
 * browser would start again at the top of the page.
 */
export function returnFocus(): void {
  const place = placeBefore();
  if (place) setFocus(place);
  else focusScreen();
}

/** Call this when a screen has come to the front, to give it the focus. */
export function focusNewScreen(): void {
  isScreenNew = true;
  // After the next frame, the former screen is hidden and can't have the focus any more.
  afterFrame(focusScreen);
}

const FOCUSABLE = `${HEADING}, button:not(:disabled), [tabindex="0"]`;

/**
 * If these changes have replaced the focused element, such as a pressed button by other buttons: the first new element
 * in its place that can have the focus.
 */
function replacementOfFocused(changes: MutationRecord[]): HTMLElement | undefined {
  const last = former.at(-1) ?? null;
  const place = changes.find(({ removedNodes }) => [...removedNodes].some((node) => node.contains(last)))?.target;
  const added = changes.flatMap(({ target, addedNodes }) => (target === place ? [...addedNodes] : []));
  const candidates = place ? [...(place as Element).querySelectorAll<HTMLElement>(FOCUSABLE)] : [];
  return candidates.find((candidate) => added.some((node) => node.contains(candidate)));
}

function onChange(changes: MutationRecord[]): void {
  if (document.activeElement !== document.body) return;
  // A new screen's heading may appear later, with the screen's code.
  if (isScreenNew) afterFrame(focusScreen);
  else setFocus(replacementOfFocused(changes));
}

/**
 * Elements on which React Native for Web leaves a wrong `tabindex` after it has focused them. One is the button that
 * has opened a modal window: the Tab key would skip it. The other is the window's container: it would take the focus
 * without showing it, and Shift+Tab would get stuck there.
 */
const WRONGLY_INDEXED = 'button[tabindex="-1"], [aria-modal="true"] div[tabindex="-1"]';

const radiosIn = (group: Element) =>
  [...group.querySelectorAll<HTMLElement>('[role="radio"]:not([aria-disabled="true"])')].filter(canHaveFocus);

/** Makes Tab stop once in each radio group: at the focused radio button, else at the chosen one, else at the first. */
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

/** Moves the focus in a radio group without choosing, since some choices leave the screen. The space bar chooses. */
function moveInGroup(event: KeyboardEvent, step: number): void {
  const focused = document.activeElement as HTMLElement | null;
  const group = focused?.closest('[role="radiogroup"]');
  if (!group || !focused?.matches('[role="radio"]')) return;
  const radios = radiosIn(group);
  radios.at((radios.indexOf(focused) + step) % radios.length)?.focus();
  event.preventDefault();
}

/** Makes Tab skip inert parts of the page in Chrome before 102, too: they are hidden while the focus moves. */
function skipInertParts(): void {
  if ('inert' in HTMLElement.prototype) return;
  const style = document.createElement('style');
  style.textContent = '[inert], [inert] * { visibility: hidden !important }';
  document.head.append(style);
  // The browser moves the focus after this event, and before any timer.
  setTimeout(() => style.remove(), 0);
}

function onKey(event: KeyboardEvent): void {
  const step = STEPS[event.key];
  if (step) moveInGroup(event, step);
  if (event.key !== 'Tab') return;
  skipInertParts();
  for (const element of former) if (element.matches(WRONGLY_INDEXED)) element.removeAttribute('tabindex');
  giveGroupsOneStop();
  const place = placeBefore();
  if (!place) return;
  place.focus();
  event.preventDefault();
}

/** Where the cursor belongs after a text was corrected. `before` and `after` were typed on its two sides. */
function placeIn(text: string, before: string, after: string): number {
  if (text.startsWith(before)) return before.length;
  if (text.endsWith(after)) return text.length - after.length;
  // Both sides were corrected, as in a card number, whose digits are grouped anew.
  let place = 0;
  for (const letter of before) place = text.indexOf(letter, place) + 1 || place;
  return place;
}

/** Keeps the cursor in its place when the app corrects the typed text. Browsers would move it to the end. */
function keepCursor({ target }: Event): void {
  const field = target as HTMLInputElement;
  const typed = field.value;
  // Fields for e-mail addresses don't tell the cursor's position.
  const cursor = field.selectionStart ?? typed.length;
  const putBack = () => {
    if (field.value === typed || cursor === typed.length) return;
    const place = placeIn(field.value, typed.slice(0, cursor), typed.slice(cursor));
    field.setSelectionRange(place, place);
  };
  // Runs after React has handled the event, and the app has corrected the text.
  document.addEventListener('input', putBack, { once: true });
}

/** Keeps the focus and the cursor from getting lost. Returns the function that ends this. */
export function followFocus(): () => void {
  document.addEventListener('focusin', remember);
  document.addEventListener('input', keepCursor, { capture: true });
  document.addEventListener('keydown', onKey);
  const changes = new MutationObserver(onChange);
  changes.observe(document.body, { childList: true, subtree: true });
  return () => {
    changes.disconnect();
    document.removeEventListener('focusin', remember);
    document.removeEventListener('input', keepCursor, { capture: true });
    document.removeEventListener('keydown', onKey);
  };
}

/** Moves the focus into a part of the page that has come to the front. The view needs a `tabIndex` of -1. */
export const moveFocusTo = (view: View | null): void => (view as unknown as HTMLElement | null)?.focus();
