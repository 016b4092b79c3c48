/** So soon nobody has seen what has changed, in milliseconds. */
const GLANCE = 400;
/** How far apart a finger meets the same place. */
const NEAR = 24;

const buttonAt = (place: Element) => place.closest('[role], [tabindex], a, button') ?? place;

interface Tap {
  place: PointerEvent;
  button: Element;
  name: string | null;
  /** When its result was drawn. */
  drawnAt: number;
}

let last: Tap | undefined;

/** Whether the finger meets something in the same place that has only just come there. */
function meetsAnother({ place, button, name }: Tap): boolean {
  if (!last || place.timeStamp - last.drawnAt > GLANCE) return false;
  if (Math.hypot(place.clientX - last.place.clientX, place.clientY - last.place.clientY) > NEAR) return false;
  return button !== last.button || name !== last.name;
}

function onClick(event: PointerEvent): void {
  // A mouse is precise, and a key presses what has the focus.
  if (event.pointerType !== 'touch') return;
  const button = buttonAt(event.target as Element);
  const tap = { place: event, button, name: button.ariaLabel ?? button.textContent, drawnAt: Infinity };
  if (meetsAnother(tap)) {
    event.stopPropagation();
    event.preventDefault();
    return;
  }
  last = tap;
  // A new screen is drawn after the next frame.
  requestAnimationFrame(() =>
    requestAnimationFrame(() => {
      tap.drawnAt = performance.now();
    }),
  );
}

/**
 * The second of two quick taps is meant for what the first one has met. A window, a screen or another button that has
 * come in its place doesn't get it. Ends when the result is called.
 */
export function dropSecondTaps(): () => void {
  document.addEventListener('click', onClick, true);
  return () => document.removeEventListener('click', onClick, true);
}

/** The whole page is seen to. */
export const useFreshWindow = () => ({});
export const useFreshStep = (_step: number) => {};
