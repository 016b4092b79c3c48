import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { type FreeTrial, getFreeTrial } from '@/api/endpoints/payments';
import { STATUS } from '@/core/ApiResult';
import { observeFields } from '@/core/stores/observeFields';

interface FreeTrialData {
  /** The offer takes the place of the wallet's balance. */
  show: boolean;
  isFreeTrialUser: boolean;
  /** Absent until it is known; null for an employer without a free trial. */
  data?: FreeTrial | null;
}

/** The free trial of an employer. What is known of it outlives the page. */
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
