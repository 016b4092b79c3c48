/*
 * Draws a bar whose filled part follows a number. One animated value lives as long as the
 * component, and each new progress moves it on from where it stands.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

interface ProgressBarProps {
  /** From 0 (empty) to 1 (full). */
  progress: number;
  /** Duration (ms) of the animation. */
  duration?: number;
  barColor?: string;
}

/** Progress bar that animates each change. */
export function ProgressBar({ progress, duration, barColor }: ProgressBarProps) {
  // Starts at the first progress, so the bar doesn't grow from 0 when it appears.
  const [length] = useState(() => new Animated.Value(progress));

  useEffect(() => {
    // The native driver can't animate `width`.
    const movement = Animated.timing(length, { toValue: progress, duration, useNativeDriver: false });
    movement.start();
    return () => movement.stop();
  }, [length, progress, duration]);

  // 0.4 becomes 40%, and 1.2 is held at 100%.
  const width = length.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'], extrapolate: 'clamp' });
  return (
    <View style={styles.row}>
      <Animated.View style={[styles.filled, { width, backgroundColor: barColor }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: 5 },
  filled: { height: '100%', borderRadius: 25 },
});
