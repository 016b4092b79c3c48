/*
 * Fetches the configuration of the refund form when the card's button is tapped and puts it into
 * the home store as `refundForm`. The card doesn't draw the form itself. While the request runs,
 * its button is locked and shows a loader.
 */
import { useState } from 'react';
import { callAPIs } from '@/api/callAPIs';
import { getRefundTicketFormConfig } from '@/api/endpoints/refunds';
import { STATUS } from '@/core/ApiResult';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { showToast } from '@/core/showToast';
import type { HomeStore } from '@/stores/dashboard/HomeStore';
import { RefundCard } from './RefundCard';

const events = FeatureAnalyticsEvents.refund_flow_v2;

/** Card to request a refund with a form that the marketplace configures. */
export function RefundCTAV2({ homeStore }: { homeStore: HomeStore }) {
  const [isLoading, setIsLoading] = useState(false);

  const open = async () => {
    AppAnalytics.logEvent(events.initiate_refund_clicked);
    setIsLoading(true);
    const result = await callAPIs(getRefundTicketFormConfig());
    setIsLoading(false);
    // If the session has ended, neither the fetch event nor the error toast follows. The loader
    // has been cleared before this point.
    if (result.kind === 'signedOut') return;
    const isLoaded = result.status === STATUS.SUCCESS;
    AppAnalytics.logEvent(events.form_config_fetch, { status: isLoaded ? 'successful' : 'failed' });
    // A failed request is turned into an empty object, so both parts are undefined and the check
    // below handles it together with an incomplete answer.
    const { form_header, fields } = isLoaded ? result.data : {};
    // An answer without a heading or fields counts as a failure.
    if (form_header && fields) homeStore.refundForm = { formHeader: form_header, fields };
    else showToast('Could not open support form');
  };

  return <RefundCard button="Initiate refund" isBusy={isLoading} onPress={() => void open()} />;
}
