/*
 * Wraps a scroll view and lays a white gradient with a chevron over its end while content remains.
 * Layout, content size and scroll events each report one length along the scrolling axis;
 * `measure` merges it with the other two and decides whether the gradient is shown. These three
 * handlers come after the caller's props and therefore replace handlers of the same name.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { type ScrollViewProps, StyleSheet, View } from 'react-native';
import { ScrollView } from '@/platform/ScrollView';
import { Feather } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';

/**
 * A scroll view for white backgrounds. Its end fades out while there is more to scroll, so that nobody misses the rest.
 */
export function FadingScrollView({ horizontal = false, ...props }: ScrollViewProps) {
  const [hasMore, setHasMore] = useState(false);
  // The same object is kept for the component's whole life and changed in place, so a new scroll
  // offset alone causes no render.
  const [list] = useState({ offset: 0, shown: 0, whole: 0 });
  const measure = (change: Partial<typeof list>) => {
    const { offset, shown, whole } = Object.assign(list, change);
    // Up to 8 px count as the end. With 1000 in total and 600 shown, the fade is visible at offset
    // 391 and gone at 392.
    setHasMore(whole - shown - offset > 8);
  };
  return (
    <View style={!horizontal && styles.list}>
      <ScrollView
        horizontal={horizontal}
        scrollEventThrottle={50}
        {...props}
        onLayout={({ nativeEvent: { layout } }) => measure({ shown: horizontal ? layout.width : layout.height })}
        onContentSizeChange={(width, height) => measure({ whole: horizontal ? width : height })}
        onScroll={({ nativeEvent: { contentOffset } }) =>
          measure({ offset: horizontal ? contentOffset.x : contentOffset.y })
        }
      />
      {hasMore && (
        <LinearGradient
          colors={['#FFFFFF00', Colors.white]}
          {...(horizontal && { start: [0, 0], end: [0.6, 0] })}
          style={[styles.end, horizontal ? styles.right : styles.bottom]}
        >
          <Feather
            name={horizontal ? 'chevron-right' : 'chevron-down'}
            size={horizontal ? 16 : 22}
            color={Colors.primaryNew}
          />
        </LinearGradient>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  end: { position: 'absolute', bottom: 0, right: 0, justifyContent: 'flex-end', pointerEvents: 'none' },
  bottom: { left: 0, height: 56, alignItems: 'center' },
  right: { top: 0, width: 44, flexDirection: 'row', alignItems: 'center' },
});
