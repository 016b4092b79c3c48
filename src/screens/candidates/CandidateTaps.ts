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

/** What the taps on one list of candidates do, and the sheets that they open. The list may change under a sheet. */
export class CandidateTaps {
  isSortOpen = false;
  /** Whose further actions are offered. */
  moreOf: Id | undefined = undefined;
  /** Whose status is being chosen. */
  statusOf: ListedCandidate | undefined = undefined;
  /** The rejections that are to be explained, one after the other. */
  rejections: { historyId: Id; name: string }[] = [];

  constructor(
    readonly store: ViewCandidatesBaseStore,
    readonly homeStore: HomeStore,
    readonly screenKey?: string,
  ) {
    observeFields(this, { store: false, homeStore: false, screenKey: false });
    bindActions(this);
  }

  /** The account tells what is left for further unlocks. */
  async #contact(id: Id, action: CandidateContactAction): Promise<void> {
    await this.store.callGetCandidateDetailAPI(id, action);
    await this.homeStore.callUserInfoAPI();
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

  /** The first row is the resume, the second one an SMS. */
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

  /** The refusal of an unlock was read. Where a plan helps, the way leads there. */
  onReasonRead(): void {
    const { showPayment } = this.store.showUnlockCandidateError;
    this.store.closeUnlockCandidateError();
    // What the employer was buying for before stays the purpose.
    if (showPayment) openPricing(AppConstants.PAYMENT_SOURCE);
  }

  rechargeForNumbers(): void {
    AppAnalytics.logEvent(AnalyticsEvents.CLICKED_ON_RECHARGE_TO_VIEW_PHONE_NUMBER_ON_VC);
    openPricing('');
  }

  rechargeForJob(): void {
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_ON_RECHARGE_VIEW_CANDIDATES_HEADER);
    openPricing(AppConstants.PAYMENT_FROM_REJECTED_JOB_VC);
  }
}
