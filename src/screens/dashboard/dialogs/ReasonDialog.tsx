/*
 * Shows the title and message from `homeStore` and derives the buttons: a recharge, a top-up, or a
 * single Ok that may come with a chat. Each handler ends by closing the dialog through the store,
 * which also empties the title and the message.
 */
import { observer } from 'mobx-react-lite';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { openPricing } from '@/core/navigation/openPricing';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { INSUFFICIENT_BALANCE } from '@/stores/dashboard/JobPostActions';
import { SupportChatStore } from '@/stores/help/SupportChatStore';
import { AlertHelperBox } from '@/ui/widgets/AlertHelperBox';
import type { DashboardDialogsProps } from '../types';

/** Tells why a job post was rejected or can't be activated. If a purchase helps, a button opens the plans. */
export const ReasonDialog = observer(function ReasonDialog({
  homeStore,
  dashboard,
  isHiredPlan,
}: DashboardDialogsProps) {
  const supportChat = useStore(SupportChatStore);
  const { showReasonTitle, showReasonMessage, userConfig } = homeStore;
  // A low balance is recognized by the title alone, so whoever opens the dialog has to pass
  // exactly this constant.
  const isBalanceLow = !isHiredPlan && showReasonTitle === INSUFFICIENT_BALANCE;
  // Can be true together with `isBalanceLow`. The labels are then those of a top-up, while the
  // clicks are still logged as low balance ones.
  const isTopUp = !isHiredPlan && dashboard.showTopUpOnRejectionModal;
  const isPurchase = isBalanceLow || isTopUp;
  // The strict comparison keeps the chat hidden if it isn't known whether the employer has paid.
  const canChat = !isHiredPlan && !isPurchase && showReasonTitle !== '' && userConfig.has_user_paid_currently === true;
  const report = (click_type: string) => {
    if (isBalanceLow) AppAnalytics.logEvent(AnalyticsEvents.LOW_BALANCE_POPUP_CLICK, { click_type });
  };
  const close = () => {
    report('negative');
    homeStore.toggleReasonDialog(false);
  };
  const recharge = () => {
    report('positive');
    openPricing(AppConstants.PAYMENT_FROM_RECHARGE_POPUP);
    homeStore.toggleReasonDialog(false);
  };
  const chat = () => {
    supportChat.launchSupportChat();
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_ON_CONTEST_CHAT);
    homeStore.toggleReasonDialog(false);
  };
  return (
    <AlertHelperBox
      title={showReasonTitle}
      message={showReasonMessage}
      showSingleButton={!isPurchase}
      singleButtonText={AppStrings.ok}
      negativeButtonText={isTopUp ? 'Close' : AppStrings.recharge_later}
      positiveButtonText={isTopUp ? 'Top-up now' : AppStrings.recharge_now}
      showChat={canChat}
      onChatclick={chat}
      onCrossClick={close}
      onPositiveButtonClicked={recharge}
    />
  );
});
