/*
 * Turns the flags and data of `homeStore` into dialogs. As an observer it renders again when one
 * of them changes, and the handlers close a dialog by writing its flag back. Details of the tapped
 * job post come in through `dashboard`. The dialogs aren't independent: the one about a rejection
 * holds back the reason, the update and the video, and the update also waits for the reason.
 */
import { observer } from 'mobx-react-lite';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import type { JobFilterOption } from '@/stores/dashboard/JobPostListItem';
import { ContactusBottomSheet } from '@/ui/widgets/ContactusBottomSheet';
import { LearningVideo } from '@/ui/widgets/LearningVideo';
import type { DashboardDialogsProps } from '../types';
import { BoostPopup } from '../widgets/BoostPopup';
import { CommonDialog } from '../widgets/CommonDialog';
import { JobFilterNew } from '../widgets/JobFilterNew';
import { ActivateDeactivateDialog } from './ActivateDeactivateDialog';
import { ActiveJobPostMessagePopup } from './ActiveJobPostMessagePopup';
import { ChoosePlanFriction } from './ChoosePlanFriction';
import { CorporateExpiryDialog } from './CorporateExpiryDialog';
import { HideJobAlert } from './HideJobAlert';
import { HideUnhideSheet } from './HideUnhideSheet';
import { LowBalanceRejectDialog } from './LowBalanceRejectDialog';
import { ReasonDialog } from './ReasonDialog';

/** All dialogs and sheets of a dashboard. Each is opened by a field of the store. The last one opened lies on top. */
export const DashboardDialogs = observer(function DashboardDialogs(props: DashboardDialogsProps) {
  // The default applies only here. `{...props}` passes on the original props, so `isHiredPlan` can
  // still be undefined in a dialog, which may therefore test it only for truthiness.
  const { homeStore, dashboard, isHiredPlan = false } = props;
  // The dashboard of the hired plan has no `LowBalanceRejectDialog`, so the other dialogs don't wait for it there.
  const isRejectionShown = !isHiredPlan && homeStore.show_rejection_modal;

  // Closes the sheet first and doesn't await the request, so the sheet is gone while that runs.
  const applyFilter = (option: JobFilterOption) => {
    homeStore.toggleFilter(false);
    void homeStore.applyFilter(option);
  };
  const resetFilter = () => {
    homeStore.toggleFilter(false);
    void homeStore.applyFilter(null, true);
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_RESET_ON_DASHBOARD_FILTER);
  };
  const closeFilter = () => {
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_CLOSE_FILTER_DASHBOARD);
    homeStore.toggleFilter(false);
  };
  const closeUpdate = () => {
    homeStore.showUpdateDialog = false;
  };
  // Clears the data along with the flag, so no old `boostData` is left in the store after the
  // popup is closed.
  const closeBoost = () => {
    homeStore.boostData = null;
    homeStore.showBoostDialogue = false;
  };
  // Shared by both ways to close the video. Only a tap on the cross is logged, not a video that
  // has played to its end.
  const endVideo = () => {
    homeStore.showVideoDialog = false;
  };
  const closeVideo = () => {
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_DASHBOARD_VIDEO_CLOSE);
    endVideo();
  };
  const closeSupport = () => {
    homeStore.showSupport = false;
  };

  // All but `ChoosePlanFriction` are mounted only while they are open, so mount effects run again
  // on each opening, as `ActiveJobPostMessagePopup` needs. `ChoosePlanFriction` stays mounted and
  // checks its own `draftId`. If `show_rejection_modal` and `showReasonDialog` are both true, only
  // the rejection appears, but with the hired plan only the reason does.
  return (
    <>
      {homeStore.showHideUnhideSheet && <HideUnhideSheet {...props} />}
      {homeStore.showActivateDeactivateAlert && <ActivateDeactivateDialog {...props} />}
      {homeStore.showFilter && (
        <JobFilterNew
          data={homeStore.filterData}
          onApplyClick={applyFilter}
          onResetClick={resetFilter}
          onRequestClose={closeFilter}
        />
      )}
      {homeStore.showHideJobAlert && <HideJobAlert {...props} />}
      {homeStore.showReasonDialog && !isRejectionShown && <ReasonDialog {...props} />}
      {homeStore.showActiveJobPostMessagePopup && (
        <ActiveJobPostMessagePopup
          isActivation={homeStore.hasActivated}
          message={homeStore.activeJobPostMessageMessage}
          showFeedback={homeStore.show_feedback}
          jobPostId={dashboard._jobId}
          onCrossClick={() => homeStore.toggleActiveJobPostMessagePopup(false)}
        />
      )}
      {/* `showReasonDialog` is null until the first list has loaded. Before that, nobody knows which dialogs are due. */}
      {homeStore.showUpdateDialog && homeStore.showReasonDialog === false && !isRejectionShown && (
        <CommonDialog data={homeStore.updateDialogResponse} onCrossClick={closeUpdate} />
      )}
      {isRejectionShown && <LowBalanceRejectDialog homeStore={homeStore} />}
      {homeStore.showBoostDialogue && <BoostPopup onRequestClose={closeBoost} onPress={homeStore.handleBoost} />}
      {!isHiredPlan && homeStore.showVideoDialog && !isRejectionShown && (
        <LearningVideo onCrossClick={closeVideo} onEnd={endVideo} />
      )}
      {homeStore.showCorporateExipryDialog && <CorporateExpiryDialog homeStore={homeStore} />}
      <ChoosePlanFriction homeStore={homeStore} />
      {!isHiredPlan && homeStore.showSupport && <ContactusBottomSheet source="home screen" close={closeSupport} />}
    </>
  );
});
