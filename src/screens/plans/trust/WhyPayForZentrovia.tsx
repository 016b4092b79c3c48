/*
 * Draws a titled list of reasons, each with a served picture and a text, from a document that
 * useDailyContent reads on every visit to the pricing page. That hook also reports the shown event
 * once the document is found. The picture address and the text both come from the document, and
 * markup in the text is reduced to the plain values of its parts.
 */
import { StyleSheet, View } from 'react-native';
import { whyPayForZentrovia } from '@/api/staticContent';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { ServedPicture } from '@/ui/icons/ServedPicture';
import { ViewUtility } from '@/ui/richText/ViewUtility';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { useDailyContent } from './useDailyContent';

export function WhyPayForZentrovia() {
  const content = useDailyContent(
    'why-pay-for-zentrovia',
    whyPayForZentrovia,
    FeatureAnalyticsEvents.pricing.why_pay_for_zentrovia_shown,
  );
  // Covers the time before the first load, a failed load and an empty list of reasons. It has to
  // stay below the hook, since React needs the same hooks on each render.
  if (!content?.reasons?.length) return null;
  return (
    <View style={styles.band}>
      <AppTextView accessibilityRole="header" style={styles.title}>
        {content.title}
      </AppTextView>
      {content.reasons.map(({ icon, text }, position) => (
        <View key={position} style={styles.reason}>
          <ServedPicture address={icon} size={48} />
          <AppTextView style={styles.text}>
            {ViewUtility.getFormattedHTML(text)
              .map(({ value }) => value)
              .join('')}
          </AppTextView>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { gap: 12, paddingHorizontal: 20, paddingVertical: 24, backgroundColor: Colors.recommendedBgColor },
  title: { fontSize: 20, color: Colors.white },
  reason: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 10,
    backgroundColor: Colors.white,
  },
  text: { flex: 1, fontSize: 16, color: Colors.primaryNew },
});
