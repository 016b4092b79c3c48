import { type DimensionValue, StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';

interface SkeletonProps {
  width: DimensionValue;
  height: number;
  /** Half of width and height makes a circle. */
  radius?: number;
}

/** A grey placeholder for content that is loading. */
export const Skeleton = ({ width, height, radius = 4 }: SkeletonProps) => (
  <View aria-hidden style={[styles.block, { width, height, borderRadius: radius }]} />
);

const styles = StyleSheet.create({ block: { maxWidth: '100%', backgroundColor: Colors.label_bg } });
