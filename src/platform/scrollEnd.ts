import type { ScrollView } from 'react-native';

/** Pause (ms) after which scrolling counts as ended, since each step of a mouse wheel is a scroll of its own. */
const REST = 200;

/** Returns a `ref` for a scroll view that calls `onEnd` when scrolling ends, which a browser's view doesn't report. */
export const onScrollEnd =
  (onEnd: () => void) =>
  (view: ScrollView | null): void => {
    const area = view?.getScrollableNode() as HTMLElement | undefined;
    let timer: ReturnType<typeof setTimeout>;
    const goOn = () => clearTimeout(timer);
    const rest = () => {
      goOn();
      timer = setTimeout(onEnd, REST);
    };
    // Older browsers have no "scrollend" event. There a finger that stands still also counts as the end.
    area?.addEventListener('scroll', 'onscrollend' in window ? goOn : rest);
    area?.addEventListener('scrollend', rest);
  };
