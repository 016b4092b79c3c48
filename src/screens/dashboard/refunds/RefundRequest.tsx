import { observer } from 'mobx-react-lite';
import type { HomeStore } from '@/stores/dashboard/HomeStore';
import { RefundCTA } from './RefundCTA';
import { RefundCTAV2 } from './RefundCTAV2';

/** The card with which an employer asks for the money back, as long as the marketplace offers it. */
export const RefundRequest = observer(function RefundRequest({ homeStore }: { homeStore: HomeStore }) {
  if (!homeStore.refundFeatureEnabled) return null;
  const hide = () => {
    homeStore.refundFeatureEnabled = false;
  };
  return homeStore.moneyBackExperimentSegment === 'v2' ? (
    <RefundCTAV2 onClose={hide} />
  ) : (
    <RefundCTA
      showConfirmationPopup={homeStore.refundConfirmationRequired}
      onRefundRequestSuccess={() => void homeStore.populateRefundConfig()}
    />
  );
});
