/*
 * Shows the guarantee as a banner with two places to tap: its main area and, if navigation is
 * enabled, an info button. Both get their handler from `press` and differ only in the event that
 * they log. The experiment segment selects the design and is also handed to the page with the
 * rules. The component keeps no state and loads nothing, so the caller supplies the segment and
 * the texts.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { query } from '@/api/endpoint';
import type { RefundConfig, RefundPage } from '@/api/endpoints/refunds';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { AppStrings } from '@/core/strings/AppStrings';
import { openCustomTab } from '@/core/utility/outsideApps';
import { Config } from '@/settings';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

const events = FeatureAnalyticsEvents.refund_flow;

interface RefundGuaranteeBannerProps {
  /** Whether a tap opens the refund rules. Without that, the info button is hidden, too. */
  enableNavigation?: boolean;
  /** Name of the page in the analytics events. Without it, no events are sent. */
  source?: RefundPage;
  /** "v2" changes the banner's design. */
  money_back_experiment_segment?: string | null;
  /**
   * Supplies the title. If it is null or missing, or its header is empty, the built-in English
   * title is shown.
   */
  refund_banner_text_config?: RefundConfig['refund_banner_text_config'] | null;
  /**
   * Comes last in the style array, so it overrides the banner's own margins, width and colours.
   */
  style?: StyleProp<ViewStyle>;
}

/** A banner about the money-back guarantee. It opens the refund rules. */
export function RefundGuaranteeBanner({
  enableNavigation = true,
  source,
  money_back_experiment_segment: segment,
  refund_banner_text_config,
  style,
}: RefundGuaranteeBannerProps) {
  // The comparison is exact: null, a missing segment or any other value gives the plain design.
  const isV2 = segment === 'v2';
  const title = refund_banner_text_config?.refund_banner_header || '100% Money Back Guarantee';
  // Called while rendering, it returns the handler for the tap. The event is logged before
  // navigation is checked, so a banner with navigation switched off still reports taps if it has a
  // `source`.
  const press = (event: string) => () => {
    if (source) AppAnalytics.logEvent(event, { source });
    if (!enableNavigation) return;
    // The segment travels along in the address, as an empty value if there is none.
    const rules = query({ refund_banner: 1, refund_button: 1, money_back_experiment_segment: segment ?? '' });
    openCustomTab(`${Config.STATIC_PAGES}refund-policy/${rules}`);
  };
  // The gradient must stay the first child: it fills the banner and is painted below the content.
  // The plain design takes its background from `styles.plain` instead, and the colours of title
  // and icon switch along with it.
  return (
    <View style={[styles.banner, !isV2 && styles.plain, style]}>
      {isV2 && (
        <LinearGradient
          colors={['rgba(36, 47, 155, 1)', 'rgba(100, 111, 212, 1)']}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      )}
      <Pressable accessibilityRole="button" style={styles.content} onPress={press(events.refund_banner_click)}>
        <Image source={require('@/Assets/Images/guarantee_banner_v2.png')} style={styles.badge} />
        <AppTextView style={[styles.title, isV2 && styles.titleV2]}>{title}</AppTextView>
      </Pressable>
      {enableNavigation && (
        <Touchable label={AppStrings.read_more} style={styles.info} onPress={press(events.refund_read_more_click)}>
          <Image
            source={require('@/Assets/Images/info_icon.png')}
            style={styles.infoIcon}
            tintColor={isV2 ? Colors.white : Colors.greyText}
          />
        </Touchable>
      )}
    </View>
  );
}

/**
 * `overflow: 'hidden'` makes the gradient follow the rounded corners. The info button measures 44
 * by 44 around an icon of 24, which leaves a larger area to tap.
 */
const styles = StyleSheet.create({
  banner: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    width: '95%',
    minHeight: 48,
    marginTop: 20,
    marginBottom: 10,
    borderRadius: 6,
    overflow: 'hidden',
  },
  plain: { borderWidth: 1, borderColor: Colors.paleBlue, backgroundColor: Colors.paleBlue },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 5, paddingLeft: 10 },
  badge: { width: 38, height: 38 },
  title: { flex: 1, fontSize: 16, fontWeight: 'bold', color: Colors.greyText },
  titleV2: { color: Colors.white },
  info: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  infoIcon: { width: 24, height: 24 },
});
