/*
 * Lists the first few benefits of a plan and lets a toggle show the rest. The toggle logs an event
 * with the plan's `type` and `offer_id`, then flips the local state that decides how much of
 * `points` is drawn.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/api/endpoint';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { ServedIcon } from '@/ui/icons/ServedIcon';
import { ServedPicture } from '@/ui/icons/ServedPicture';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

interface BenefitsProps {
  /** Category and id of the plan, for the events. */
  type?: string;
  offer_id?: Id;
  /**
   * Matched with `pointIcons` by position; a point without an address there gets the check icon.
   */
  points: string[];
  /** Image addresses, in the order of `points`. */
  pointIcons?: string[];
  /** Number of points shown while collapsed. Without it the list isn't drawn. */
  pointsDisplayCount?: number;
}

/** Collapsible list of a plan's benefits. */
export function Benefits({ type, offer_id, points, pointIcons = [], pointsDisplayCount: count }: BenefitsProps) {
  // Lives as long as the component stays mounted, so new `points` from the parent don't collapse
  // an open list.
  const [isExpanded, setIsExpanded] = useState(false);
  // Must stay below `useState`, as hooks have to run on every render. A count of 0 passes: the
  // collapsed box then holds just the toggle. With 5 points and a count of 3, 3 lines and the
  // toggle are drawn, and 5 lines once expanded. With 3 points or fewer there is no toggle.
  // `Math.max` guards against a negative count, which would make `slice` count from the end.
  if (count === undefined || !points.length) return null;

  const toggle = () => {
    // `isExpanded` is still the state before the tap, so `action` names what the tap does.
    const action = isExpanded ? 'contract' : 'expand';
    AppAnalytics.logEvent(FeatureAnalyticsEvents.pricing.pricingCard.benefits_toggle_clicked, {
      type,
      offer_id,
      action,
    });
    setIsExpanded(!isExpanded);
  };
  return (
    <View style={styles.box}>
      {points.slice(0, isExpanded ? undefined : Math.max(count, 0)).map((point, position) => (
        <View key={position} style={styles.line}>
          {pointIcons[position] ? (
            <ServedPicture address={pointIcons[position]} size={16} />
          ) : (
            <ServedIcon name="check" size={16} />
          )}
          <AppTextView style={styles.point}>{point}</AppTextView>
        </View>
      ))}
      {points.length > count && (
        <Touchable expanded={isExpanded} style={styles.toggle} onPress={toggle}>
          <AppTextView style={styles.toggleText}>{isExpanded ? 'Hide all benefits' : 'Show all benefits'}</AppTextView>
          <MaterialCommunityIcons
            name={isExpanded ? 'chevron-up' : 'chevron-down'}
            size={20}
            color={Colors.primaryNew}
          />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: 8,
    marginBottom: 12,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.borderLightGrey,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  point: { fontSize: 14, color: Colors.greyNew },
  toggle: { flexDirection: 'row', alignItems: 'center', height: 34 },
  toggleText: { fontSize: 14, color: Colors.primaryNew },
});
