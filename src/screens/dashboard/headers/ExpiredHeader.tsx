/*
 * Tells an employer that the corporate membership has ended and offers to renew it on the pricing
 * screen.
 */
import { observer } from 'mobx-react-lite';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { openPricing } from '@/core/navigation/openPricing';
import { _rootStore } from '@/core/stores/rootStore';
import { AppButtonSmall } from '@/ui/widgets/AppButtonSmall';
import { HeaderLine } from './HeaderLine';

/**
 * Unlike the recharge button, this one reports through sendEventToMetabase and names the expiry as
 * the origin of the payment.
 */
const renew = () => {
  AppAnalytics.sendEventToMetabase(AnalyticsEvents.CLICK_RENEW_NOW_DASHBOARD);
  openPricing(AppConstants.PAYMENT_FROM_DASHBOARD_CORPORATE_EXPIRY);
};

/**
 * The restriction is read while rendering, so the button goes away for a restricted user while the
 * caption stays.
 */
export const ExpiredHeader = observer(function ExpiredHeader() {
  return (
    <HeaderLine caption="Your Corporate Membership Has Expired">
      {!_rootStore.restrictUserModalContent && (
        <AppButtonSmall success title="Renew Now" marginTop={0} marginRight={0} onPress={renew} />
      )}
    </HeaderLine>
  );
});
