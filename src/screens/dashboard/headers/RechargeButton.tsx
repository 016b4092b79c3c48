import { AnalyticsEvents } from '@/api/AnalyticsEvents';
import { AppAnalytics } from '@/api/AppAnalytics';
import { AppConstants } from '@/app/AppConstants';
import { openPricing } from '@/app/navigation/openPricing';
import { AppButtonSmall } from '@/ui/widgets/AppButtonSmall';

const recharge = () => {
  AppAnalytics.logEvent(AnalyticsEvents.RECHARGE_CLICKED);
  openPricing(AppConstants.PAYMENT_FROM_DASHBOARD);
};

export const RechargeButton = ({ title }: { title: string }) => (
  <AppButtonSmall success title={title} marginTop={0} marginRight={0} onPress={recharge} />
);
