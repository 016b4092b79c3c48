/*
 * Renders the confirmation for one job post and words it by `_isActive`: an active one is about to
 * be deactivated, any other activated. YES runs the handler from the dashboard state, while the
 * cross only takes back the flag in the store. Only a deactivation has a message, and that depends
 * on the age of the job post.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DateTimeUtility } from '@/core/utility/DateTimeUtility';
import { Colors } from '@/ui/theme/Colors';
import { AlertHelperBox } from '@/ui/widgets/AlertHelperBox';
import { AppTextView } from '@/ui/widgets/AppTextView';
import type { DashboardDialogsProps, DashboardState } from '../types';
import { IconLine } from '../widgets/IconLine';

/** Asks for confirmation before a job post is activated or deactivated. */
export const ActivateDeactivateDialog = observer(function ActivateDeactivateDialog({
  homeStore,
  dashboard,
}: DashboardDialogsProps) {
  const { _isActive, _jobTitle } = dashboard;
  return (
    <AlertHelperBox
      isCrossVisible
      title={`Are you sure you want to ${_isActive ? 'Deactivate' : 'Activate'}\n${_jobTitle}?`}
      titleStyle={styles.title}
      message={_isActive ? () => <Consequences dashboard={dashboard} /> : undefined}
      onCrossClick={() => homeStore.toggleActivateDeactivateAlert(false)}
      onPositiveButtonClicked={dashboard._activateDeactiveJob}
    />
  );
});

/** Tells what a deactivation means. On the first two days, suggests waiting instead. */
function Consequences({ dashboard: { _model, _count } }: { dashboard: DashboardState }) {
  // An unknown age counts as 0 days, so such a job post gets the hint and not the consequences.
  const age = DateTimeUtility.getDaysDiff(_model?.created_at) ?? 0;
  if (age <= 1) {
    return <AppTextView style={styles.hint}>Most of our users complete their hiring in 3 days.</AppTextView>;
  }
  // The line about the database is left out for a count of 0. `Boolean` is needed because a bare 0
  // would be rendered, and React Native accepts text only inside a text component.
  return (
    <View style={styles.lines}>
      <IconLine icon="eye-off">This job won&apos;t be visible to candidates</IconLine>
      <IconLine icon="phone-off">You will not receive any further calls from candidates</IconLine>
      {Boolean(_count) && (
        <IconLine icon="database">You can still access Database to unlock from {_count} matching candidates</IconLine>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { fontWeight: '700' },
  hint: { marginTop: 12, marginHorizontal: 20, textAlign: 'center', color: Colors.text_light_grey },
  lines: { marginHorizontal: 20 },
});
