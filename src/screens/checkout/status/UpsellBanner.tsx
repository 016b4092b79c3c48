/*
 * Draws a one-line offer with an Upgrade button and hands the chosen SKU over to the pricing page.
 * It keeps no state: the parent decides when it is shown, and may use the optional callback to
 * remove it when the button is pressed.
 */
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/api/endpoint';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

interface UpsellBannerProps {
  skuId: Id;
  upsellText: string;
  paymentSource?: string;
  upgradePressSideEffect?: () => void;
}

/** Offers a larger plan. A tap opens the pricing page, which begins the purchase at once. */
export function UpsellBanner({ skuId, upsellText, paymentSource, upgradePressSideEffect }: UpsellBannerProps) {
  const upgrade = () => {
    // Runs before the navigation, while the parent is still mounted. An exception thrown here
    // would keep the pricing page from opening.
    upgradePressSideEffect?.();
    // Marks the source as an upsell: 'abc' becomes 'abc_from_upsell', while a missing or empty
    // source gives plain 'from_upsell', without a leading underscore.
    const payment_source = paymentSource ? `${paymentSource}_from_upsell` : 'from_upsell';
    void navigation.navigateAndReset(RouteNames.PackageList, { sku_id: skuId, payment_source });
  };
  return (
    <View style={styles.banner}>
      <AppTextView style={styles.text}>{upsellText}</AppTextView>
      <Touchable label="Upgrade" style={styles.action} onPress={upgrade}>
        <AppTextView style={styles.actionText}>{'Upgrade >'}</AppTextView>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: 14,
    borderWidth: 1,
    borderColor: Colors.primary,
    borderRadius: 8,
    backgroundColor: Colors.white,
  },
  text: { flex: 1, paddingVertical: 10, fontSize: 14, color: Colors.text_dark },
  action: { justifyContent: 'center', height: 48, paddingHorizontal: 14 },
  actionText: { fontSize: 15, fontWeight: 'bold', color: Colors.primary },
});
