import { StyleSheet } from 'react-native';
import { callToNumber } from '@/core/utility/outsideApps';
import type { JobPostListItem } from '@/stores/dashboard/JobPostListItem';
import { ViewUtility } from '@/ui/richText/ViewUtility';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

/** Returns a component with the reason why a job post was rejected. Tagged parts of the text are phone numbers. */
export const rejectionReason = (item: JobPostListItem) => () => (
  <AppTextView style={styles.text}>
    {ViewUtility.getFormattedHTML(item.rejection_reason_text).map(({ type, value }, position) =>
      type === 'NORMAL' ? (
        value
      ) : (
        <AppTextView key={position} accessibilityRole="link" style={styles.number} onPress={() => callToNumber(value)}>
          {value}
        </AppTextView>
      ),
    )}
  </AppTextView>
);

const styles = StyleSheet.create({
  text: { marginTop: 10, marginHorizontal: 20, fontSize: 13 },
  number: { fontSize: 13, textDecorationLine: 'underline', color: Colors.primary },
});
