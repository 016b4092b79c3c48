/*
 * Renders two independent blocks, a promise and a tappable offer card, each switched by its own
 * prop. They sit side by side in a fragment without a common container, so the parent lays them
 * out, and with both switched off nothing is rendered. A tap anywhere on the card logs an event
 * and then opens the pricing.
 */
import { StyleSheet, View } from 'react-native';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { openPricing } from '@/core/navigation/openPricing';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

interface CoronaHeaderProps {
  /**
   * Hides the card only if false is passed. A missing value counts as true.
   */
  showOffer?: boolean;
  showPromise?: boolean;
}

/**
 * Stands on both sides of the heading, so a change here keeps the two alike.
 */
const Star = () => <MaterialCommunityIcons name="star" size={16} color={Colors.yellow} />;

/**
 * Needs no props and therefore lives outside the component, which passes the same function on
 * every render. The constant tells `openPricing` where the visit started.
 */
const openOffer = () => {
  AppAnalytics.logEvent(AnalyticsEvents.OFFER_CARD_HOME_CLICKED);
  openPricing(AppConstants.PAYMENT_FROM_DASHBOARD_OFFER_CARD);
};

/** The marketplace's promise, and a card that leads to its plans. No screen shows it. */
export const CoronaHeader = ({ showOffer = true, showPromise = true }: CoronaHeaderProps) => (
  <>
    {showPromise && (
      <View style={styles.promise}>
        <View style={styles.heading}>
          <Star />
          <AppTextView style={styles.title}>ZENTROVIA PROMISE</AppTextView>
          <Star />
        </View>
        <AppTextView style={styles.sentence}>You pay us and we will 100% fulfill your requirements</AppTextView>
      </View>
    )}
    {showOffer && (
      <Touchable style={styles.offer} onPress={openOffer}>
        <AppTextView style={styles.offerText}>Special Offers! Up to 40% benefits</AppTextView>
        <AppTextView style={styles.button}>Click Here</AppTextView>
      </Touchable>
    )}
  </>
);

/**
 * `button` only styles a text: the press handler belongs to the whole card. `minHeight` instead of
 * a fixed height lets the card grow when its text wraps or the user has chosen a larger font.
 */
const styles = StyleSheet.create({
  promise: {
    margin: 10,
    padding: 10,
    borderWidth: 1,
    borderColor: Colors.green,
    borderRadius: 5,
    backgroundColor: Colors.white,
  },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  title: { fontWeight: 'bold' },
  sentence: { marginTop: 4, textAlign: 'center' },
  offer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
    minHeight: 44,
    marginHorizontal: 10,
    padding: 10,
    borderRadius: 5,
    backgroundColor: Colors.light_yellow,
  },
  offerText: { color: Colors.text_black },
  button: {
    flexShrink: 0,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 4,
    fontSize: 12,
    color: Colors.white,
    backgroundColor: Colors.primary,
  },
});
