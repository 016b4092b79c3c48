import { observer } from 'mobx-react-lite';
import { NPSFeedbackPopup } from '@/screens/feedback/NPSFeedbackPopup';
import { NPSV2 } from '@/screens/feedback/sheets';
import type { HomeStore } from '@/stores/dashboard/HomeStore';
import { SupportForm } from './refunds/SupportForm';

interface DashboardFeedbackProps {
  homeStore: HomeStore;
  isHiredPlan?: boolean;
}

/**
 * The surveys and the refund form of a dashboard. They are outside the page frame, so that reloading the list doesn't
 * reset an unfinished answer.
 */
export const DashboardFeedback = observer(function DashboardFeedback({
  homeStore,
  isHiredPlan = false,
}: DashboardFeedbackProps) {
  const { npsEvent, showNPSv2, npsData, showNpsFeedback, showRequestNotificationPermission, refundForm } = homeStore;
  const closeQuestions = () => {
    homeStore.showNPSv2 = false;
    homeStore.npsEvent = null;
  };
  // On the dashboard of the hired plan, the rating waits until these dialogs are closed.
  const isLater =
    isHiredPlan &&
    (homeStore.showReasonDialog || homeStore.showUpdateDialog || homeStore.showActiveJobPostMessagePopup);
  return (
    <>
      {showNPSv2 && npsEvent && (
        <NPSV2
          key={npsEvent}
          action={npsEvent}
          waits={showRequestNotificationPermission && !isHiredPlan}
          onClose={closeQuestions}
        />
      )}
      {showNpsFeedback && !isLater && (
        <NPSFeedbackPopup showClose npsData={npsData} onRequestClose={() => homeStore.setNpsValue(false)} />
      )}
      {refundForm && (
        <SupportForm
          {...refundForm}
          closeBottomSheet={() => {
            homeStore.refundForm = null;
          }}
          removeRefundCTA={() => {
            homeStore.refundFeatureEnabled = false;
          }}
        />
      )}
    </>
  );
});
