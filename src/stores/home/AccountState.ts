import type { RefundConfig } from '@/api/endpoints/payments';
import { observeFields } from '@/app/stores/observeFields';
import { HomeNotices } from './HomeNotices';

export interface DocumentBannerDetails {
  should_show_document_upload_cta: boolean;
  redirect_url?: string;
}

/** The employer's account as the home shows it around the list: configuration, balance, refunds, documents. */
export class AccountState extends HomeNotices {
  isUserConfigLoading = false;
  /** When a bonus in the wallet expires: amount and date in words. */
  expiringWallet: string | null = null;
  documentBannerDetails: DocumentBannerDetails = { should_show_document_upload_cta: false };
  moneyBackExperimentSegment: string | null = null;
  refundBannerEnabled = false;
  refundBannerTextConfig: RefundConfig['refund_banner_text_config'] = null;
  refundFeatureEnabled = false;
  refundConfirmationRequired = false;
  dbMonetizeStatus = false;

  constructor() {
    super();
    observeFields(this);
  }

  async callUserInfoAPI(_sendAppOpen = false): Promise<void> {}

  isCorporatePlanExpried(): boolean {
    return false;
  }

  async getWalletExpiry(): Promise<void> {}
  async populateRefundConfig(): Promise<void> {}
  async sendAppOpenCount(): Promise<void> {}
  async getEmployerDocumentRequirement(): Promise<void> {}
  async getDbMonetizeStatus(): Promise<void> {}

  getProfileInfo(): Promise<void> {
    return this.callGetProfileInfo();
  }
}
