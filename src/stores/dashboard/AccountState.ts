import { callAPIs } from '@/api/callAPIs';
import { callGetProfileInfo } from '@/api/callGetProfileInfo';
import { callGetUserConfigAPI } from '@/api/employerConfiguration';
import { quietly } from '@/api/endpoint';
import { type DocumentBannerDetails, getDocumentUploadBannerDetails } from '@/api/endpoints/account';
import { getWalletExpiry } from '@/api/endpoints/payments';
import { getDBMonetizationStatus } from '@/api/endpoints/plans';
import { getRefundConfig, type RefundConfig, type RefundFormField } from '@/api/endpoints/refunds';
import { sendDataToMetabase } from '@/api/eventDelivery';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { MetabaseEventModel } from '@/core/events/MetabaseEventModel';
import { Latest } from '@/core/session/Latest';
import { LoginModel } from '@/core/session/LoginModel';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { observeFields } from '@/core/stores/observeFields';
import { DateTimeUtility } from '@/core/utility/DateTimeUtility';
import type { HomeDialogs } from './HomeDialogs';

/** The employer's account, as the header and the banners of the home show it. */
export class AccountState {
  isUserConfigLoading = false;
  /** Notice that a bonus in the wallet will expire. Null if there is none. */
  expiringWallet: string | null = null;
  documentBannerDetails: DocumentBannerDetails = { should_show_document_upload_cta: false };
  moneyBackExperimentSegment: string | null = null;
  refundBannerEnabled = false;
  refundBannerTextConfig: RefundConfig['refund_banner_text_config'] | null = null;
  refundFeatureEnabled = false;
  refundConfirmationRequired = false;
  /** Status of the last refund ticket. Null if there is none, undefined until it is loaded. */
  refundTicketStatus: string | null | undefined = undefined;
  /** The heading and fields of the open refund form. */
  refundForm: { formHeader: string; fields: RefundFormField[] } | null = null;
  dbMonetizeStatus = false;

  readonly #dialogs: HomeDialogs;
  readonly #documentRequests = new Latest();
  readonly #loads = new Latest();
  /** Resolves when the latest request for the configuration has ended. */
  #configurationLoad: Promise<unknown> = Promise.resolve();
  /** Whether the plan had expired at the last load. True before the first one: the stored account may be outdated. */
  #wasExpired = true;

  constructor(dialogs: HomeDialogs) {
    this.#dialogs = dialogs;
    observeFields(this);
  }

  /**
   * Reloads the account once the running request for the configuration has ended. Several such requests that hang would
   * use up the connections to their host. If the employer has asked for the reload, call `callUserInfoAPI` instead.
   * Resolves to whether a payment has been made since the last load, perhaps on another device.
   */
  async reloadAccount(): Promise<boolean> {
    const isNewest = this.#loads.begin();
    await this.#configurationLoad;
    if (!isNewest()) return false;
    const { total_payments_done } = UserConfigurationModel.response;
    const hasLoaded = await this.callUserInfoAPI();
    if (!hasLoaded || total_payments_done === UserConfigurationModel.response.total_payments_done) return false;
    // The payment may have published job posts that needed a plan.
    AppConstants.REFETCH_JOBPOST_HOME = true;
    return true;
  }

  /**
   * Reloads the configuration and everything that depends on the account. Resolves to whether the configuration has
   * loaded, without waiting for the rest.
   */
  async callUserInfoAPI(): Promise<boolean> {
    const isNewest = this.#loads.begin();
    this.isUserConfigLoading = true;
    const configuration = whileSignedIn(callGetUserConfigAPI(true, quietly.get));
    this.#configurationLoad = configuration;
    void this.populateRefundConfig();
    const result = await configuration;
    if (!result) return false;
    // The spinner stays during a newer load: after a payment, the balance is unknown until that load has ended.
    if (isNewest()) this.isUserConfigLoading = false;
    // After the configuration, which is more urgent: only a few requests to a host run at the same time.
    void this.getEmployerDocumentRequirement();
    if (result.status === STATUS.ERROR) return false;
    const isExpired = this.isCorporatePlanExpried();
    if (isExpired) this.#dialogs.showCorporateExpiry(result.data.company_name);
    // If the plan was valid before, too, the dialog tells why the service doesn't activate a job post. Then it stays.
    else if (this.#wasExpired) this.#dialogs.showCorporateExipryDialog &&= false;
    this.#wasExpired = isExpired;
    void this.getWalletExpiry();
    return true;
  }

  /** Whether the plan has expired. It is valid to the end of its last day. */
  isCorporatePlanExpried(): boolean {
    const { employer_type, employer_configuration } = UserConfigurationModel.response;
    return (
      employer_type === 'corporate_expired' ||
      DateTimeUtility.compareDateWithCurrent(employer_configuration?.corporate_expiry)
    );
  }

  async getWalletExpiry(): Promise<void> {
    const result = await whileSignedIn(callAPIs(getWalletExpiry()));
    if (!result) return;
    const bonus = result.status === STATUS.SUCCESS ? result.data.expiring_wallet : undefined;
    this.expiringWallet = bonus ? `${bonus.wallet_amount} bonus amount will expire on ${bonus.wallet_expiry}` : null;
  }

  async populateRefundConfig(): Promise<void> {
    const result = await whileSignedIn(callAPIs(getRefundConfig('dashboard')));
    if (result?.status !== STATUS.SUCCESS) return;
    const config = result.data;
    this.moneyBackExperimentSegment = config.money_back_experiment_segment ?? null;
    this.refundBannerEnabled = config.refund_banner_enabled ?? false;
    this.refundBannerTextConfig = config.refund_banner_text_config ?? null;
    this.refundFeatureEnabled = config.refund_feature_enabled ?? false;
    this.refundConfirmationRequired = config.refund_confirmation_required ?? false;
    this.refundTicketStatus = config.refund_ticket_status ?? null;
  }

  /** Logs the opening of the app, with the general attributes of the last event. */
  async sendAppOpenCount(): Promise<void> {
    const envelope = MetabaseEventModel.response;
    const request = sendDataToMetabase({
      ...envelope,
      event_name: 'app_open',
      identifier: UserConfigurationModel.response.user_id,
      timestamp: Date.now(),
      attributes: { ...envelope.attributes, source: AppConstants.APP_OPEN_SOURCE },
    });
    const { status } = await callAPIs(request);
    if (status === STATUS.SUCCESS) AppConstants.APP_OPEN_SOURCE = 'Self';
  }

  async getEmployerDocumentRequirement(): Promise<void> {
    const isNewest = this.#documentRequests.begin();
    const result = await callAPIs(getDocumentUploadBannerDetails(quietly.get));
    if (isNewest() && result.status === STATUS.SUCCESS) this.documentBannerDetails = result.data;
  }

  async getDbMonetizeStatus(): Promise<void> {
    const result = await whileSignedIn(callAPIs(getDBMonetizationStatus(LoginModel.data.userId)));
    if (result?.status !== STATUS.SUCCESS) return;
    this.dbMonetizeStatus = result.data.is_db_monetization_experiment_enabled ?? false;
  }

  getProfileInfo(): Promise<boolean> {
    return callGetProfileInfo();
  }
}
