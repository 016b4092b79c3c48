import { when } from 'mobx';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { openPricing } from '@/core/navigation/openPricing';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { StackParams } from '@/core/navigation/routeParams';
import { showWait } from '@/core/navigation/showWait';
import { storageKeys } from '@/core/session/keys';
import { showToast } from '@/core/showToast';
import { bindActions } from '@/core/stores/bindActions';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { getPaymentMethod, salaryRange } from '@/core/utility/amounts';
import { captureException } from '@/platform/crashReports';
import { storage } from '@/platform/storage';
import type { ViewCandidatesParams } from '@/stores/candidates/routeParams';
import { ordersInDoubt } from '@/stores/checkout/ordersInDoubt';
import { hasPaid } from '@/stores/checkout/orderStatus';
import type { HomeStore } from '@/stores/dashboard/HomeStore';
import { type JobPostListItem, keyOf } from '@/stores/dashboard/JobPostListItem';
import type { CardActions, DashboardState } from './types';

/** Positions of the tabs on the screen with a job post's candidates. */
const RESPONSES = 0;
const DATABASE = 1;

/** Handles the taps on a dashboard's cards, and keeps the job post that was tapped last for the dialogs. */
export abstract class CardTaps implements CardActions, DashboardState {
  _model: JobPostListItem | undefined = undefined;
  _isActive = false;
  _hideUnHideArray = [{ title: AppStrings.hide_job, isSelected: false }];
  supportNumber: string | null = null;
  topUpEnabled = false;
  showTopUpOnRejectionModal = false;
  /** Whether the dashboard is still open. Checked after each wait. */
  protected isOpen = false;
  /** Whether neither another tab nor another screen covers the dashboard. */
  isInFront = true;

  constructor(readonly homeStore: HomeStore) {
    observeFields(this, { homeStore: false });
    bindActions(this);
  }

  get _jobId() {
    return this._model?.id ?? '';
  }

  get _jobTitle() {
    return this._model?.job_title ?? '';
  }

  get _count() {
    return this._model?.no_of_matched_candidates ?? '';
  }

  /** Opens the candidates of a job post on one of the tabs. `filter` is preset there, except on `DatabasePage`. */
  protected abstract openCandidates(item: JobPostListItem, tab: number, filter?: ViewCandidatesParams['params']): void;

  /** Shows why a job post was rejected. */
  abstract onReasonClick(item: JobPostListItem): void;

  /** Opens one of the screens that show the candidates of a single job post. */
  protected _openViewCandidates(
    screen: typeof RouteNames.ViewCandidates | typeof RouteNames.HiredPlanViewCandidatesNew,
    item: JobPostListItem,
    page: number,
    params?: ViewCandidatesParams['params'],
  ): void {
    const opened: StackParams[typeof screen] = {
      id: item.id,
      jobTitle: item.job_title,
      salary: salaryRange(item),
      number: item.phone_no,
      location: `${item.address ?? ''}, ${item.location ?? ''}`,
      companyName: item.company_name,
      is_wallet_user: this.homeStore.userConfig.employer_type === 'wallet',
      item,
      page,
      ...(params && { params }),
    };
    navigation.navigate(screen, opened);
  }

