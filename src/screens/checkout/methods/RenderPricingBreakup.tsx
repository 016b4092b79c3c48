/*
 * Shows the chosen plan in one of two layouts. With a GST rate there are separate lines for price,
 * tax and total; without one, the total stands beside the plan's name. The amounts are formatted
 * as rupees, and just the tax line is calculated here.
 */
import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { gstOn, inGroupedRupees } from '@/core/utility/amounts';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

interface RenderPricingBreakupProps {
  planName: string;
  /**
   * Undefined and 0 both choose the short layout. The breakdown uses a ternary with null because
   * `0 && ...` would leave the number 0 as a child of a View, which React Native rejects outside a
   * text.
   */
  gstPercent?: number;
  baseAmount: number;
  /**
   * Shown as it is, not added up from the lines above it. The caller has to pass a total that
   * matches the base amount and the rate.
   */
  grandTotalAmount: number;
}

/**
 * `note` follows the label inside the same text, in a lighter style: with a rate of 18, the tax
 * line gets the note " @ 18%".
 */
function Line({ label, note, amount, isTotal }: { label: string; note?: string; amount: number; isTotal?: boolean }) {
  return (
    <View style={styles.line}>
      <AppTextView style={[styles.label, isTotal && styles.total]}>
        {label}
        {note !== undefined && <AppTextView style={styles.note}>{note}</AppTextView>}
      </AppTextView>
      <AppTextView style={[styles.amount, isTotal && styles.total]}>{inGroupedRupees(amount)}</AppTextView>
    </View>
  );
}

/** The chosen plan with its price, GST and total. */
export const RenderPricingBreakup = ({
  planName,
  gstPercent,
  baseAmount,
  grandTotalAmount,
}: RenderPricingBreakupProps) => (
  <View style={styles.box}>
    <View style={styles.line}>
      <AppTextView style={styles.plan}>
        {AppStrings.youve_selected} {planName}
      </AppTextView>
      {!gstPercent && (
        <AppTextView style={[styles.amount, styles.total]}>{inGroupedRupees(grandTotalAmount)}</AppTextView>
      )}
    </View>
    {gstPercent ? (
      <>
        <Line label={AppStrings.plan_price} amount={baseAmount} />
        <View style={styles.rule} />
        <Line label={AppStrings.gst} note={` @ ${gstPercent}%`} amount={gstOn(baseAmount, gstPercent)} />
        <View style={styles.rule} />
        <Line label={AppStrings.amount_payable} amount={grandTotalAmount} isTotal />
      </>
    ) : null}
  </View>
);

/**
 * The label takes the free width and `amount` doesn't shrink, so a long label wraps and the figure
 * stays whole.
 */
const styles = StyleSheet.create({
  box: { padding: 16, backgroundColor: Colors.white },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  plan: { flex: 1, fontSize: 16, fontWeight: 'bold', color: Colors.primary },
  label: { flex: 1, fontSize: 15, color: Colors.text_dark },
  note: { color: Colors.text },
  amount: { flexShrink: 0, fontSize: 15, color: Colors.text_dark },
  total: { fontWeight: 'bold' },
  rule: { height: StyleSheet.hairlineWidth, backgroundColor: Colors.borderGrey },
});
