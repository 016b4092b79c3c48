/*
 * Wraps a list and follows the finger that pulls it down. `start` keeps where a touch began,
 * `pulled` how far it has moved since, and letting go beyond `FAR_ENOUGH` calls `onRefresh`. A
 * disc with a spinner comes down with the finger and stays while `refreshing` is true.
 */
import { type ReactNode, useRef, useState } from 'react';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  type RefreshControlProps,
  StyleSheet,
  View,
} from 'react-native';

/** Distance (px) by which a list has to be pulled down to reload. */
const FAR_ENOUGH = 70;

/**
 * Diameter of the disc. At a pull of 70 or more its top is 70 - 40 = 30, which is also its place
 * during a reload, so it doesn't jump.
 */
const DISC = 40;

// Turns off the browser's own pull-to-refresh, which reloads the whole page.
if (typeof document !== 'undefined') document.documentElement.style.overscrollBehaviorY = 'none';

const pageY = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.touches[0]?.pageY ?? nativeEvent.pageY;

/** Pull-to-refresh for browsers, where React Native's own control does nothing. Like that one, it wraps the list. */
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

  // The list is the direct child of the marked view. `scrollTop` can be negative while a browser
  // bounces at the top, and a list that isn't found counts as being at the top.
  const isAtTop = () => {
    const list = (frame.current as unknown as Element | null)?.querySelector?.('[data-pulled-list] > *');
    return (list?.scrollTop ?? 0) <= 0;
  };

  return (
    <View
      ref={frame}
      style={[styles.frame, style]}
      onTouchStart={(event) => {
        // null marks a touch that began further down in the list: scrolling up to the top with it
        // doesn't turn into a pull.
        start.current = isAtTop() ? pageY(event) : null;
      }}
      onTouchMove={(event) => {
        // From 200 to 290 gives 90, enough to reload. Moving up gives 0 rather than a negative
        // distance.
        if (start.current !== null && isAtTop()) setPulled(Math.max(0, pageY(event) - start.current));
      }}
      onTouchEnd={() => {
        // A pull of exactly 70 isn't enough, and a pull during a reload doesn't start another.
        if (pulled > FAR_ENOUGH && !refreshing) onRefresh?.();
        setPulled(0);
      }}
      onTouchCancel={() => setPulled(0)}
    >
      {(refreshing || pulled > 10) && (
        <View
          style={[
            styles.disc,
            !refreshing && { top: Math.min(pulled, FAR_ENOUGH) - DISC, opacity: pulled / FAR_ENOUGH },
          ]}
        >
          <ActivityIndicator animating color={tintColor as string | undefined} />
        </View>
      )}
      <View {...{ dataSet: { pulledList: '' } }} style={styles.frame}>
        {children}
      </View>
    </View>
  );
}

/**
 * The list comes after the disc and would cover it without `zIndex`.
 */
const styles = StyleSheet.create({
  frame: { flex: 1 },
  disc: {
    position: 'absolute',
    zIndex: 1,
    top: FAR_ENOUGH - DISC,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    backgroundColor: 'white',
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
  },
});
