/*
 * Draws the progress through three steps as a tick, a filled circle and a pale circle joined by
 * lines, with room for more content below. The steps are fixed, so the header takes no state.
 * Screen readers get the whole row as a single header.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ShadowCard } from '@/ui/widgets/ShadowCard';

/**
 * A numbered circle; its colour alone tells the current step from a later one.
 */
const Step = ({ number, color }: { number: string; color: string }) => (
  <View style={[styles.circle, { backgroundColor: color }]}>
    <AppTextView style={styles.number}>{number}</AppTextView>
  </View>
);

/** Progress bar: the job post is done, this page is step 2 of 3. */
export const StepHeader = ({ children }: { children?: ReactNode }) => (
  <ShadowCard style={styles.card}>
    <View accessible accessibilityRole="header" accessibilityLabel="Step 2 of 3" style={styles.steps}>
      <MaterialCommunityIcons name="check-circle" size={34} color={Colors.primary} />
      <View style={[styles.line, { backgroundColor: Colors.primary }]} />
      <Step number="2" color={Colors.primary} />
      <View style={styles.line} />
      <Step number="3" color={Colors.unlock_bg} />
    </View>
    {children}
  </ShadowCard>
);

/**
 * The zIndex lifts the card above the scroll area that follows it in the frame, so that its shadow
 * isn't painted over. A line is grey by default, and the finished one overrides the colour.
 */
const styles = StyleSheet.create({
  card: { zIndex: 1, alignItems: 'center', padding: 12, backgroundColor: Colors.white },
  steps: { flexDirection: 'row', alignItems: 'center' },
  line: { width: 60, height: 2, backgroundColor: Colors.light_grey_bg_2 },
  circle: { alignItems: 'center', justifyContent: 'center', width: 30, height: 30, borderRadius: 15 },
  number: { fontWeight: 'bold', color: Colors.white },
});
