import { observer } from 'mobx-react-lite';
import type { HomeStore } from '@/stores/dashboard/HomeStore';
import { RefundCTA } from './RefundCTA';
import { RefundCTAV2 } from './RefundCTAV2';

/** The card to request a refund, in the variant that the marketplace has chosen. Hidden if no refund is offered. */
export const RefundRequest = observer(function RefundRequest({ homeStore }: { homeStore: HomeStore }) {
  if (!homeStore.refundFeatureEnabled) return null;
  return homeStore.moneyBackExperimentSegment === 'v2' ? (
    <RefundCTAV2 homeStore={homeStore} />
  ) : (
    <RefundCTA
      showConfirmationPopup={homeStore.refundConfirmationRequired}
      onRefundRequestSuccess={() => {
        homeStore.refundFeatureEnabled = false;
        void homeStore.populateRefundConfig();
      }}
    />
  );
});
