/*
 * Shows a panel with a reminder and one button. A press is logged and then opens the given address
 * in a custom tab. The panel has no condition of its own, so its parent decides when it appears.
 */
import { Image, StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { openCustomTab } from '@/core/utility/outsideApps';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';

/** Asks for the company's documents. The button opens the web page to upload them. */
export function DocumentUploadSticky({ address }: { address?: string }) {
  const upload = () => {
    AppAnalytics.logEvent(AnalyticsEvents.CLICKED_ON_SUBMIT_DOCUMENTS_CTA);
    // The address is optional. Without one, the press is still logged but opens nothing.
    if (address) openCustomTab(address);
  };
  return (
    <View style={styles.panel}>
      <View style={styles.row}>
        <Image source={require('@/Assets/Images/document-missing.png')} resizeMode="contain" style={styles.picture} />
        <AppTextView style={styles.text}>Activate your job by submitting your documents</AppTextView>
      </View>
      <ButtonV2 type="primary" title="Submit Company Documents" width="100%" height={36} onPress={upload} />
    </View>
  );
}

/**
 * The padding leaves 300 of the panel's 320 for its content, which is also the width of the
 * button. Beside the picture of 44 and its margin of 10, the text gets 246 and wraps there because
 * of its flex.
 */
const styles = StyleSheet.create({
  panel: {
    alignSelf: 'center',
    width: 320,
    marginVertical: 10,
    padding: 10,
    borderRadius: 6,
    backgroundColor: Colors.dimYellow,
  },
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  picture: { width: 44, height: 44, marginRight: 10 },
  text: { flex: 1, fontSize: 13, color: Colors.text_dark },
});
