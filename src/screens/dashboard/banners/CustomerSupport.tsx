/*
 * Draws a small button that asks for the support sheet through a flag in the store and logs the
 * press. It does not render the sheet itself.
 */
import { StyleSheet } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import type { HomeStore } from '@/stores/dashboard/HomeStore';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

/** Button that opens the sheet with the phone number and email address of the support desk. */
export function CustomerSupport({ homeStore }: { homeStore: HomeStore }) {
  const open = () => {
    // The flag is only written here, never read, so this component needs no observer.
    homeStore.showSupport = true;
    AppAnalytics.logEvent(AnalyticsEvents.CALL_CUSTOMER_SUPPORT_CTA_CLICK_HOME);
  };
  return (
    <Touchable style={styles.chip} onPress={open}>
      <MaterialCommunityIcons name="face-agent" size={18} color={Colors.primary} />
      <AppTextView style={styles.text}>Call Customer support</AppTextView>
    </Touchable>
  );
}

/**
 * Aligning the chip itself to the end also keeps it as wide as its content; in a column it would
 * otherwise stretch across the list.
 */
const styles = StyleSheet.create({
  chip: {
    alignSelf: 'flex-end',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    marginVertical: 7,
    marginHorizontal: 10,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderWidth: 1,
    borderColor: Colors.primary,
    borderRadius: 16,
    backgroundColor: Colors.white,
  },
  text: { fontSize: 12, color: Colors.primary },
});
