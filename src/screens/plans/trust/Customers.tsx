/*
 * Draws a titled grid of employer logos from content that `useDailyContent` supplies, and draws
 * nothing while there is no list.
 */
import { StyleSheet, View } from 'react-native';
import { zentroviaCustomers } from '@/api/staticContent';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { ServedPicture } from '@/ui/icons/ServedPicture';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { useDailyContent } from './useDailyContent';

/** Logos of well-known employers. */
export function Customers() {
  // The hook gets the name of the content, its source and the event that belongs to this section.
  const content = useDailyContent(
    'zentrovia-customers',
    zentroviaCustomers,
    FeatureAnalyticsEvents.pricing.customers_section_shown,
  );
  // Leaves out the heading as well, so no empty section shows. An empty list does pass this check.
  if (!content?.customers) return null;
  // The position serves as key, so the same address may occur twice.
  return (
    <View style={styles.section}>
      <AppTextView accessibilityRole="header" style={styles.title}>
        Hiring for Top Employers
      </AppTextView>
      <View style={styles.logos}>
        {content.customers.map((logo, position) => (
          <View key={position} style={styles.logo}>
            <ServedPicture address={logo} size={100} />
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * At half the width each, logos wrap two to a row; five of them take three rows.
 */
const styles = StyleSheet.create({
  section: { marginTop: 24, marginHorizontal: 20 },
  title: { marginBottom: 12, fontSize: 20, fontWeight: 'bold', textAlign: 'center', color: Colors.greyNew },
  logos: { flexDirection: 'row', flexWrap: 'wrap', borderRadius: 10, backgroundColor: Colors.white },
  logo: { alignItems: 'center', width: '50%', paddingVertical: 8 },
});
