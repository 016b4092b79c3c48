import { callAPIs } from '@/api/callAPIs';
import { getRefundConfig, type RefundConfig } from '@/api/endpoints/refunds';
import { STATUS } from '@/core/ApiResult';

/**
 * Settings of the money-back banner in the job form. They are kept, so that the next form can show the banner at once.
 */
export class MoneyBackOffer {
  config: RefundConfig = {};

  async load(): Promise<RefundConfig> {
    const result = await callAPIs(getRefundConfig('job_post_form'));
    if (result.status === STATUS.SUCCESS) this.config = result.data;
    return this.config;
  }
}
