/*
 * Plays an animation in the native Lottie view, either whole or just the frames of `segment`, and
 * reports its end unless it was cancelled.
 */
import LottieView from 'lottie-react-native';
import { useEffect, useRef } from 'react';
import type { LottieAnimationProps } from './interfaces';

export function LottieAnimation({ source, speed, loop = false, segment, onFinish, style }: LottieAnimationProps) {
  const view = useRef<LottieView>(null);
  // Without a segment, `play` gets no arguments and plays everything. Segments are compared by
  // identity, so a caller that builds a new array at each drawing would restart the animation each
  // time.
  useEffect(() => {
    view.current?.play(...(segment ?? []));
  }, [segment]);
  return (
    <LottieView
      ref={view}
      source={source}
      speed={speed}
      loop={loop}
      // Also called, as cancelled, when another segment interrupts the current one.
      onAnimationFinish={(isCancelled) => !isCancelled && onFinish?.()}
      style={style}
    />
  );
}
