/*
 * Loads what the marketplace reports about a job post and merges it into one record,
 * `confirmDetailData`, from which the getters derive the employer's kind and the payment flags.
 * The first request also fills the points and the industry questions. Wallet data, whether nested
 * in that response or fetched again later, is laid over the same record. Both requests take
 * `isHere` from the page before they wait, and drop the response if that visit has ended.
 */
import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import type { ConfirmDetailData, IndustryQuestionGroup, Point } from '@/api/endpoints/confirmationRecords';
import { confirmDetailV2 } from '@/api/endpoints/jobPosts';
import { walletConfiguration } from '@/api/endpoints/payments';
import { STATUS } from '@/core/ApiResult';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { observeFields } from '@/core/stores/observeFields';
import type { ConfirmationPage } from './ConfirmationPage';

const corporateKinds = ['corporate', 'corporate_expired'];

/** The marketplace's response to a job post that has just been sent. */
export class ConfirmedJob {
  confirmDetailData: ConfirmDetailData | null = null;
  points: Point[] | null = null;
  /** Questions that candidates of this industry often ask, with the employer's answers. Null if there are none. */
  industrySpecificDetails: IndustryQuestionGroup[] | null = null;
  readonly #page: ConfirmationPage;

  constructor(page: ConfirmationPage) {
    this.#page = page;
    // Only the references are observed, so an update must assign a new object, as the spreads
    // below do. Writing into the existing one wouldn't notify observers.
    observeFields(this, { confirmDetailData: observableRef, points: observableRef });
  }

  /**
   * The payment type in the loaded record wins. Without one, the type in the user configuration
   * decides, so the getter already works before the response arrives. If both are missing, the
   * result is false.
   */
  get isCorporate(): boolean {
    const { employer_type = '' } = UserConfigurationModel.response;
    return corporateKinds.includes(this.confirmDetailData?.employer?.employer_payment_type ?? employer_type);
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
    const { isHere } = this.#page;
    const result = await callAPIs(confirmDetailV2({ jobpost_id: jobPostId }));
    if (!isHere() || result.status === STATUS.ERROR) return;
    const { points, wallet_configuration, industry_specific_details: questions } = result.data;
    // The old record is spread first, so wallet fields that arrived earlier survive unless this
    // response has them too.
    this.confirmDetailData = { ...this.confirmDetailData, ...result.data };
    this.points = points ?? null;
    if (wallet_configuration) this.setWalletConfiguration(wallet_configuration);
    this.industrySpecificDetails = questions ?? null;
    // The spread turns the array into an object with positions as keys, e.g. `{ 0: group, 1: group
    // }`.
    if (questions) AppAnalytics.logEvent(AnalyticsEvents.ISD_SHOWN, { ...questions });
  }

  /** Merges the wallet's data into `confirmDetailData`, and overwrites fields that are in both. */
  setWalletConfiguration(configuration: ConfirmDetailData): void {
    this.confirmDetailData = { ...this.confirmDetailData, ...configuration };
  }

  /** Reloads the wallet's part of `confirmDetailData`. */
  async getWalletConfiguration(jobPostId: Id): Promise<void> {
    const { isHere } = this.#page;
    const result = await callAPIs(walletConfiguration(jobPostId));
    // After a failure, the wallet data loaded before stays on the screen.
    if (isHere() && result.status === STATUS.SUCCESS) this.setWalletConfiguration(result.data);
  }
}
