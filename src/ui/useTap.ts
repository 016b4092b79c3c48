import { useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { isSecondTap } from '@/platform/doubleTap';

let tapped: symbol | undefined;

/**
 * The handler of a button's presses. What the first tap of a double tap has brought under the finger, or laid open
 * there, isn't what the second one is meant for.
 */
export function useTap(onPress?: () => void): (event?: GestureResponderEvent) => void {
  const [button] = useState(() => Symbol());
  return (event) => {
    // A screen reader may press without a touch.
    if (event && isSecondTap(event) && tapped !== button) return;
    tapped = button;
    onPress?.();
  };
}
