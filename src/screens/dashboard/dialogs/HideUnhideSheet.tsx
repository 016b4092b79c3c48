/*
 * Offers the entries of `_hideUnHideArray` and acts by the `visibility` of the tapped job post. A
 * hidden one is unhidden at once, otherwise the sheet gives way to `HideJobAlert`.
 */
import { observer } from 'mobx-react-lite';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { AppStrings } from '@/core/strings/AppStrings';
import { MoreBottomSheet } from '@/ui/widgets/MoreBottomSheet';
import type { DashboardDialogsProps } from '../types';

/** Sheet to hide or unhide a job post. Hiding needs another confirmation. */
export const HideUnhideSheet = observer(function HideUnhideSheet({ homeStore, dashboard }: DashboardDialogsProps) {
  const close = () => homeStore.toggleHideUnhideSheet(false);
  // Ignores which entry was chosen, as the model alone decides.
  const choose = () => {
    close();
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_HIDE_JOB);
    const job = dashboard._model;
    // Only exactly 0 counts as hidden. A missing `visibility` leads to the confirmation.
    if (job?.visibility === 0) void homeStore.callUnHideJobAPI(job.id);
    else homeStore.toggleHideAlert(true);
  };
  return (
    <MoreBottomSheet
      header={AppStrings.select}
      data={dashboard._hideUnHideArray}
      onApplyClick={choose}
      onRequestClose={close}
    />
  );
});
