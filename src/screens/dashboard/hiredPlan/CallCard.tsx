/*
 * Shows employers with the hired plan how to reach the support desk, with a number that dials when
 * pressed. Whether the card appears depends on the root store, and the number comes from the
 * dashboard.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { _rootStore } from '@/core/stores/rootStore';
import { callToNumber } from '@/core/utility/outsideApps';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import type { HiredPlanDashboard } from './HiredPlanDashboard';

/** Phone number of the support desk, through which employers with the hired plan hire. */
export const CallCard = observer(function CallCard({ dashboard }: { dashboard: HiredPlanDashboard }) {
  // Kept in a constant so that the check for a number below also holds inside the press handler.
  const { supportNumber: number } = dashboard;
  // The card hides itself until the plan is bought, so the screen can include it without a
  // condition.
  if (!_rootStore.isHiredPlanBought) return null;
  // The sentence is drawn even before the number is known; the link joins it later.
  return (
    <View style={styles.card}>
      <AppTextView style={styles.line}>To get direct hires,</AppTextView>
      <AppTextView style={[styles.line, styles.bold]}>
        {' call us on '}
        {number && (
          <AppTextView accessibilityRole="link" style={styles.number} onPress={() => callToNumber(number)}>
            {number}
          </AppTextView>
        )}
      </AppTextView>
      <AppTextView style={styles.line}>(Available between Monday-Saturday)</AppTextView>
    </View>
  );
});

const styles = StyleSheet.create({
  card: { gap: 2, paddingHorizontal: 12, paddingVertical: 10, backgroundColor: Colors.white },
  line: { fontSize: 13, textAlign: 'center' },
  bold: { fontWeight: '700' },
  number: { fontSize: 13, fontWeight: '700', textDecorationLine: 'underline', color: Colors.primary },
});
