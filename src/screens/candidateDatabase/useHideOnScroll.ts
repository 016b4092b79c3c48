import { useState } from 'react';
import { Animated, Easing, type NativeScrollEvent, type NativeSyntheticEvent, Platform } from 'react-native';

const DISTANCE = 100;
const isBrowser = Platform.OS === 'web';
const motion = { duration: 400, easing: Easing.inOut(Easing.ease), useNativeDriver: !isBrowser };

function hidingBars() {
  const shift = new Animated.Value(0);
  let target = 0;
  let last = 0;
  // A browser doesn't tell of drags: there every scroll counts.
  let isDragged = isBrowser;

  const slideTo = (toValue: number) => {
    if (toValue === target) return;
    target = toValue;
    Animated.timing(shift, { toValue, ...motion }).start();
  };

  return {
    scrolling: {
      onScrollBeginDrag: () => {
        isDragged = true;
      },
      onScrollEndDrag: () => {
        isDragged = isBrowser;
      },
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        const { y } = nativeEvent.contentOffset;
        if (isDragged && y !== last) slideTo(y > last ? DISTANCE : 0);
        last = y;
      },
      onMomentumScrollEnd: () => slideTo(0),
    },
    topStyle: { transform: [{ translateY: Animated.multiply(shift, -1) }] },
    bottomStyle: { transform: [{ translateY: shift }] },
    show: () => {
      slideTo(0);
      last = 0;
    },
  };
}

export type SlidingStyle = ReturnType<typeof hidingBars>['topStyle' | 'bottomStyle'];

/** Slides the bars over a list out of sight while it is scrolled down, and back with the way up or the end of a fling. */
export const useHideOnScroll = () => useState(hidingBars)[0];
