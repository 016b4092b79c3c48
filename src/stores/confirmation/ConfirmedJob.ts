import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import type { ConfirmDetailData, IndustryQuestionGroup, Point } from '@/api/endpoints/confirmationRecords';
import { confirmDetailV2 } from '@/api/endpoints/jobPosts';
import { walletConfiguration } from '@/api/endpoints/payments';
import { STATUS } from '@/core/ApiResult';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { observeFields } from '@/core/stores/observeFields';
import type { ConfirmationVisit } from './ConfirmationVisit';

const corporateKinds = ['corporate', 'corporate_expired'];

/** What the marketplace says to a job post that has just been sent. */
export class ConfirmedJob {
  confirmDetailData: ConfirmDetailData | null = null;
  points: Point[] | null = null;
  /** What candidates of this industry ask, with the answers as far as they are given. Null: nothing is asked. */
  industrySpecificDetails: IndustryQuestionGroup[] | null = null;
  readonly #visit: ConfirmationVisit;

  constructor(visit: ConfirmationVisit) {
    this.#visit = visit;
    observeFields(this, { confirmDetailData: observableRef, points: observableRef });
  }

  get isCorporate(): boolean {
    return corporateKinds.includes(this.confirmDetailData?.employer?.employer_payment_type ?? '');
  }

  get isOffProfile(): boolean {
    return this.confirmDetailData?.is_off_profile ?? false;
  }

  get isPaidProfile(): boolean {
    return this.confirmDetailData?.is_paid_profile ?? false;
  }

  get isNewUser(): boolean {
    return this.confirmDetailData?.employer?.is_new_wallet_user ?? false;
  }

  get isNewUserBonus(): boolean {
    return (this.confirmDetailData?.employer?.new_user_bonus ?? 0) > 0;
  }

  async getConfirmDetail(jobPostId: Id): Promise<void> {
    const { isHere } = this.#visit;
    const result = await callAPIs(confirmDetailV2({ jobpost_id: jobPostId }));
    if (!isHere() || result.status === STATUS.ERROR) return;
    const { points, wallet_configuration, industry_specific_details: questions } = result.data;
    this.confirmDetailData = { ...this.confirmDetailData, ...result.data };
    this.points = points ?? null;
    if (wallet_configuration) this.setWalletConfiguration(wallet_configuration);
    this.industrySpecificDetails = questions ?? null;
    if (questions) AppAnalytics.logEvent(AnalyticsEvents.ISD_SHOWN, { ...questions });
  }

  /** What the wallet says counts more. */
  setWalletConfiguration(configuration: ConfirmDetailData): void {
    this.confirmDetailData = { ...this.confirmDetailData, ...configuration };
  }

  /** Brings the wallet's part up to date. */
  async getWalletConfiguration(jobPostId: Id): Promise<void> {
    const { isHere } = this.#visit;
    const result = await callAPIs(walletConfiguration(jobPostId));
    if (isHere() && result.status === STATUS.SUCCESS) this.setWalletConfiguration(result.data);
  }
}
