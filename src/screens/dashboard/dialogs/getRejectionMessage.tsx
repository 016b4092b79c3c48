/*
 * Turns the rejection code of a job post into the content of a message. Codes that match
 * AppConstants give a fixed text followed by a phone link and an email link; every other code
 * falls back to the text that came with the post. The result is therefore either a string or a
 * component, and a caller has to handle both.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { callToNumber, openEmail } from '@/core/utility/outsideApps';
import { Settings } from '@/settings';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import type { DashboardState, GetRejectionMessage } from '../types';

const CONSULTANCY =
  'Our system detected your company as consultancy. Consultancies are not allowed on our platform. Contact Support at';
const LOW_BALANCE =
  'Your account balance is low. To activate this job post, take a Paid Plan or add money to Wallet. Contact Support at';

const reasonFor = (code = '') => {
  if (AppConstants.CONSULTANCY_REJECTED.includes(code)) return CONSULTANCY;
  return code === AppConstants.LOW_WALLET_BALANCE ? LOW_BALANCE : undefined;
};

/** Returns why a job post was rejected. For some reasons, this is the app's own text with links to the support desk. */
export const getRejectionMessage: GetRejectionMessage = (item, dashboard) => {
  const reason = reasonFor(item?.rejection_reason);
  // A missing item or a missing text still gives a string, so the caller never gets undefined.
  if (!reason) return item?.rejection_reason_text ?? '';
  // Returns a component and not an element, so the support number is read when the message is
  // drawn, not when the reason is looked up.
  return () => <ReasonWithContacts reason={reason} dashboard={dashboard} />;
};

interface ReasonWithContactsProps {
  reason: string;
  dashboard: Pick<DashboardState, 'supportNumber'>;
}

const writeEmail = () => {
  AppAnalytics.logEvent(AnalyticsEvents.CONTACT_US_EMAIL_POST_JOB_REJECTION);
  openEmail(Settings.SUPPORT_EMAIL);
};

const ReasonWithContacts = observer(function ReasonWithContacts({ reason, dashboard }: ReasonWithContactsProps) {
  // With || an empty number falls back to the default, just as a missing one does. The observer
  // reads it while rendering, so the link can follow a number that arrives later.
  const number = dashboard.supportNumber || AppConstants.SUPPORT_CONTACT_NUMBER_DEFAULT;
  const call = () => {
    // Logged before the call, because dialling leaves the app.
    AppAnalytics.logEvent(AnalyticsEvents.CONTACT_US_CALL_POST_JOB_REJECTION);
    callToNumber(number);
  };
  return (
    <AppTextView style={styles.text}>
      {reason}
      {'  '}
      <AppTextView accessibilityRole="link" style={styles.link} onPress={call}>
        {number}
      </AppTextView>
      {' or  '}
      <AppTextView accessibilityRole="link" style={styles.link} onPress={writeEmail}>
        {Settings.SUPPORT_EMAIL}
      </AppTextView>{' '}
      if this is a mistake.
    </AppTextView>
  );
});

const styles = StyleSheet.create({
  text: { marginTop: 10, marginHorizontal: 20, fontSize: 13 },
  link: { fontSize: 13, textDecorationLine: 'underline', color: Colors.primary },
});
