import type { ScrollView } from 'react-native';

/** The steps of a wheel are scrolls of their own, and so close together. */
const REST = 200;

/** For the `ref` of a scroll view: a browser's scroll has no fling whose end the view would report. */
export const onScrollEnd =
  (hear: () => void) =>
  (view: ScrollView | null): void => {
    const area = view?.getScrollableNode() as HTMLElement | undefined;
    let timer: ReturnType<typeof setTimeout>;
    const goOn = () => clearTimeout(timer);
    const rest = () => {
      goOn();
      timer = setTimeout(hear, REST);
    };
    // Older browsers don't tell of the end: there a finger that stands still ends the scroll, too.
    area?.addEventListener('scroll', 'onscrollend' in window ? goOn : rest);
    area?.addEventListener('scrollend', rest);
  };
