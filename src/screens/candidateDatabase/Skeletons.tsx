/*
 * Draws plain grey shapes that hold the place of content while it loads.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { Colors } from '@/ui/theme/Colors';

/**
 * The caller's style comes last and has to bring the size, because `block` sets only the colour.
 */
const Block = ({ style }: { style: ViewStyle }) => <View style={[styles.block, style]} />;

/** Placeholder for the job title. */
export const HeaderSkeleton = () => <Block style={styles.header} />;

/** Placeholder for the candidates' cards. */
export const CardSkeletons = ({ gap }: { gap: number }) => (
  <View accessible accessibilityLabel={AppStrings.loading} aria-busy style={[styles.cards, { paddingTop: gap }]}>
    <Block style={styles.card} />
    <Block style={styles.card} />
  </View>
);

/**
 * Two cards with their gap need 615 in height. `overflow` cuts off what doesn't fit on a small
 * screen.
 */
const styles = StyleSheet.create({
  block: { backgroundColor: Colors.light_grey_bg_2 },
  header: { flex: 1, height: 24, marginHorizontal: 10, borderRadius: 4 },
  cards: { flex: 1, alignItems: 'center', gap: 15, overflow: 'hidden' },
  card: { width: '90%', height: 300, borderRadius: 10 },
});
