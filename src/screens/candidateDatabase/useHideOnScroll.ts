import { useCallback } from 'react';
import { Platform } from 'react-native';
import {
  Easing,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

const DISTANCE = 100;
const motion = { duration: 400, easing: Easing.inOut(Easing.ease) };

/**
 * Slides the bars over a list out of sight while it is scrolled down, and back with the way up or the end of a fling.
 * All of it runs beside the app's own code.
 */
export function useHideOnScroll() {
  const shift = useSharedValue(0);
  const last = useSharedValue(0);
  // A browser doesn't tell of drags: there every scroll counts.
  const isDragged = useSharedValue(Platform.OS === 'web');

  const onScroll = useAnimatedScrollHandler({
    onBeginDrag: () => {
      isDragged.value = true;
    },
    onEndDrag: () => {
      isDragged.value = false;
    },
    onScroll: ({ contentOffset: { y } }) => {
      if (isDragged.value && y !== last.value) shift.value = y > last.value ? DISTANCE : 0;
      last.value = y;
    },
    onMomentumEnd: () => {
      shift.value = 0;
    },
  });
  const topStyle = useAnimatedStyle(() => ({ transform: [{ translateY: withTiming(-shift.value, motion) }] }));
  const bottomStyle = useAnimatedStyle(() => ({ transform: [{ translateY: withTiming(shift.value, motion) }] }));

  const show = useCallback(() => {
    shift.value = 0;
    last.value = 0;
  }, [shift, last]);
  return { onScroll, topStyle, bottomStyle, show };
}
