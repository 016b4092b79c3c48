/*
 * Draws the questions as accordions that open to their answers, with content from
 * `useDailyContent`. An answer is an opening text, a list of points, or both. Opening text and
 * points are drawn independently, so either may be missing.
 */
import { StyleSheet, View } from 'react-native';
import { faqs, type Question } from '@/api/staticContent';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { Colors } from '@/ui/theme/Colors';
import { AccordionElement } from '@/ui/widgets/AccordionElement';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { useDailyContent } from './useDailyContent';

const events = FeatureAnalyticsEvents.pricing;

export function FAQs() {
  // May have no questions yet; the heading is then drawn alone and the list fills in below it
  // later.
  const content = useDailyContent('zentrovia-faqs', faqs, events.faqs_shown);
  // `faq_index` counts from zero, so the first question is reported as 0. It follows the order of
  // the content, and reordering the questions changes what an index refers to.
  return (
    <View style={styles.section}>
      <AppTextView accessibilityRole="header" style={styles.heading}>
        Frequently Asked Questions
      </AppTextView>
      {content?.faqs?.map(({ question, answer }, faq_index) => (
        <AccordionElement
          key={faq_index}
          Title={<AppTextView style={styles.question}>{question}</AppTextView>}
          ExpandedElement={<Answer {...answer} />}
          fireAnalyticsEvent={events.faq_toggle_clicked}
          fireAnalyticsEventAttributes={{ faq_index }}
        />
      ))}
    </View>
  );
}

/**
 * Spreading a missing answer gives no props, so `start` is undefined and `points` falls back to an
 * empty list. The explicit null for an empty `start` matters, because React Native does not accept
 * a bare string inside a `View`. The bullet is hidden from screen readers, which then read just
 * the text of the point.
 */
const Answer = ({ start, points = [] }: NonNullable<Question['answer']>) => (
  <View style={styles.answer}>
    {start ? <AppTextView style={styles.start}>{start}</AppTextView> : null}
    {points.map((point, position) => (
      <View key={position} style={styles.point}>
        <AppTextView aria-hidden style={styles.bullet}>
          ⬤
        </AppTextView>
        <AppTextView style={styles.pointText}>{point}</AppTextView>
      </View>
    ))}
  </View>
);

/**
 * `flexShrink: 0` keeps the bullet at its full size beside a long point.
 */
const styles = StyleSheet.create({
  section: { marginVertical: 24, marginHorizontal: 20 },
  heading: { fontSize: 20, color: Colors.greyNew },
  question: { fontSize: 14, color: Colors.primaryNew },
  answer: { gap: 6, marginTop: 12, marginLeft: 28 },
  start: { fontSize: 12, lineHeight: 20, textAlign: 'justify' },
  point: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  bullet: { flexShrink: 0, fontSize: 8 },
  pointText: { fontSize: 12, lineHeight: 20 },
});
