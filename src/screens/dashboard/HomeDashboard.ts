/*
 * Adds to the shared dashboard what should happen when it opens, is first seen and gains focus.
 * Opening starts three tasks without waiting for them; the notification check and the flag read
 * store their answers only if the dashboard is still open by then. The top-up flag read there
 * later decides whether a rejection dialog offers a top-up. Which candidate screen opens depends
 * on the last digit of the employer's id.
 */
import { AppConstants } from '@/core/AppConstants';
import { codepushRestartConfig } from '@/core/codepushRestartConfig';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FLAGSMITH_FEATURES, initialiseFlagSmith, isFeatureEnabled } from '@/core/flags/FlagSmithSetup';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { shouldRequestNotificationPermission } from '@/core/notifications/permission';
import { LoginModel } from '@/core/session/LoginModel';
import { AppStrings } from '@/core/strings/AppStrings';
import { featureFlags } from '@/platform/featureFlags';
import type { ViewCandidatesParams } from '@/stores/candidates/routeParams';
import type { JobPostListItem } from '@/stores/dashboard/JobPostListItem';
import { Dashboard } from './Dashboard';
import { getRejectionMessage } from './dialogs/getRejectionMessage';

/**
 * Without a user id this gives 0, which ends in the digit 0 and counts as even below.
 */
const userId = () => LoginModel.data.userId || 0;

/**
 * Whether an experiment keeps this employer on the older screen for the candidates of a job post. The last digit of the
 * employer's id decides.
 */
function keepsCandidateScreen(): boolean {
  // The digits must be numbers, because includes does not match '3' with 3. With [3, 7], employer
  // 4213 stays on the older screen, as 4213 % 10 is 3. A missing config or one that is not an
  // array keeps nobody there.
  const digits = AppConstants.DATABASE_PAGE_EXPERIMENT_CONFIG?.control;
  return Array.isArray(digits) && digits.includes(userId() % 10);
}

/** The dashboard of all employers except those with the hired plan. */
export class HomeDashboard extends Dashboard {
  override open(): void {
    const { homeStore } = this;
    super.open();
    void homeStore.getDbMonetizeStatus();
    void this.askForNotifications();
    void this.readFlags();
  }

  override onFirstSeen(): void {
    super.onFirstSeen();
    void this.homeStore.handleNps();
    // Even ids report true, so employer 4213 reports false.
    AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_DASHBOARD_SCREEN, { draft_expt_enabled: userId() % 2 === 0 });
    // Works once: the flag skips a single tooltip check and is then reset, so the next dashboard
    // seen for the first time checks again.
    if (AppConstants.DONT_SHOW_TOOL_TIP) {
      this.homeStore.showToolTip = false;
      AppConstants.DONT_SHOW_TOOL_TIP = false;
    } else {
      void this.homeStore.checkToolTip();
    }
  }

  private async askForNotifications(): Promise<void> {
    const isDue = await shouldRequestNotificationPermission(true);
    // The dashboard may have closed during the wait, and a late answer must not bring up the
    // question then.
    if (this.isOpen) this.homeStore.showRequestNotificationPermission = isDue;
  }

  private async readFlags(): Promise<void> {
    if (!featureFlags.isStarted) await initialiseFlagSmith();
    // If either read fails, neither flag is stored and the support number is not set.
    const [isUpgradeRenewalEnabled, topUpEnabled] = await Promise.all([
      isFeatureEnabled(FLAGSMITH_FEATURES.CORPORATE_UPGRADE_RENEWAL),
      isFeatureEnabled(FLAGSMITH_FEATURES.TOP_UP),
    ]);
    if (!this.isOpen) return;
    this.homeStore.isUpgradeRenewalEnabled = isUpgradeRenewalEnabled;
    this.topUpEnabled = topUpEnabled;
    await this.setSupportNumber();
  }

  override onFocus(): Promise<void> {
    requestAnimationFrame(codepushRestartConfig.HOME_PAGE.onFocus);
    return super.onFocus();
  }

  protected openCandidates(item: JobPostListItem, tab: number, filter?: ViewCandidatesParams['params']): void {
    if (keepsCandidateScreen()) {
      this._openViewCandidates(RouteNames.ViewCandidates, item, tab, filter);
    } else {
      navigation.navigate(RouteNames.DatabasePage, { jobpost_id: item.id, tab });
    }
  }

  protected override reportActivation(id: number): void {
    super.reportActivation(id);
    AppAnalytics.trackSingularEvent(AnalyticsEvents.JOB_ACTIVATED, { job_id: id });
  }

  onReasonClick(item: JobPostListItem): void {
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_REJECTION_REASON);
    // Set before the message is built, since getRejectionMessage receives this dashboard. Each
    // click computes it anew, so a true left by an earlier job post does not linger.
    this.showTopUpOnRejectionModal =
      item.rejection_reason === AppConstants.CORPORATE_LIMIT_EXCEED_CHECK && this.topUpEnabled;
    this.homeStore.toggleReasonDialog(true, AppStrings.rejection_reason, getRejectionMessage(item, this));
  }
}
