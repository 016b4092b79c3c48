import type { Id } from '@/api/endpoint';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { openPricing } from '@/core/navigation/openPricing';
import { RouteNames } from '@/core/navigation/RouteNames';
import { bindActions } from '@/core/stores/bindActions';
import { observeFields } from '@/core/stores/observeFields';
import type { ListedCandidate } from '@/stores/candidates/CandidateListStore';
import type { CandidateContactAction, ViewCandidatesBaseStore } from '@/stores/candidates/ViewCandidatesBaseStore';
import type { HomeStore } from '@/stores/dashboard/HomeStore';

/** Handles the taps on one list of candidates, and knows which sheets are open over it. */
export class CandidateTaps {
  isSortOpen = false;
  /** Id of the candidate whose further actions are shown. */
  moreOf: Id | undefined = undefined;
  /** The candidate whose status is being changed. */
  statusOf: ListedCandidate | undefined = undefined;
  /** Rejections whose reasons the employer is asked for, one after the other. */
  rejections: { historyId: Id; name: string }[] = [];

  constructor(
    readonly store: ViewCandidatesBaseStore,
    readonly homeStore: HomeStore,
    readonly screenKey?: string,
  ) {
    observeFields(this, { store: false, homeStore: false, screenKey: false });
    bindActions(this);
  }

  /** Reloads the employer's configuration afterwards, since an unlock may have changed the balance. */
  async #contact(id: Id, action: CandidateContactAction): Promise<void> {
    await this.store.callGetCandidateDetailAPI(id, action);
    await this.homeStore.reloadAccount();
  }

  #log(event: string): void {
    AppAnalytics.logEvent(event, { type: this.store.type });
  }

  onTapCall(id: Id): void {
    this.#log(AnalyticsEvents.CLICK_ON_CALL_CANDIDATES);
    void this.#contact(id, 'CALL');
  }

  onTapWhatsap(id: Id): void {
    this.#log(AnalyticsEvents.CLICK_ON_WHATSAP_CANDIDATES);
    void this.#contact(id, 'WHATSAPP');
  }

  onTapSMS(id: Id): void {
    this.#log(AnalyticsEvents.CLICK_ON_SMS_CANDIDATES);
    void this.#contact(id, 'SMS');
  }

  onTapMore(id: Id): void {
    this.moreOf = id;
  }

  closeMore(): void {
    this.moreOf = undefined;
  }

  /** Row 0 opens the resume, row 1 writes an SMS. */
  onMoreClick(row: number): void {
    const id = this.moreOf;
    this.closeMore();
    if (id !== undefined) void this.#contact(id, row === 0 ? 'RESUME' : 'SMS');
  }

  openSort(): void {
    this.#log(AnalyticsEvents.VC_SORT_CLICK);
    this.isSortOpen = true;
  }

  closeSort(): void {
    this.isSortOpen = false;
  }

  onSortClick(position: number): void {
    this.closeSort();
    this.store.search.applySort(position);
    void this.store.callAPI();
  }

  openFilter(): void {
    this.#log(AnalyticsEvents.VC_FILTER_CLICK);
    navigation.navigate(RouteNames.ViewCandidateFilter, { type: this.store.type, screenKey: this.screenKey });
  }

  openStatus(candidate: ListedCandidate): void {
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_ON_STATUS);
    this.statusOf = candidate;
  }

  closeStatus(): void {
    this.statusOf = undefined;
  }

  explainRejection(historyId: Id | undefined, name = ''): void {
    if (historyId !== undefined) this.rejections.push({ historyId, name });
  }

  closeRejection(historyId: Id): void {
    this.rejections = this.rejections.filter((rejection) => rejection.historyId !== historyId);
  }

  /** Closes the dialog that says why an unlock was refused. Opens the plans if buying one would help. */
  closeRefusal(): void {
    const { showPayment } = this.store.showUnlockCandidateError;
    this.store.closeUnlockCandidateError();
    if (showPayment) openPricing();
  }

  rechargeForNumbers(): void {
    AppAnalytics.logEvent(AnalyticsEvents.CLICKED_ON_RECHARGE_TO_VIEW_PHONE_NUMBER_ON_VC);
    openPricing();
  }

  rechargeForJob(): void {
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_ON_RECHARGE_VIEW_CANDIDATES_HEADER);
    openPricing(AppConstants.PAYMENT_FROM_REJECTED_JOB_VC);
  }
}
