/*
 * Tells the employer that the previous payment failed and offers a retry or contact with support.
 * The order id it shows and logs is that of the failed order, not of the one now open in the
 * checkout. It has no state: the two buttons and a tap outside are passed on to the caller, which
 * also has to hide the sheet.
 */
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/api/endpoint';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { BottomSheet } from '@/ui/widgets/BottomSheet';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';

interface PaymentFailureRedirectionSheetProps {
  /** The order whose payment has failed. */
  orderId?: Id;
  /**
   * Called by "Retry Payment". The sheet stays up until the caller removes it.
   */
  onPrimaryClick: () => void;
  /**
   * Called by "Contact Us", likewise without closing anything here.
   */
  onSecondaryClick: () => void;
  /**
   * Passed to BottomSheet as its outsideClickCallback, so this sheet can be dismissed without
   * choosing a button. CheckoutSheets just hides it then.
   */
  onOutsideClick: () => void;
}

/** The sheet that is shown when a failed payment leads back to the checkout. */
export const PaymentFailureRedirectionSheet = ({
  orderId = '',
  onPrimaryClick,
  onSecondaryClick,
  onOutsideClick,
}: PaymentFailureRedirectionSheetProps) => (
  <BottomSheet
    mountingEvent={AnalyticsEvents.PAYMENT_FAILED_BOTTOM_SHEET_SHOWN}
    mountingEventAttributes={{ previous_order_id: orderId }}
    style={styles.panel}
    outsideClickCallback={onOutsideClick}
  >
    <View style={styles.band}>
      <MaterialCommunityIcons name="credit-card-off-outline" size={56} color={Colors.white} />
      <View style={styles.words}>
        <AppTextView accessibilityRole="header" style={styles.title}>
          Oops, the payment failed. Please try again.
        </AppTextView>
        <AppTextView style={styles.text}>You encountered an error during payment.</AppTextView>
        <AppTextView style={styles.text}>Transaction ID: {orderId}</AppTextView>
      </View>
    </View>
    <View style={styles.buttons}>
      <ButtonV2 type="primary" title="Retry Payment" onPress={onPrimaryClick} />
      <ButtonV2 type="secondary" title="Contact Us" onPress={onSecondaryClick} />
    </View>
  </BottomSheet>
);

/**
 * The panel drops its vertical padding so that the red band reaches the top edge, and overflow
 * hidden clips the band to the outline of the panel. The buttons take the rest of the minimum
 * height of 40% and are centred in it, so a short message leaves no empty strip at the bottom.
 */
const styles = StyleSheet.create({
  panel: { minHeight: '40%', paddingVertical: 0, overflow: 'hidden' },
  band: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 20, backgroundColor: Colors.text_red },
  words: { flex: 1, gap: 6 },
  title: { fontSize: 17, fontWeight: 'bold', color: Colors.white },
  text: { fontSize: 14, color: Colors.white },
  buttons: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, paddingVertical: 20 },
});
