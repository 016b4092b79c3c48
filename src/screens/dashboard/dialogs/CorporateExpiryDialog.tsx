/*
 * Greets the employer and offers one button that leads to the plans. The open state is a flag in
 * `homeStore`, which both the cross and the button set to false.
 */
import { observer } from 'mobx-react-lite';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { openPricing } from '@/core/navigation/openPricing';
import { AlertHelperBox } from '@/ui/widgets/AlertHelperBox';
import type { DashboardDialogsProps } from '../types';

/** Asks to renew an expired membership. It opens on each visit until that is done. */
export const CorporateExpiryDialog = observer(function CorporateExpiryDialog({
  homeStore,
}: Pick<DashboardDialogsProps, 'homeStore'>) {
  // `||` also skips an empty string, so a blank name in the store falls back to the user config.
  // If both are empty, the title is just "Hi,".
  const name = homeStore.company_name || homeStore.userConfig.company_name;
  const close = () => {
    homeStore.showCorporateExipryDialog = false;
  };
  const renew = () => {
    // Clears the flag first, so the dialog isn't left open when the plans appear.
    close();
    AppAnalytics.sendEventToMetabase(AnalyticsEvents.CLICK_RENEW_NOW_POPUP);
    openPricing(AppConstants.PAYMENT_FROM_POPUP_CORPORATE_EXPIRY);
  };
  return (
    <AlertHelperBox
      isCrossVisible
      title={name ? `Hi ${name},` : 'Hi,'}
      message="Your Membership Has Expired"
      showSingleButton
      singleButtonText="Renew Now"
      isSingleButtonTransparent={false}
      onCrossClick={close}
      onPositiveButtonClicked={renew}
    />
  );
});
