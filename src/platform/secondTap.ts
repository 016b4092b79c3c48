/** A second tap within this time (ms) after the first one's result was drawn was meant for the old button. */
const DOUBLE_TAP_TIME = 400;
/** Two taps within this distance (px) are in the same place. */
const SAME_PLACE = 24;

interface Tap {
  place: MouseEvent;
  /** Identifies the button. */
  button: unknown[];
  /** When the result of the tap was drawn. */
  drawnAt: number;
}

let last: Tap | undefined;

/** Pointer type of the next click, such as "touch". The click event itself lacks it in Safari and Chrome before 92. */
let pointerType = '';

function onPointerDown(event: PointerEvent): void {
  pointerType = event.pointerType;
}

/** Identifies a button by element and name. A calendar's day changes its name when chosen, so its test id counts. */
function buttonAt(place: HTMLElement): unknown[] {
  const button = place.closest<HTMLElement>('[role], [tabindex], a, button') ?? place;
  const id = button.dataset.testid;
  return id ? [id] : [button, button.ariaLabel ?? button.textContent];
}

/** Whether a quick second tap in the same place hits another button than the first one. */
function hitsAnother({ place, button }: Tap, before: Tap): boolean {
  if (place.timeStamp - before.drawnAt > DOUBLE_TAP_TIME) return false;
  if (Math.hypot(place.clientX - before.place.clientX, place.clientY - before.place.clientY) > SAME_PLACE) return false;
  return button.some((mark, index) => mark !== before.button[index]);
}

function onClick(event: MouseEvent): void {
  const isTap = pointerType === 'touch';
  pointerType = '';
  // Fingers only: mouse and keyboard don't hit the wrong button by accident.
  if (!isTap) return;
  let tap: Tap = { place: event, button: buttonAt(event.target as HTMLElement), drawnAt: Infinity };
  if (last && hitsAnother(tap, last)) {
    event.stopPropagation();
    event.preventDefault();
    // A third quick tap would be meant for the first button, too, so the time begins anew.
    tap = { ...last, drawnAt: Infinity };
  }
  last = tap;
  // The result, such as a new screen, is drawn after the next frame.
  requestAnimationFrame(() =>
    requestAnimationFrame(() => {
      tap.drawnAt = performance.now();
    }),
  );
}

/**
 * Drops the second of two quick taps when another button, a window or a screen has come into the first one's place: the
 * tap was meant for the old button. Returns the function that ends this.
 */
export function dropSecondTaps(): () => void {
  document.addEventListener('pointerdown', onPointerDown, true);
  document.addEventListener('click', onClick, true);
  return () => {
    document.removeEventListener('pointerdown', onPointerDown, true);
    document.removeEventListener('click', onClick, true);
  };
}

// Not needed in a browser, where `dropSecondTaps` covers the whole page.
export const useSecondTapFilter = () => ({});
export const useStepTapFilter = (_step: number) => {};
