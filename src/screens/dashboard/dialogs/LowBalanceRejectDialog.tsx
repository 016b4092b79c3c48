/*
 * Offers a recharge now or later. Both answers log an event and clear the flag that
 * `DashboardDialogs` reads, which lets the dialogs that wait behind this one appear. A recharge
 * also opens the plans with its own payment source.
 */
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { openPricing } from '@/core/navigation/openPricing';
import { AppStrings } from '@/core/strings/AppStrings';
import { AlertHelperBox } from '@/ui/widgets/AlertHelperBox';
import type { DashboardDialogsProps } from '../types';

const MESSAGE =
  'Your Job Post rejected due to Insufficient Wallet Balance.\n\nRecharge immediately to make JobPost Live!';

/** Tells that a job post was rejected because of an empty wallet. */
export function LowBalanceRejectDialog({ homeStore }: Pick<DashboardDialogsProps, 'homeStore'>) {
  // `AlertHelperBox` gets no separate handler for the negative button, so Recharge Later ends up
  // here as well.
  const later = () => {
    AppAnalytics.logEvent(AnalyticsEvents.LOW_BALNCE_REJECT_LATER_CLICK);
    homeStore.toggleShowLowBalanceRejectDialog(false);
  };
  const recharge = () => {
    AppAnalytics.logEvent(AnalyticsEvents.LOW_BALNCE_REJECT_POPUP_CLICK, { click_type: 'positive' });
    // Cleared before the plans open, so the dialog isn't still there when the employer comes back.
    homeStore.toggleShowLowBalanceRejectDialog(false);
    openPricing(AppConstants.PAYMENT_FROM_BALANCE_LOW_REJECT_JOB);
  };
  return (
    <AlertHelperBox
      title="Job Post Rejected!!"
      message={MESSAGE}
      negativeButtonText={AppStrings.recharge_later}
      positiveButtonText={AppStrings.recharge_now}
      onCrossClick={later}
      onPositiveButtonClicked={recharge}
    />
  );
}
