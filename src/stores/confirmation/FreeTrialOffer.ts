import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { type FreeTrial, getFreeTrial } from '@/api/endpoints/payments';
import { STATUS } from '@/core/ApiResult';
import { observeFields } from '@/core/stores/observeFields';

interface FreeTrialData {
  /** Whether the free trial is shown, in place of the wallet balance. */
  show: boolean;
  isFreeTrialUser: boolean;
  /** Undefined until loaded, null if the employer has no free trial. */
  data?: FreeTrial | null;
}

/** The employer's free trial. This store is shared, so its data is kept when the page closes. */
export class FreeTrialOffer {
  freeTrialData: FreeTrialData = { show: false, isFreeTrialUser: false };

  constructor() {
    observeFields(this, { freeTrialData: observableRef });
  }

  async getFreeTrialData(): Promise<void> {
    const result = await callAPIs(getFreeTrial({ source: 'app', version: 1, context: 'confirm-details' }));
    if (result.status === STATUS.ERROR) return;
    const isFreeTrialUser = result.data !== null;
    this.freeTrialData = { show: isFreeTrialUser, isFreeTrialUser, data: result.data };
  }
}
