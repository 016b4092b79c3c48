/*
 * Shows a message in small text and marks it as a live region, so that screen readers can announce
 * changes. An empty message still takes up the margins, so `Chips` leaves the component out then.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';

/** The error message below a form field. */
export function ErrorText({ errorText = '', bottomMargin = 0 }: { errorText?: string; bottomMargin?: number }) {
  return (
    <View accessibilityLiveRegion="polite" style={[styles.box, { marginBottom: bottomMargin }]}>
      <AppTextView style={styles.text}>{errorText}</AppTextView>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'flex-start', marginTop: 5 },
  text: { paddingRight: 5, fontSize: 12, color: Colors.error_red },
});
