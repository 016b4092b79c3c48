/*
 * Shows items in a horizontal scroll view that is moved by a timer and can't be swiped. Each tick
 * advances a position kept in a ref and scrolls to it. The scroll events feed an animated value,
 * from which the dots take their widths, so the dots follow the real scroll offset and not the
 * timer.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, type ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useStableCallback } from '@/platform/useStableCallback';
import { Colors } from '@/ui/theme/Colors';
import { useIsInFront } from '@/ui/useIsInFront';

interface CarouselProps<Item> {
  data: readonly Item[];
  /** Number of items that are shown in turn. */
  length: number;
  /** Width of one item. */
  contentWidth: number;
  /**
   * Called for each item of `data` at each render, not just for the one in view.
   */
  renderItemView: (item: Item, position: number) => ReactNode;
  /** Time (ms) for which an item is shown. */
  interval?: number;
  showIndicators?: boolean;
  containerStyles?: StyleProp<ViewStyle>;
}

/** A row of items that moves on by one item after each `interval`. It pauses while another screen covers it. */
export function Carousel<Item>({
  data,
  length,
  contentWidth,
  renderItemView,
  interval = 3000,
  showIndicators = true,
  containerStyles = styles.container,
}: CarouselProps<Item>) {
  const list = useRef<ScrollView>(null);
  // The initializer function creates the value once, so all renders share the same object and the
  // dots stay connected to the scroll view.
  const [scrolled] = useState(() => new Animated.Value(0));

  const isInFront = useIsInFront();
  /** Position of the item on the screen. */
  const shown = useRef(0);
  // With `length` 3 and 5 items, the position goes 0, 1, 2, 0, and at a width of 300 the offsets
  // are 300, 600, 0. The smaller of the two counts is the limit, so a short list never scrolls
  // past its end, and an empty one stays at 0. Changing the ref causes no render.
  const showNext = useStableCallback(() => {
    shown.current = shown.current + 1 < Math.min(length, data.length) ? shown.current + 1 : 0;
    list.current?.scrollTo({ x: shown.current * contentWidth, animated: true });
  });
  // The cleanup stops the old timer before a new one starts, so two never run at once. The
  // position outlives a pause: the carousel goes on from the same item, after a full interval.
  useEffect(() => {
    if (!isInFront) return;
    const timer = setInterval(showNext, interval);
    return () => clearInterval(timer);
  }, [interval, isInFront, showNext]);

  // The dots animate `width`, which the native driver doesn't support, so `useNativeDriver` has to
  // be false. At an item width of 300, dot 1 is 8 wide at offset 0, 10 at 150 and 12 at 300.
  // Clamping keeps it at 8 when the offset is further away.
  return (
    <View style={containerStyles}>
      <Animated.ScrollView
        ref={list}
        horizontal
        pagingEnabled
        keyboardShouldPersistTaps="handled"
        scrollEnabled={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: scrolled } } }], { useNativeDriver: false })}
        style={{ width: contentWidth }}
      >
        {data.map((item, position) => (
          <View key={position} style={{ width: contentWidth }}>
            {renderItemView(item, position)}
          </View>
        ))}
      </Animated.ScrollView>
      {showIndicators && (
        <View style={styles.dots}>
          {data.map((_, position) => (
            <Animated.View
              key={position}
              style={[
                styles.dot,
                {
                  width: scrolled.interpolate({
                    inputRange: [position - 1, position, position + 1].map((place) => place * contentWidth),
                    outputRange: [8, 12, 8],
                    extrapolate: 'clamp',
                  }),
                },
              ]}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center', marginBottom: 40 },
  dots: { flexDirection: 'row', justifyContent: 'center', marginTop: 20 },
  dot: { height: 8, marginHorizontal: 4, borderRadius: 4, backgroundColor: Colors.primaryNew },
});
