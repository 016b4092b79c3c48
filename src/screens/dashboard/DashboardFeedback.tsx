import { observer } from 'mobx-react-lite';
import { NPSFeedbackPopup } from '@/screens/feedback/NPSFeedbackPopup';
import { NPSV2 } from '@/screens/feedback/sheets';
import type { HomeStore } from '@/stores/dashboard/HomeStore';

interface DashboardFeedbackProps {
  homeStore: HomeStore;
  isHiredPlan?: boolean;
}

/** What a dashboard asks the employer. It stands beside the page: a half-given answer outlives a reload of the list. */
export const DashboardFeedback = observer(function DashboardFeedback({
  homeStore,
  isHiredPlan = false,
}: DashboardFeedbackProps) {
  const { npsEvent, showNPSv2, npsData, showNpsFeedback, showRequestNotificationPermission } = homeStore;
  const closeQuestions = () => {
    homeStore.showNPSv2 = false;
    homeStore.npsEvent = null;
  };
  // There the rating waits until the employer has read what has happened.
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
    </>
  );
});
