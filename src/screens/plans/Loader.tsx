/*
 * Draws two empty blocks and presents them to screen readers as a progress bar, since they hold no
 * text.
 */
import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { Colors } from '@/ui/theme/Colors';

/** Placeholder while the plans load. */
export const Loader = () => (
  <View accessibilityLabel={AppStrings.loading} accessibilityRole="progressbar" style={styles.page}>
    <View style={styles.block} />
    <View style={styles.block} />
  </View>
);

/**
 * Two blocks of 300 and the gap take 606 points, and `overflow` cuts off what doesn't fit.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', gap: 6, marginTop: 20, overflow: 'hidden' },
  block: { width: '90%', height: 300, borderRadius: 8, backgroundColor: Colors.label_bg },
});
