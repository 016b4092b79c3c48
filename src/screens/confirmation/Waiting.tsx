/*
 * Tells the employer that the job post has been sent and that it is being compared, above a
 * spinner. ConfirmationFrame hands it to BaseViewNew as the loader. It takes no props and reads no
 * store, so it can render before any data exists.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

/** Loading view while the suggestions load. */
export const Waiting = () => (
  <View accessibilityLiveRegion="polite" style={styles.page}>
    <MaterialCommunityIcons name="check-circle" size={56} color={Colors.txt_green} />
    <AppTextView style={styles.title}>{AppStrings.job_post_sent}</AppTextView>
    <AppTextView style={styles.sentence}>{AppStrings.comparing_job_post}</AppTextView>
    <ActivityIndicator
      accessibilityLabel={AppStrings.loading}
      size="large"
      color={Colors.primary}
      style={styles.spinner}
    />
  </View>
);

/**
 * The width is capped at 400, which keeps the sentences compact on a tablet. At a width of 360,
 * the padding of 24 on both sides leaves 312 for the text.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', maxWidth: 400, paddingHorizontal: 24 },
  title: { marginTop: 16, fontSize: 20, fontWeight: 'bold', textAlign: 'center', color: Colors.text_dark },
  sentence: { marginTop: 8, fontSize: 16, lineHeight: 24, textAlign: 'center', color: Colors.text_dark },
  spinner: { marginTop: 24 },
});
