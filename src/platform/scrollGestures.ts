import type { ScrollViewProps } from 'react-native';

/** Scrolling that begins after a rest as long as this is a new gesture. */
const REST = 250;

/** The properties with which a list reports each beginning of a scroll gesture. A browser tells only that it scrolls. */
export function reportScrollGestures(onBegin: () => void): Pick<ScrollViewProps, 'onScroll' | 'onScrollBeginDrag'> {
  let last = -Infinity;
  return {
    onScroll: () => {
      const now = performance.now();
      if (now - last > REST) onBegin();
      last = now;
    },
  };
}
