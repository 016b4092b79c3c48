/*
 * Asks whether to hide the job post in `homeStore.choosePlanFriction`. That field is both the data
 * and the open state: an empty `draftId` means closed, and both answers end by writing the empty
 * value back.
 */
import { observer } from 'mobx-react-lite';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { DraftFriction } from '../cards/DraftFriction';
import type { DashboardDialogsProps } from '../types';

/** Hides a job post that needs a plan, after a confirmation. */
export const ChoosePlanFriction = observer(function ChoosePlanFriction({
  homeStore,
}: Pick<DashboardDialogsProps, 'homeStore'>) {
  const { jobTitle, draftId } = homeStore.choosePlanFriction;
  if (draftId === '') return null;
  const close = () => {
    homeStore.choosePlanFriction = { jobTitle: '', draftId: '' };
  };
  const keep = () => {
    AppAnalytics.logEvent(AnalyticsEvents.CANCEL_CHOOSE_PLAN_FRICTION, { draftId });
    close();
  };
  const hide = () => {
    // Not awaited, so the dialog closes at once. Id and title were read during the render, so
    // clearing the field doesn't change them.
    void homeStore.callHideJobById(draftId, jobTitle);
    AppAnalytics.logEvent(AnalyticsEvents.DELETE_CHOOSE_PLAN_DRAFT);
    close();
  };
  return <DraftFriction jobTitle={jobTitle} primaryClick={keep} secondaryClick={hide} />;
});
