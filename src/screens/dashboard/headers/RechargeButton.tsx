/*
 * Provides the button that leads from the dashboard to the pricing screen, with a title chosen by
 * the header around it.
 */
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { openPricing } from '@/core/navigation/openPricing';
import { AppButtonSmall } from '@/ui/widgets/AppButtonSmall';

const recharge = () => {
  AppAnalytics.logEvent(AnalyticsEvents.RECHARGE_CLICKED);
  openPricing(AppConstants.PAYMENT_FROM_DASHBOARD);
};

/**
 * The margins are zero because HeaderLine already spaces its children with a gap.
 */
export const RechargeButton = ({ title }: { title: string }) => (
  <AppButtonSmall success title={title} marginTop={0} marginRight={0} onPress={recharge} />
);
