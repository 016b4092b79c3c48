import { GetUserInfo } from '@/api/GetUserInfo';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { storageKeys } from '@/core/session/keys';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { storage } from '@/platform/storage';

export interface Payer {
  isNewUser?: boolean;
  /** The notification that has led to the payment, if one has. */
  reference?: Promise<string | null>;
}

/** A payment that a notification has led to is counted for the notification alone. */
async function report(prefix: string, { reference }: Payer, log: () => void): Promise<void> {
  const led = await (reference ?? storage.read(storageKeys.NOTIF_REF));
  if (led) AppAnalytics.logEvent(prefix + led);
  else log();
}

export function reportFailure(payer: Payer): void {
  const event = payer.isNewUser ? AnalyticsEvents.PAYMENT_FAILED_NEW_USER : AnalyticsEvents.PAYMENT_FAILED;
  void report('psf_', payer, () => AppAnalytics.logEvent(event));
}

/** Refreshes the balance after a payment, and reports it. */
export function notePayment(payer: Payer): void {
  const balance = () => UserConfigurationModel.response.employer_configuration?.wallet_balance;
  const formerBalance = balance() ?? 0;
  AppConstants.IS_PAYMENT_DONE = true;
  UserConfigurationModel.forgetBalance();
  // Also for who had no wallet before.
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
