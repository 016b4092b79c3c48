/*
 * Shows the text of an offer with the time left in a badge, and logs that the offer was shown.
 * `isOver` guards both the event and the drawing, so an expired offer causes neither. The
 * countdown supplies the numbers for the badge.
 */
import { StyleSheet, View } from 'react-native';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { isOver, useCountdown } from '@/ui/widgets/useCountdown';
import { useOnEachVisit } from './useOnEachVisit';

interface PricingOfferBarProps {
  text: string;
  /** End of the offer; empty if it has none. */
  expiry?: number | string;
}

/** An offer above the plans with a countdown. The bar disappears when the offer expires. */
export function PricingOfferBar({ text, expiry = '' }: PricingOfferBarProps) {
  // The event is left to the visit hook, because the body of the component runs again as the
  // countdown moves on.
  useOnEachVisit(() => {
    if (isOver(expiry)) return;
    AppAnalytics.logEvent(FeatureAnalyticsEvents.pricing.offer_bar_shown, { offer_text: text, offer_expiry: expiry });
  });
  // The badge needs a sum above 0: with 0, 0, 1 and 5 it is 6, and the badge reads 'Valid for 0d
  // 0h 1m 5s'. With four zeros only the text remains.
  const [days, hours, minutes, seconds] = useCountdown(expiry);
  // This return has to stay below the hooks, which React must meet in the same order on each
  // render.
  if (isOver(expiry)) return null;
  return (
    <View style={styles.bar}>
      <MaterialCommunityIcons name="percent" size={14} color="#127910" />
      <AppTextView style={styles.text}>{text}</AppTextView>
      {days + hours + minutes + seconds > 0 && (
        <AppTextView style={styles.badge}>
          Valid for {days}d {hours}h {minutes}m {seconds}s
        </AppTextView>
      )}
    </View>
  );
}

/**
 * The bar's top margin of 20 leaves room for the badge, which sticks out by about 10.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 20,
    marginHorizontal: 20,
    marginBottom: 10,
    paddingTop: 14,
    paddingHorizontal: 10,
    paddingBottom: 10,
    borderWidth: 1,
    borderColor: Colors.chipGreen,
    borderRadius: 5,
    backgroundColor: Colors.offerGreenBg,
  },
  text: { flex: 1, fontSize: 10, color: Colors.greyText },
  // Overlaps the upper edge of the bar.
  badge: {
    position: 'absolute',
    top: -10,
    right: 10,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderWidth: 1,
    borderColor: Colors.offerExpiry,
    borderRadius: 4,
    fontSize: 10,
    color: Colors.offerExpiry,
    backgroundColor: Colors.white,
  },
});
