import { GetUserInfo } from '@/api/GetUserInfo';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { storageKeys } from '@/core/session/keys';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { storage } from '@/platform/storage';

export interface Payer {
  isNewUser?: boolean;
  /** Reference of the notification that led to the payment, if there is one. By default the stored one. */
  reference?: Promise<string | null>;
}

/** Logs the event of the notification that led to the payment. If there was none, `log` logs the usual events. */
async function report(prefix: string, { reference }: Payer, log: () => void): Promise<void> {
  const notification = await (reference ?? storage.read(storageKeys.NOTIF_REF));
  if (notification) AppAnalytics.logEvent(prefix + notification);
  else log();
}

export function reportFailure(payer: Payer): void {
  const event = payer.isNewUser ? AnalyticsEvents.PAYMENT_FAILED_NEW_USER : AnalyticsEvents.PAYMENT_FAILED;
  void report('psf_', payer, () => AppAnalytics.logEvent(event));
}

/** Reloads the account after a successful payment, lets the home reload its list, and reports the payment. */
export function notePayment(payer: Payer): void {
  const balance = () => UserConfigurationModel.response.employer_configuration?.wallet_balance;
  const formerBalance = balance() ?? 0;
  AppConstants.IS_PAYMENT_DONE = true;
  // The payment may have published job posts that needed a plan.
  AppConstants.REFETCH_JOBPOST_HOME = true;
  UserConfigurationModel.forgetBalance();
  // Also needed for employers without a wallet: the payment may have created one.
  const balanceRead = GetUserInfo.fetchUserInfo();
  void report('pss_', payer, () => {
    const event = payer.isNewUser ? AnalyticsEvents.PAYMENT_SUCCESS_NEW_USER : AnalyticsEvents.PAYMENT_SUCCESS;
    AppAnalytics.logEvent(event);
    AppAnalytics.trackSingularEvent(event);
    void balanceRead.then(() => {
      const amount = String(balance() ?? formerBalance);
      AppAnalytics.trackSingularEvent(AnalyticsEvents.PAYMENT_AMOUNT, { amount });
    });
  });
}
