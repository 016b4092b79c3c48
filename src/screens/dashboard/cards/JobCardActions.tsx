/*
 * Draws the row of buttons at the bottom of a posted job's card and decides which of them the job
 * post gets. The state decides about the switch between active and inactive, `canBoost` about
 * "Boost", and the other two buttons are always there. Presses go to the handlers of the props,
 * except for "Boost", which calls the store directly. Action gives the buttons a common look and a
 * width that follows the font size.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { JOB_STATUS_ACTIVE, JOB_STATUS_DE_ACTIVE, JOB_STATUS_REJECTED_WALLET } from '@/stores/dashboard/jobStatus';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';
import type { JobItemProps } from '../types';
import { aboutJob } from './aboutJob';
import { mayActivate } from './mayActivate';

type JobCardActionsProps = Pick<
  JobItemProps,
  'item' | 'homeStore' | 'onActiveDeactivePress' | 'onShowRechargePopup' | 'onResponseClick' | 'onViewCandidatePress'
> & { canBoost: boolean };

/**
 * Compared exactly, including case: "active" gets the switch, "Active" doesn't.
 */
const STATES_WITH_SWITCH = [JOB_STATUS_ACTIVE, JOB_STATUS_DE_ACTIVE, JOB_STATUS_REJECTED_WALLET];

/** The buttons of a job post's card. They depend on its state. */
export const JobCardActions = observer(function JobCardActions({ item, homeStore, ...card }: JobCardActionsProps) {
  const { dashboard_verification_status: status = '' } = item;
  const about = aboutJob(item);
  const isActive = status === JOB_STATUS_ACTIVE;
  // Serves both directions of the switch. The handler gets the state before the press, so `false`
  // asks for activation. The configuration is read at the press, so a wallet that was recharged in
  // the meantime counts without a redraw.
  const activate = () => {
    if (mayActivate(item, homeStore.userConfig)) card.onActiveDeactivePress(isActive, item);
    else card.onShowRechargePopup(item);
  };
  return (
    <View style={styles.row}>
      {STATES_WITH_SWITCH.includes(status) && (
        <Action
          about={about}
          title={isActive ? AppStrings.deactivate_job : AppStrings.activate_job}
          onPress={activate}
        />
      )}
      {card.canBoost && <Action about={about} title="Boost" onPress={() => void homeStore.getBoostStatus(item.id)} />}
      <Action about={about} title={AppStrings.contacted} onPress={() => card.onResponseClick(item)} />
      <Action about={about} title={AppStrings.unlock_database} onPress={() => card.onViewCandidatePress(item)} />
    </View>
  );
});

interface ActionProps {
  about: ReturnType<typeof aboutJob>;
  title: string;
  onPress: () => void;
}

function Action({ about, title, onPress }: ActionProps) {
  // The basis grows with the font. A row of 340 px holds four buttons at scale 1 (4 × 73 + 3 gaps
  // = 295). At 1.3 they need about 383 px, so the fourth wraps, and `flexGrow` stretches it over
  // its line.
  const { fontScale } = useWindowDimensions();
  return (
    <Touchable about={about} style={[styles.action, { flexBasis: MIN_WIDTH * fontScale }]} onPress={onPress}>
      <AppTextView style={[styles.title, { fontSize: AppStrings.getLanguage() === 'en' ? 12 : 10 }]}>
        {title}
      </AppTextView>
    </Touchable>
  );
}

/**
 * Minimum width (px) of a button, in which the longest word fits. With a large font, the last button wraps to a second
 * line.
 */
const MIN_WIDTH = 73;

/**
 * Used for the top border and for the background behind the buttons, which have to match to look
 * like one grid.
 */
const LINE = '#D9D9D9';

const styles = StyleSheet.create({
  // The background shows through the gaps and so draws the lines between the buttons.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 1,
    borderTopWidth: 1,
    borderTopColor: LINE,
    backgroundColor: LINE,
  },
  action: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: 44,
    paddingHorizontal: 2,
    paddingVertical: 4,
    backgroundColor: Colors.white,
  },
  title: { textAlign: 'center', color: Colors.primary },
});