  onViewCandidatePress(item: JobPostListItem): void {
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_VIEW_CANDIDATES);
    this.openCandidates(item, DATABASE);
  }

  onResponseClick(item: JobPostListItem): void {
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_RESPONSE);
    this.openCandidates(item, RESPONSES);
  }

  onMissedCallCLick(item: JobPostListItem): void {
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_MISSED_CALL);
    this.openCandidates(item, RESPONSES, { missed_call: true });
  }

  onActiveDeactivePress(isActive: boolean, item: JobPostListItem): void {
    this._model = item;
    this._isActive = isActive;
    if (this.homeStore.isCorporatePlanExpried() && !item.should_override_redirect_to_recharge_on_activation) {
      this.homeStore.showCorporateExipryDialog = true;
    } else {
      this.homeStore.toggleActivateDeactivateAlert(true);
    }
  }

  _activateDeactiveJob(): void {
    const job = this._model;
    if (!job) return;
    if (this._isActive) AppAnalytics.logEvent(AnalyticsEvents.DEACTIVATE_JOB);
    else this.reportActivation(job.id);
    const { plan } = job;
    const body = this._isActive
      ? { is_published: false, plan }
      : {
          is_published: true,
          payment_method: getPaymentMethod(this.homeStore.userConfig),
          plan,
          promo_code: '',
          skip_checks: true,
        };
    void this.homeStore.callActivateDeactivateJobsAPI(job.id, body, this._isActive);
  }

  protected reportActivation(_id: number): void {
    AppAnalytics.logEvent(AnalyticsEvents.ACTIVATE_JOB);
  }

  onShowRechargePopup(): void {
    if (this.homeStore.isCorporatePlanExpried()) {
      this.homeStore.showCorporateExipryDialog = true;
      return;
    }
    AppAnalytics.logEvent(AnalyticsEvents.LOW_BALANCE_REJECTED_CLICKED);
    openPricing(AppConstants.PAYMENT_FROM_BALANCE_LOW_JOB);
  }

  onEditClick({ id }: JobPostListItem): void {
    AppAnalytics.logEvent(AnalyticsEvents.EDIT_JOB);
    try {
      navigation.navigate(RouteNames.FormMain, { job_id: id });
    } catch (error) {
      captureException(error);
    }
  }

  onHidePress(item: JobPostListItem): void {
    this._model = item;
    const title = item.visibility === 0 ? AppStrings.unhide_job : AppStrings.hide_job;
    this._hideUnHideArray = [{ title, isSelected: false }];
    this.homeStore.toggleHideUnhideSheet(true);
  }

  onSuggestionClick({ id }: JobPostListItem): void {
    AppAnalytics.sendEventToMetabase(AnalyticsEvents.IQT_SUGGESTIONS_CLICK, { job_post_id: id });
    navigation.navigate(RouteNames.Suggestions, { jpId: id });
  }

  /**
   * Checks whether a pending payment has succeeded. If so, tells the employer, reloads the home and returns true. Later
   * calls do the same until a reload has succeeded. `isAwaited` says that the employer waits for the result.
   */
  protected async noticeLatePayments(isAwaited = false): Promise<boolean> {
    const paid = await ordersInDoubt.findPaid(isAwaited);
    if (!paid.length) return false;
    // In a checkout, for instance, the message would seem to be about that purchase. The home shows it at its next focus.
    if (!this.isInFront) return true;
    showToast(`${AppStrings.payment} ${AppStrings.successful}`);
    void this.homeStore.callUserInfoAPI();
    await this.homeStore.getPaymentOffers(true, true);
    // Until a reload has succeeded, the card of the paid job post still says "Choose a Plan".
    const noted = when(() => !this.homeStore.isOutdated).then(() => Promise.all(paid.map(ordersInDoubt.noteTold)));
    if (!this.homeStore.isOutdated) await noted;
    return true;
  }

  /** Continues a draft in the job form. If it only lacks a plan, the plans are opened instead. */
  async ctaClick(item: JobPostListItem): Promise<void> {
    const { id, job_card } = item;
    if (job_card?.cta?.primary?.on_click !== 'recharge_redirect') {
      // A negative id is used on this phone only, until the service has the draft.
      AppAnalytics.logEvent(AnalyticsEvents.JOB_CARD_DRAFT_CONTINUE, { draft_id: id > 0 ? id : undefined });
      navigation.navigate(RouteNames.FormMain, { draft_id: id });
      return;
    }
    // After a payment, this job post may have its plan already, although the list couldn't be reloaded yet.
    const mayHavePlan = hasPaid() && (this.homeStore.isOutdated || AppConstants.REFETCH_JOBPOST_HOME);
    // The plan may have been paid for since the home was last seen.
    if (await this.noticeLatePayments(true)) return;
    if (mayHavePlan) {
      await showWait(this.homeStore.callGetJobsAPI(false, true));
      if (!this.isInFront || this.homeStore.isOutdated || !this.homeStore.jobPosts.find(keyOf(item))) return;
    }
    AppAnalytics.logEvent(AnalyticsEvents.CHOOSE_PLAN_NAVIGATE_TO_PRICING, { draftId: id });
    // After the payment, the job post with this id is published.
    await storage.set(storageKeys.CHOOSE_PLAN_DRAFT, String(id)).catch(captureException);
    if (this.isOpen) openPricing(AppConstants.PAYMENT_FROM_CHOOSE_PLAN_DRAFT);
  }
}
