import type { GestureResponderEvent } from 'react-native';

/** Milliseconds in which a slow phone may not have shown yet what the first tap has done. */
const PAUSE = 500;
/** Points between the two taps of one finger. */
const DISTANCE = 30;

/** What a phone tells of a touch, and a browser of a click. */
type Tap = Partial<Pick<PointerEvent, 'detail' | 'pointerType' | 'timeStamp'>> & GestureResponderEvent['nativeEvent'];

let last = { at: -Infinity, pageX: 0, pageY: 0 };

/** Whether a press follows another one at the same place too soon to be meant for anything new there. */
export function isSecondTap({ nativeEvent }: GestureResponderEvent): boolean {
  const { timestamp, timeStamp: at = timestamp, pageX, pageY, pointerType = 'touch', detail = 1 }: Tap = nativeEvent;
  const isSoon = at - last.at < PAUSE && Math.hypot(pageX - last.pageX, pageY - last.pageY) < DISTANCE;
  last = { at, pageX, pageY };
  // A mouse is quick to be meant: there only a double click counts, as the browser tells it.
  return detail > 1 || (pointerType === 'touch' && isSoon);
}
