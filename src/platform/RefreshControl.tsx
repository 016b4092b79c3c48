import { type ReactNode, useRef, useState } from 'react';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  type RefreshControlProps,
  StyleSheet,
  View,
} from 'react-native';

/** How far a list is pulled down before it loads anew. */
const FAR_ENOUGH = 70;

const pageY = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.touches[0]?.pageY ?? nativeEvent.pageY;

/** A browser's lists can't be pulled down by themselves. Like the phone's control it is drawn around the list. */
export function RefreshControl({
  refreshing,
  onRefresh,
  tintColor,
  style,
  children,
}: RefreshControlProps & { children?: ReactNode }) {
  const frame = useRef<View>(null);
  const start = useRef<number | null>(null);
  const [pulled, setPulled] = useState(0);

  const isAtTop = () => {
    const list = (frame.current as unknown as Element | null)?.querySelector?.('[data-pulled-list] > *');
    return (list?.scrollTop ?? 0) <= 0;
  };

  return (
    <View
      ref={frame}
      style={[styles.frame, style]}
      onTouchStart={(event) => {
        start.current = isAtTop() ? pageY(event) : null;
      }}
      onTouchMove={(event) => {
        if (start.current !== null && isAtTop()) setPulled(Math.max(0, pageY(event) - start.current));
      }}
      onTouchEnd={() => {
        if (pulled > FAR_ENOUGH && !refreshing) onRefresh?.();
        setPulled(0);
      }}
    >
      {(refreshing || pulled > 10) && (
        <ActivityIndicator
          animating
          color={tintColor as string | undefined}
          style={[styles.spinner, !refreshing && { opacity: Math.min(1, pulled / FAR_ENOUGH) }]}
        />
      )}
      <View {...{ dataSet: { pulledList: '' } }} style={styles.frame}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  spinner: { position: 'absolute', zIndex: 1, top: 12, alignSelf: 'center' },
});
