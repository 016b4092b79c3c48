import { callAPIs } from '@/api/callAPIs';
import { getRefundConfig, type RefundConfig } from '@/api/endpoints/refunds';
import { STATUS } from '@/core/ApiResult';

/** Whether the job form offers the money-back guarantee. The last answer is kept for the form's next opening. */
export class MoneyBackOffer {
  config: RefundConfig = {};

  async load(): Promise<RefundConfig> {
    const result = await callAPIs(getRefundConfig('job_post_form'));
    if (result.status === STATUS.SUCCESS) this.config = result.data;
    return this.config;
  }
}
