/*
 * Draws the head of a plan card from its props alone, without state or events. The title and price
 * are the fixed part; the chip, icon, tip, tags and description each appear only if they have
 * content. The prices belong to the selected plan, so they change when the parent passes another
 * one.
 */
import { StyleSheet, View } from 'react-native';
import type { SkuCategoryConfig } from '@/api/endpoints/plans';
import { inRupees } from '@/core/utility/amounts';
import { ServedPicture } from '@/ui/icons/ServedPicture';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Chip } from '@/ui/widgets/Chip';

interface PricingPlanHeaderProps {
  title?: string;
  icon?: string;
  /**
   * An empty text counts as missing, so no empty chip is drawn.
   */
  chipText?: string;
  planTipText?: string;
  /**
   * Drawn only together with `planTipText`; an icon alone shows nothing.
   */
  planTipIcon?: string;
  planDescription?: string;
  /**
   * With 1000 here and a `discountedAmount` of 800, 1000 is struck out in small type and 800
   * follows in bold. If the discount is missing or 0, 1000 stands alone in bold. The two aren't
   * compared here, so the caller decides whether there is a discount by passing one.
   */
  amount?: number;
  /** The price to pay, if it is lower than `amount`, which is then struck out. */
  discountedAmount?: number;
  /**
   * Drawn in the given order. Left out, it becomes an empty list and the row disappears, along
   * with the gap it would take up.
   */
  categoryTags?: SkuCategoryConfig['sku_category_tags'];
}

/** Title and description of a plan category, with the price of the selected plan. */
export function PricingPlanHeader({
  title,
  icon,
  chipText,
  planTipText,
  planTipIcon,
  planDescription,
  amount,
  discountedAmount,
  categoryTags = [],
}: PricingPlanHeaderProps) {
  // The old price is one `accessible` element with a "Before" label, because the line across it is
  // just a drawn `View` that a screen reader can't tell.
  return (
    <View style={styles.header}>
      <View style={styles.top}>
        <View style={styles.texts}>
          <View style={styles.titleRow}>
            <AppTextView accessibilityRole="header" style={styles.title}>
              {title}
            </AppTextView>
            {chipText ? <Chip text={chipText} style={styles.chip} /> : null}
          </View>
          <View style={styles.prices}>
            {discountedAmount ? (
              <View accessible accessibilityLabel={`Before ${inRupees(amount)}`}>
                <AppTextView style={styles.fullPrice}>{inRupees(amount)}</AppTextView>
                <View style={styles.strike} />
              </View>
            ) : null}
            <AppTextView style={styles.price}>{inRupees(discountedAmount || amount)}</AppTextView>
          </View>
        </View>
        {icon ? (
          <View style={styles.icon}>
            <ServedPicture address={icon} size={40} />
          </View>
        ) : null}
      </View>
      {planTipText ? (
        <View style={styles.tip}>
          <ServedPicture address={planTipIcon} size={14} />
          <AppTextView style={styles.tipText}>{planTipText}</AppTextView>
        </View>
      ) : null}
      {categoryTags.length > 0 && (
        <View style={styles.tags}>
          {categoryTags.map((tag, position) => (
            <View key={position} style={styles.tag}>
              <ServedPicture address={tag.icon} size={16} />
              <AppTextView style={styles.tagText}>{tag.text}</AppTextView>
            </View>
          ))}
        </View>
      )}
      {planDescription ? <AppTextView style={styles.description}>{planDescription}</AppTextView> : null}
    </View>
  );
}

/**
 * `strike` is placed absolutely inside the box around the old price, so it follows the width of
 * the amount and sticks out by 2 on both sides. Its rotation makes it rise to the right. The
 * `borderRadius` of `icon` is half its width and height, which makes the frame a circle; change
 * the three together. `chip` has a minimum width but grows with its text.
 */
const styles = StyleSheet.create({
  header: { gap: 8, marginBottom: 12 },
  top: { flexDirection: 'row', justifyContent: 'space-between', gap: 10 },
  texts: { flex: 1 },
  titleRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  title: { fontSize: 20, fontWeight: '500', color: Colors.greyNew },
  chip: { width: 'auto', minWidth: 55, paddingHorizontal: 8 },
  prices: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 4 },
  fullPrice: { fontSize: 12 },
  strike: {
    position: 'absolute',
    top: '50%',
    left: -2,
    right: -2,
    height: 1,
    backgroundColor: Colors.red,
    transform: [{ rotate: '-15deg' }],
  },
  price: { fontSize: 18, fontWeight: 'bold', color: Colors.greyNew },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 60,
    height: 60,
    borderWidth: 1,
    borderColor: Colors.borderLightGrey,
    borderRadius: 30,
  },
  tip: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  tipText: { fontSize: 12, color: Colors.greyNew },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: Colors.lightBrandBlue,
  },
  tagText: { fontSize: 12, color: Colors.primaryNew },
  description: { fontSize: 12 },
});
