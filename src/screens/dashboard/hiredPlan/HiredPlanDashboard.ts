/*
 * Adapts the shared Dashboard to the hired plan. It adds the support number on opening and an
 * event and tooltip check on first sight, and supplies its own candidate screen and rejection
 * dialog.
 */
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { RouteNames } from '@/core/navigation/RouteNames';
import { AppStrings } from '@/core/strings/AppStrings';
import type { ViewCandidatesParams } from '@/stores/candidates/routeParams';
import type { JobPostListItem } from '@/stores/dashboard/JobPostListItem';
import { Dashboard } from '../Dashboard';
import { rejectionReason } from './rejectionReason';

/** The dashboard of employers who are offered the hired plan or have bought it. */
export class HiredPlanDashboard extends Dashboard {
  override open(): void {
    super.open();
    // Not awaited, so opening doesn't wait for the number.
    void this.setSupportNumber();
  }

  override onFirstSeen(): void {
    super.onFirstSeen();
    AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_DASHBOARD_SCREEN);
    void this.homeStore.checkToolTip();
  }

  /**
   * Only the route is chosen here. The tab ends up as the page among the route's parameters.
   */
  protected openCandidates(item: JobPostListItem, tab: number, filter?: ViewCandidatesParams['params']): void {
    this._openViewCandidates(RouteNames.HiredPlanViewCandidatesNew, item, tab, filter);
  }

  onReasonClick(item: JobPostListItem): void {
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_REJECTION_REASON);
    // The dialog gets a component and not a text, because the reason may contain phone links.
    this.homeStore.toggleReasonDialog(true, AppStrings.rejection_reason, rejectionReason(item));
  }
}
