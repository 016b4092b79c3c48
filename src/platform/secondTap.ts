/** So soon nobody has seen what has changed, in milliseconds. */
const GLANCE = 400;
/** How far apart a finger meets the same place. */
const NEAR = 24;

interface Tap {
  place: PointerEvent;
  /** What tells the button from another one. */
  button: unknown[];
  /** When its result was drawn. */
  drawnAt: number;
}

let last: Tap | undefined;

/** A button with another name is another one. A calendar names a chosen day anew, but its id stays. */
function buttonAt(place: HTMLElement): unknown[] {
  const button = place.closest<HTMLElement>('[role], [tabindex], a, button') ?? place;
  const id = button.dataset.testid;
  return id ? [id] : [button, button.ariaLabel ?? button.textContent];
}

/** Whether the finger meets something in the same place that has only just come there. */
function meetsAnother({ place, button }: Tap, before: Tap): boolean {
  if (place.timeStamp - before.drawnAt > GLANCE) return false;
  if (Math.hypot(place.clientX - before.place.clientX, place.clientY - before.place.clientY) > NEAR) return false;
  return button.some((mark, index) => mark !== before.button[index]);
}

function onClick(event: PointerEvent): void {
  // A mouse is precise, and a key presses what has the focus.
  if (event.pointerType !== 'touch') return;
  let tap: Tap = { place: event, button: buttonAt(event.target as HTMLElement), drawnAt: Infinity };
  if (last && meetsAnother(tap, last)) {
    event.stopPropagation();
    event.preventDefault();
    // Who goes on tapping hasn't looked yet.
    tap = { ...last, drawnAt: Infinity };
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
