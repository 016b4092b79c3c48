/*
 * Shows the support contacts in a bottom sheet, with a button to go back and one to call. The
 * support number is obtained here and handed on to the contact list, so that its link and the call
 * button use the same number. Both buttons log an event with `source` before they act. The sheet
 * doesn't hide itself: `close` has to make the caller remove it.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { callToNumber } from '@/core/utility/outsideApps';
import { Colors } from '@/ui/theme/Colors';
import { useSupportNumber } from '@/ui/useSupportNumber';
import { AppTextView } from './AppTextView';
import { BottomSheet } from './BottomSheet';
import { ButtonV2 } from './ButtonV2';
import { SupportContacts } from './SupportContacts';

interface ContactusBottomSheetProps {
  source: string;
  close: () => void;
}

/** A sheet with the contacts of the support desk. `source` names the page in analytics. */
export function ContactusBottomSheet({ source, close }: ContactusBottomSheetProps) {
  // As long as this is an empty string, the call button is disabled, so `call` can't dial without
  // a number.
  const supportNumber = useSupportNumber();

  // Only the Back button comes through here. A click outside the sheet runs `close` directly and
  // doesn't log this event.
  const goBack = () => {
    AppAnalytics.logEvent(AnalyticsEvents.CONTACT_BOTTOMSHEET_BACK, { source });
    close();
  };
  const call = () => {
    // A press on the number in the contact list logs a different event, which keeps button and
    // link apart in analytics.
    AppAnalytics.logEvent(AnalyticsEvents.CONTACT_BOTTOMSHEET_CALL, { source });
    callToNumber(supportNumber);
  };
  return (
    <BottomSheet
      mountingEvent={AnalyticsEvents.MOUNT_CONTACT_US_BOTTOMSHEET}
      mountingEventAttributes={{ source }}
      outsideClickCallback={close}
    >
      <View style={styles.content}>
        <AppTextView accessibilityRole="header" style={styles.heading}>
          Need help? Contact us.
        </AppTextView>
        <SupportContacts source={source} supportNumber={supportNumber} />
        <View style={styles.buttons}>
          <ButtonV2
            type="primaryOutlined"
            title="Back"
            width="auto"
            height={48}
            style={[styles.button, styles.back]}
            textStyle={styles.backText}
            onPress={goBack}
          />
          <ButtonV2
            type="primary"
            title="Call Support"
            width="auto"
            height={48}
            disabled={supportNumber === ''}
            style={[styles.button, styles.call]}
            onPress={call}
          />
        </View>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { marginHorizontal: 16 },
  heading: { marginBottom: 16, fontSize: 16, fontWeight: '700', color: Colors.primaryNew },
  buttons: { flexDirection: 'row', marginTop: 14 },
  button: { paddingVertical: 14, borderRadius: 6 },
  back: { flex: 4, marginRight: 4 },
  backText: { color: Colors.primaryNew },
  call: { flex: 6 },
});
