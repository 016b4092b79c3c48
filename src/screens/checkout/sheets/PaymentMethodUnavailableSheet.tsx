import { StyleSheet } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { BottomSheet } from '@/ui/widgets/BottomSheet';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { SheetHeader } from '@/ui/widgets/SheetHeader';

interface PaymentMethodUnavailableSheetProps {
  paymentOptionsStore: {
    chosenOutageMethod: string | null;
    chosenOutageBankOrWallet: string | null;
    chosenOutageMethodType: string | null;
  };
  orderId: string | null;
  /** Closes the sheet, so that another payment method can be chosen. */
  primaryClick: () => void;
  secondaryClick: () => void;
}

/**
 * The sheet which says that the chosen bank or wallet doesn't work at the moment. Only its own controls close it. No
 * screen opens it yet.
 */
export const PaymentMethodUnavailableSheet = ({
  paymentOptionsStore: { chosenOutageMethod, chosenOutageBankOrWallet, chosenOutageMethodType },
  orderId,
  primaryClick,
  secondaryClick,
}: PaymentMethodUnavailableSheetProps) => (
  <BottomSheet
    mountingEvent={AnalyticsEvents.DIALOG_OUTAGE_SHOWN}
    mountingEventAttributes={{
      order_id: orderId,
      payment_method: chosenOutageMethod,
      payment_method_type: chosenOutageBankOrWallet,
    }}
    style={styles.panel}
  >
    <SheetHeader title="Payment method unavailable at the moment" onClose={primaryClick} />
    <AppTextView style={styles.text}>
      We are currently facing issue with {chosenOutageBankOrWallet} {chosenOutageMethodType}. Please try another payment
      method or contact support.
    </AppTextView>
    <ButtonV2 type="primary" title="Choose Another Method" width="100%" height={44} onPress={primaryClick} />
    <ButtonV2 type="tertiary" title="Contact Us" width="100%" height={44} onPress={secondaryClick} />
  </BottomSheet>
);

const styles = StyleSheet.create({
  panel: { gap: 12, paddingHorizontal: 16 },
  text: { fontSize: 15, color: Colors.text_dark },
});
