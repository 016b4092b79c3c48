import { type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

interface ProgressRingProps {
  /** From 0 to 100. */
  percentage: number;
  radius: number;
  ringWidth: number;
  color: string;
  trackColor: string;
  /** Content in the middle. */
  children?: ReactNode;
}

/** A progress ring that fills clockwise from the top. Its size follows the phone's font size, as its text does. */
export function ProgressRing({ percentage, ringWidth, color, trackColor, children, ...size }: ProgressRingProps) {
  const radius = size.radius * useWindowDimensions().fontScale;
  const middle = radius - ringWidth / 2;
  const length = 2 * Math.PI * middle;
  const ring = { cx: radius, cy: radius, r: middle, fill: 'none', strokeWidth: ringWidth };
  return (
    <View style={[styles.box, { width: 2 * radius, height: 2 * radius }]}>
      <Svg width={2 * radius} height={2 * radius} style={styles.ring}>
        <Circle {...ring} stroke={trackColor} />
        <Circle {...ring} stroke={color} strokeDasharray={[(length * percentage) / 100, length]} />
      </Svg>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
});
