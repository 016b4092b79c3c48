import { useState } from 'react';
import { Animated, Easing, type NativeScrollEvent, type NativeSyntheticEvent, Platform } from 'react-native';
import { onScrollEnd } from '@/platform/scrollEnd';

/** How far the bars slide (px). */
const DISTANCE = 100;
const isBrowser = Platform.OS === 'web';
const motion = { duration: 400, easing: Easing.inOut(Easing.ease), useNativeDriver: !isBrowser };

function hidingBars() {
  const translateY = new Animated.Value(0);
  let target = 0;
  let lastContentOffset = 0;
  // A browser reports no drags, so every scroll event counts there.
  let isScrolling = isBrowser;

  const slideTo = (toValue: number) => {
    if (toValue === target) return;
    target = toValue;
    Animated.timing(translateY, { toValue, ...motion }).start();
  };

  const comeBack = () => slideTo(0);

  return {
    scrolling: {
      ref: onScrollEnd(comeBack),
      onScrollBeginDrag: () => {
        isScrolling = true;
      },
      onScrollEndDrag: () => {
        isScrolling = isBrowser;
      },
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        const { y } = nativeEvent.contentOffset;
        if (isScrolling && y !== lastContentOffset) slideTo(y > lastContentOffset ? DISTANCE : 0);
        lastContentOffset = y;
      },
      onMomentumScrollEnd: comeBack,
    },
    topStyle: { transform: [{ translateY: Animated.multiply(translateY, -1) }] },
    bottomStyle: { transform: [{ translateY }] },
    show: () => {
      slideTo(0);
      lastContentOffset = 0;
    },
  };
}

export type SlidingStyle = ReturnType<typeof hidingBars>['topStyle' | 'bottomStyle'];

/** Hides the bars above and below a list while it is scrolled down. They return when it is scrolled up or stops. */
export const useHideOnScroll = () => useState(hidingBars)[0];
