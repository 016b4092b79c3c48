/*
 * Puts a question between the employer and the way out of the checkout, and reports the answer
 * through two callbacks. It holds no state and doesn't hide itself, so the caller has to stop
 * rendering it after either answer. The event is handed to BottomSheet together with the order id
 * instead of being logged here.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { Colors } from '@/ui/theme/Colors';
import { useColumnWidth } from '@/ui/theme/column';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { BottomSheet } from '@/ui/widgets/BottomSheet';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';

interface BackButtonFrictionSheetProps {
  /**
   * Only the order id is needed, for the event. It may be null, as the employer can leave before
   * there is an order.
   */
  paymentOptionsStore: { orderId: string | null };
  /** Stays on the checkout. */
  primaryClick: () => void;
  /** Leaves the checkout. */
  secondaryClick: () => void;
}

/** Asks for confirmation before the employer leaves the checkout. Only its buttons close it. */
export function BackButtonFrictionSheet({
  paymentOptionsStore,
  primaryClick,
  secondaryClick,
}: BackButtonFrictionSheetProps) {
  // Two buttons of 40% leave a fifth of the column for the gaps. In a column of 400 each is 160
  // wide; if the sheet fills the column, its padding of 16 per side leaves 368, and the remaining
  // 48 make three gaps of 16.
  const width = 0.4 * useColumnWidth();
  return (
    <BottomSheet
      mountingEvent={AnalyticsEvents.CHECKOUT_FRICTION_SHEET_SHOWN}
      mountingEventAttributes={{ order_id: paymentOptionsStore.orderId }}
      style={styles.panel}
    >
      <AppTextView accessibilityRole="header" style={styles.title}>
        Are you sure you want to leave?
      </AppTextView>
      <AppTextView style={styles.text}>You won’t be able to start your hiring without buying a plan</AppTextView>
      <View style={styles.buttons}>
        <ButtonV2 type="secondary" title="Yes, leave" width={width} onPress={secondaryClick} />
        <ButtonV2 type="primary" title="No" width={width} onPress={primaryClick} />
      </View>
    </BottomSheet>
  );
}

/**
 * The buttons have fixed widths, so space-evenly does the spacing: it puts equal gaps before,
 * between and after them.
 */
const styles = StyleSheet.create({
  panel: { gap: 12, paddingHorizontal: 16 },
  title: { fontSize: 19, fontWeight: 'bold', textAlign: 'center', color: Colors.text_dark },
  text: { fontSize: 15, textAlign: 'center', color: Colors.text_dark },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly', marginTop: 8 },
});
