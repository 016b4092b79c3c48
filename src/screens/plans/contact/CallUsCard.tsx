/*
 * Logs a tap on the button and then passes a phone number to `callToNumber`. The `supportNumber`
 * prop wins if it is set; only otherwise is `getSupportContactNumber` awaited, so that lookup
 * waits for a tap and doesn't run on render.
 */
import { StyleSheet } from 'react-native';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { getSupportContactNumber } from '@/core/utility/getSupportContactNumber';
import { callToNumber } from '@/core/utility/outsideApps';
import { Config } from '@/settings';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { Card } from '@/ui/widgets/Card';

/** Card with a button that calls `supportNumber`, or the general support desk if there is none. */
export function CallUsCard({ supportNumber }: { supportNumber?: string }) {
  // The event comes before the `await`, so the tap is counted however long the lookup takes. `||`
  // rather than `??` makes an empty `supportNumber` fall back too.
  const call = async () => {
    AppAnalytics.logEvent(FeatureAnalyticsEvents.pricing.contactSection.call_us_now_clicked);
    callToNumber(supportNumber || (await getSupportContactNumber()));
  };
  return (
    <Card style={styles.card}>
      <AppTextView style={styles.title}>Get in touch with us</AppTextView>
      <ButtonV2
        type="primary"
        title="Call Us Now"
        width="100%"
        height={38}
        isIconUri
        icon={`${Config.STATIC_CONTENT_URL}/employer/assets/img/call-icon.png`}
        style={styles.button}
        textStyle={styles.buttonText}
        onPress={() => void call()}
      />
    </Card>
  );
}

/**
 * `padding: 0` lets the button reach the card's edges, so the title brings its own margin.
 */
const styles = StyleSheet.create({
  card: { marginTop: 10, padding: 0 },
  title: { margin: 20, fontSize: 20, fontWeight: '500', color: Colors.greyNew },
  // The button is the lower edge of the card.
  button: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  buttonText: { fontSize: 14 },
});
