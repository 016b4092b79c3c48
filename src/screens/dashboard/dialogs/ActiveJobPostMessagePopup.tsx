/*
 * On mount, hands the outcome to `ActivateDeactivateaStore` and logs the feedback event if asked
 * to. After an activation, a window then stays until the cross or OK calls `onCrossClick`. After a
 * deactivation nothing is rendered, and the component calls `onCrossClick` itself so that the
 * parent drops it again.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { ActivateDeactivateaStore } from '@/stores/dashboard/ActivateDeactivateaStore';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { SvgIcon } from '@/ui/icons/SvgIconIndex';
import { Colors } from '@/ui/theme/Colors';
import { column } from '@/ui/theme/column';
import { useOnMount } from '@/ui/useOnMount';
import { AppButtonSmall } from '@/ui/widgets/AppButtonSmall';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { CloseButton } from '@/ui/widgets/CloseButton';
import { ModalWindow } from '@/ui/widgets/ModalWindow';
import { UnorderedListComponent } from '@/ui/widgets/UnorderedListComponent';

interface ActiveJobPostMessagePopupProps {
  /** Whether the job post was activated. After a deactivation, nothing is shown. */
  isActivation: boolean;
  /** The phone number that candidates will call. */
  message?: string;
  /**
   * Decides only whether the feedback event is logged on mount. The window looks the same either
   * way.
   */
  showFeedback: boolean;
  jobPostId: number | '';
  /**
   * Has to make the parent stop rendering this component, which keeps no open or closed state of
   * its own.
   */
  onCrossClick: () => void;
}

const Point = ({ children }: { children: ReactNode }) => (
  <UnorderedListComponent>
    <AppTextView>{children}</AppTextView>
  </UnorderedListComponent>
);

/** Tells what happens after an activation. After a deactivation, there is a survey instead of this dialog. */
export const ActiveJobPostMessagePopup = observer(function ActiveJobPostMessagePopup({
  isActivation,
  message = '',
  showFeedback,
  jobPostId,
  onCrossClick,
}: ActiveJobPostMessagePopupProps) {
  const adStore = useStore(ActivateDeactivateaStore);
  // Read from the store and not passed as a prop. As the component is an observer, lines that
  // arrive while the window is open are added to it.
  const { postActiveJobPostPopupMessages } = useStore(HomeStore);
  useOnMount(() => {
    // The reset has to come before `setData`, or it could clear the values that were just set.
    adStore.resetValues();
    adStore.setData(isActivation, jobPostId);
    if (showFeedback) {
      AppAnalytics.logEvent(
        isActivation ? AnalyticsEvents.ACTIVATE_FEEDBACK_SHOWN : AnalyticsEvents.DEACTIVATE_FEEDBACK_SHOWN,
      );
    }
    // Closed at once, since there is nothing to see. Otherwise the event would be logged again on each mount.
    if (!isActivation) onCrossClick();
  });
  // Comes after the hooks, since React needs the same hooks in the same order on each render.
  if (!isActivation) return null;
  return (
    <ModalWindow animationType="fade">
      <View style={[column, styles.card]}>
        <CloseButton style={styles.cross} onPress={onCrossClick} />
        <SvgIcon name="ic_payment_success" size={40} color={Colors.yellow_job_active} style={styles.tick} />
        <Point>{AppStrings.job_post_sent_for_ac}</Point>
        <Point>
          {AppStrings.you_will_start_getting_calls_on} <AppTextView style={styles.number}>{message}</AppTextView>
        </Point>
        {postActiveJobPostPopupMessages?.map((text, index) => (
          <Point key={index}>{text}</Point>
        ))}
        <AppButtonSmall title="OK" isDisabled={false} onPress={onCrossClick} />
      </View>
    </ModalWindow>
  );
});

const styles = StyleSheet.create({
  card: { paddingBottom: 15, backgroundColor: Colors.white },
  cross: { alignSelf: 'flex-end' },
  tick: { marginBottom: 15, textAlign: 'center' },
  number: { textDecorationLine: 'underline' },
});
