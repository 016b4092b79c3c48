/*
 * Loads the refund settings when the component mounts and again when `page` changes, and returns
 * them with defaults. If a request fails, the previous settings stay.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { callAPIs } from '@/api/callAPIs';
import { getRefundConfig, type RefundConfig, type RefundPage } from '@/api/endpoints/refunds';
import { STATUS } from '@/core/ApiResult';

/** Loads how a page shows the money-back guarantee. `populateConfig` loads it again. */
export function useRefundConfig(page: RefundPage) {
  // Empty until the first answer, so all flags start as false.
  const [config, setConfig] = useState<RefundConfig>({});
  const isGone = useRef(false);
  // Keeps its identity while `page` stays the same. The effect depends on it, and a new function
  // on each render would start a request each time.
  const populateConfig = useCallback(async () => {
    const result = await callAPIs(getRefundConfig(page));
    if (result.status === STATUS.SUCCESS && !isGone.current) setConfig(result.data);
  }, [page]);

  useEffect(() => {
    // The cleanup also runs when `page` changes. Without this reset, the answers for the new page
    // would be dropped.
    isGone.current = false;
    void populateConfig();
    return () => {
      isGone.current = true;
    };
  }, [populateConfig]);

  return {
    moneyBackExperimentSegment: config.money_back_experiment_segment,
    refundBannerEnabled: config.refund_banner_enabled ?? false,
    refundBannerTextConfig: config.refund_banner_text_config,
    refundFeatureEnabled: config.refund_feature_enabled ?? false,
    refundConfirmationRequired: config.refund_confirmation_required ?? false,
    refundStatusEnabled: config.refund_status_enabled ?? false,
    refundTicketStatus: config.refund_ticket_status ?? '',
    populateConfig,
  };
}
