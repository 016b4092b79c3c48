/*
 * Draws the last step of a feedback sheet from text that the server supplies. closingTextOf splits
 * the content into an optional heading and a run of pieces, some of which carry a link. Plain
 * pieces and tappable ones are nested in one text element, so they wrap together as a paragraph.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { openUrl } from '@/core/utility/outsideApps';
import { type ClosingLink, closingTextOf } from '@/stores/feedback/npsAnswers';
import { ServedPicture } from '@/ui/icons/ServedPicture';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

interface RenderClosureProps {
  closureContent?: string;
  /**
   * Only the exact value 'promoter' brings up the picture at iconUrl; with any other value the
   * icon is ignored.
   */
  employerType?: string;
  closureLinks?: ClosingLink;
  iconUrl?: string;
}

function follow({ href, label }: ClosingLink): void {
  // The tap is logged before the link is opened, so it is counted even when opening fails.
  AppAnalytics.logEvent(FeatureAnalyticsEvents.nps.nps_closure_link_click, { link: href, link_text: label });
  openUrl(href);
}

/** The closing text of a feedback sheet. */
export function RenderClosure({ closureContent, employerType, closureLinks, iconUrl }: RenderClosureProps) {
  // Pieces carry no spacing of their own into the layout: each one is followed by a space below,
  // so 'Visit' and 'our page' read as 'Visit our page '. They have no id, hence their position
  // serves as key.
  const { heading, pieces } = closingTextOf(closureContent, closureLinks);
  return (
    <View accessibilityLiveRegion="polite" style={styles.closure}>
      {employerType === 'promoter' && <ServedPicture address={iconUrl} size={60} />}
      {heading && <AppTextView style={styles.heading}>{heading}</AppTextView>}
      <AppTextView style={styles.text}>
        {pieces.map(({ text, link }, position) =>
          link ? (
            <Fragment key={position}>
              <AppTextView accessibilityRole="link" style={styles.link} onPress={() => follow(link)}>
                {text}
              </AppTextView>{' '}
            </Fragment>
          ) : (
            `${text} `
          ),
        )}
      </AppTextView>
    </View>
  );
}

const styles = StyleSheet.create({
  closure: { alignItems: 'center', gap: 12, padding: 20 },
  heading: { fontSize: 18, fontWeight: '700', textAlign: 'center', color: Colors.greyText },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: Colors.greyText },
  link: { fontSize: 16, textDecorationLine: 'underline', color: Colors.primaryNew },
});
