/*
 * Draws a title above a number in one column of a row. A value of 15 with a bonus of 5 appears as
 * a struck-out 15 followed by 20; a bonus that is missing or 0 leaves the plain 15.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

interface PlanFeatureProps {
  featureTitle: string;
  featureValue: number;
  /** Added to `featureValue`, which is then struck out. */
  bonusValue?: number;
  /**
   * Set for the last column, since the line on the right only separates neighbours.
   */
  excludeRightBorder: boolean;
}

/** One of the figures on a plan card, e.g. its validity. */
export const PlanFeature = ({ featureTitle, featureValue, bonusValue, excludeRightBorder }: PlanFeatureProps) => (
  <View style={[styles.column, !excludeRightBorder && styles.divided]}>
    <AppTextView style={styles.title}>{featureTitle}</AppTextView>
    <AppTextView style={styles.value}>
      {bonusValue ? (
        <>
          <AppTextView style={styles.struck}>{featureValue}</AppTextView>{' '}
          <AppTextView style={styles.withBonus}>{featureValue + bonusValue}</AppTextView>
        </>
      ) : (
        featureValue
      )}
    </AppTextView>
  </View>
);

/**
 * `flex: 1` gives the columns of a row equal widths, however long their titles are.
 */
const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', paddingHorizontal: 4 },
  divided: { borderRightWidth: 1, borderColor: Colors.borderGrey },
  title: { fontSize: 11, fontWeight: '300', textAlign: 'center' },
  value: { marginTop: 4, textAlign: 'center', color: Colors.greyText },
  struck: { textDecorationLine: 'line-through' },
  withBonus: { color: Colors.greenText },
});
