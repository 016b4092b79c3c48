/*
 * Explains card saving on a sheet of its own, which AddCardScreen opens on top of the card form.
 * Whether it is shown is the state of that screen: this component can only ask to be hidden, by
 * calling setModal with false. The opening and both buttons are logged with the order id.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { ScrollView } from '@/platform/ScrollView';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { useOnMount } from '@/ui/useOnMount';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { CloseButton } from '@/ui/widgets/CloseButton';
import { SheetWindow } from '@/ui/widgets/SheetWindow';
import { UnorderedListComponent } from '@/ui/widgets/UnorderedListComponent';

/**
 * The text of a line is also its React key, so no two lines may be the same.
 */
const LINES = [
  'The security of your card details will be enhanced by saving them as per the latest RBI guidelines.',
  'You would not be required to enter complete card details for this card.',
  'You can delete your saved card from Checkout page on Zentrovia website / App.',
];

/** The sheet that explains what saving a card means. */
export function KnowMore({ setModal, orderId }: { setModal: (isShown: boolean) => void; orderId: string | null }) {
  // Adds the order id in one place, so that the events of this sheet can be matched to the same
  // order.
  const log = (event: string) => AppAnalytics.logEvent(event, { order_id: orderId });
  useOnMount(() => log(AnalyticsEvents.SAVE_CARD_KNOW_MORE_BOTTOM_SHEET_SHOWN));
  // Returns a handler instead of acting at once, since it is called during render to build
  // onPress. Without the inner function the sheet would log and close while rendering. Both
  // buttons do the same and differ in the event they log.
  const closeWith = (event: string) => () => {
    log(event);
    // AddCardScreen stops rendering the sheet on this. The card form beneath stays mounted, so its
    // fields keep their values.
    setModal(false);
  };
  // The window's own onClose hides the sheet without an event, so the logged events stand for taps
  // on the two buttons.
  return (
    <SheetWindow panelStyle={styles.panel} closesBeside={false} onClose={() => setModal(false)}>
      <CloseButton
        style={styles.close}
        onPress={closeWith(AnalyticsEvents.CLICKED_ON_CLOSE_CTA_IN_KNOW_MORE_BOTTOM_SHEET)}
      />
      <ScrollView style={styles.scroll}>
        <View style={styles.picture}>
          <MaterialCommunityIcons name="credit-card-check-outline" size={72} color={Colors.primary} />
        </View>
        <AppTextView accessibilityRole="header" style={styles.title}>
          Save your card as per RBI Guidelines
        </AppTextView>
        {LINES.map((line) => (
          <UnorderedListComponent key={line}>
            <AppTextView style={styles.line}>{line}</AppTextView>
          </UnorderedListComponent>
        ))}
      </ScrollView>
      <ButtonV2
        type="primary"
        title="Okay"
        width="100%"
        style={styles.button}
        onPress={closeWith(AnalyticsEvents.CLICKED_ON_OKAY_CTA_IN_KNOW_MORE_BOTTOM_SHEET)}
      />
    </SheetWindow>
  );
}

/**
 * flexGrow 0 keeps the text area from taking up spare height, so the button follows the text. The
 * flex of a line gives it the width that is left in its list item, where long sentences wrap.
 */
const styles = StyleSheet.create({
  panel: { padding: 16 },
  close: { alignSelf: 'flex-end' },
  scroll: { flexGrow: 0 },
  picture: { alignItems: 'center' },
  title: { marginVertical: 12, fontSize: 18, fontWeight: 'bold', textAlign: 'center', color: Colors.text_dark },
  line: { flex: 1, fontSize: 15, lineHeight: 21, color: Colors.text_dark },
  button: { marginTop: 12 },
});
