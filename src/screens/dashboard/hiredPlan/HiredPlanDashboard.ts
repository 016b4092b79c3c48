import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { RouteNames } from '@/core/navigation/RouteNames';
import { getStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import type { ViewCandidatesParams } from '@/stores/candidates/routeParams';
import type { JobPostListItem } from '@/stores/dashboard/JobPostListItem';
import { SupportChatStore } from '@/stores/help/SupportChatStore';
import { Dashboard } from '../Dashboard';
import { rejectionReason } from './rejectionReason';

/** The dashboard of employers to whom the hired plan applies, whether or not they have bought it. */
export class HiredPlanDashboard extends Dashboard {
  override open(): void {
    super.open();
    void getStore(SupportChatStore).getFreshworksConfig();
    void this.setSupportNumber();
  }

  override greet(): void {
    super.greet();
    AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_DASHBOARD_SCREEN);
    void this.homeStore.checkToolTip();
  }

  protected openCandidates(item: JobPostListItem, tab: number, filter?: ViewCandidatesParams['params']): void {
    this._openViewCandidates(RouteNames.HiredPlanViewCandidatesNew, item, tab, filter);
  }

  onReasonClick(item: JobPostListItem): void {
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_REJECTION_REASON);
    this.homeStore.toggleReasonDialog(true, AppStrings.rejection_reason, rejectionReason(item));
  }
}
