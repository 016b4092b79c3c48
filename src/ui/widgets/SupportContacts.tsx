/*
 * Lists the ways to reach support, one line each, from a small table of label, value and optional
 * action. The action decides whether a value is a link: role, spoken label, underline and tap
 * handler all depend on `use`, and a line without it is plain text.
 */
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { callToNumber, openEmail } from '@/core/utility/outsideApps';
import { Settings } from '@/settings';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';

interface SupportContactsProps {
  /** Name of the page in the analytics events. */
  source: string;
  /** "" while it is loading. */
  supportNumber: string;
}

/** Phone number, email address and hours of the support desk. Number and address are links. */
export function SupportContacts({ source, supportNumber }: SupportContactsProps) {
  const call = () => {
    // Logged before the other app is asked to open, so the event counts taps, not calls that were
    // made.
    AppAnalytics.logEvent(AnalyticsEvents.CONTACT_US_CALL, { source });
    callToNumber(supportNumber);
  };
  const write = () => {
    AppAnalytics.logEvent(AnalyticsEvents.CONTACT_US_EMAIL, { source });
    openEmail(Settings.SUPPORT_EMAIL);
  };
  // While the number is still loading, its line has no action, so a tap can't start a call without
  // a number.
  const lines = [
    { label: 'Call :', value: supportNumber, use: supportNumber ? call : undefined },
    { label: 'Email :', value: Settings.SUPPORT_EMAIL, use: write },
    { label: 'Timings :', value: '9AM - 9PM, Monday to Friday' },
  ];
  // The labels serve as keys and must therefore stay unique.
  return lines.map(({ label, value, use }) => (
    <View key={label} style={styles.line}>
      <AppTextView style={styles.label}>{label}</AppTextView>
      <AppTextView
        accessibilityRole={use && 'link'}
        accessibilityLabel={use && `${label} ${value}`}
        style={use && styles.link}
        onPress={use}
      >
        {value}
      </AppTextView>
    </View>
  ));
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 24 },
  label: { flexShrink: 0, marginRight: 6, color: '#a2a2a5' },
  // Makes the tap area high enough.
  link: { paddingVertical: 13, color: Colors.primaryNew, textDecorationLine: 'underline' },
});
