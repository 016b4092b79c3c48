import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { JOB_STATUS_ACTIVE, JOB_STATUS_DE_ACTIVE, JOB_STATUS_REJECTED_WALLET } from '@/stores/dashboard/jobStatus';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';
import type { JobItemProps } from '../types';
import { mayActivate } from './mayActivate';

type JobCardActionsProps = Pick<
  JobItemProps,
  'item' | 'homeStore' | 'onActiveDeactivePress' | 'onShowRechargePopup' | 'onResponseClick' | 'onViewCandidatePress'
> & { canBoost: boolean };

const SWITCHED = [JOB_STATUS_ACTIVE, JOB_STATUS_DE_ACTIVE, JOB_STATUS_REJECTED_WALLET];

/** What can be done with a job post in its state. */
export const JobCardActions = observer(function JobCardActions({ item, homeStore, ...card }: JobCardActionsProps) {
  const { dashboard_verification_status: status = '' } = item;
  const isActive = status === JOB_STATUS_ACTIVE;
  const activate = () => {
    if (mayActivate(item, homeStore.userConfig)) card.onActiveDeactivePress(isActive, item);
    else card.onShowRechargePopup(item);
  };
  return (
    <View style={styles.row}>
      {SWITCHED.includes(status) && (
        <Action title={isActive ? AppStrings.deactivate_job : AppStrings.activate_job} onPress={activate} />
      )}
      {card.canBoost && <Action title="Boost" onPress={() => void homeStore.getBoostStatus(item.id)} />}
      <Action title={AppStrings.contacted} onPress={() => card.onResponseClick(item)} />
      <Action title={AppStrings.unlock_database} onPress={() => card.onViewCandidatePress(item)} />
    </View>
  );
});

const Action = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Touchable style={styles.action} onPress={onPress}>
    <AppTextView style={[styles.title, { fontSize: AppStrings.getLanguage() === 'en' ? 12 : 10 }]}>{title}</AppTextView>
  </Touchable>
);

const LINE = '#D9D9D9';

const styles = StyleSheet.create({
  // What shows between the actions are the lines.
  row: { flexDirection: 'row', gap: 1, borderTopWidth: 1, borderTopColor: LINE, backgroundColor: LINE },
  action: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: 40,
    paddingHorizontal: 2,
    paddingVertical: 4,
    backgroundColor: Colors.white,
  },
  title: { textAlign: 'center', color: Colors.primary },
});
