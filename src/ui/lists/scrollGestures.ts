/** Pause (ms) between scroll events after which the next one starts a new gesture. */
const PAUSE = 400;

/**
 * Returns list properties that call `onBegin` at the start of each scroll gesture. A gesture starts with a touch.
 * Wheel, keys and screen readers scroll without a touch: their gesture starts with the first scroll event after a
 * pause.
 */
export function scrollGestures(onBegin: () => void) {
  let last = -Infinity;
  const scroll = () => {
    if (performance.now() - last > PAUSE) onBegin();
    last = performance.now();
  };
  const touch = () => {
    last = -Infinity;
    scroll();
  };
  return { onTouchStart: touch, onWheel: scroll, onScroll: scroll };
}
