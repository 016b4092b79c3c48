/** Milliseconds without a sign of scrolling. */
const REST = 400;

/**
 * The properties with which a list reports each beginning of a scroll gesture: a touch, or what comes
 * after a rest, since a wheel, keys and screen readers scroll without one.
 */
export function scrollGestures(onBegin: () => void) {
  let last = -Infinity;
  const scroll = () => {
    if (performance.now() - last > REST) onBegin();
    last = performance.now();
  };
  const touch = () => {
    last = -Infinity;
    scroll();
  };
  return { onTouchStart: touch, onWheel: scroll, onScroll: scroll };
}
