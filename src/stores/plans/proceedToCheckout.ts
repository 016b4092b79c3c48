import type { Coupon, PaymentModeOffers, PgData } from '@/api/endpoints/plans';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { storageKeys } from '@/core/session/keys';
import { showToast } from '@/core/showToast';
import { storage } from '@/platform/storage';
import { readPaymentDetails } from './pgData';
import { isNewPricingUI } from './pricingFlags';
import { CheckoutRedirectionToWebEnabled, constructMwebCheckoutUrl } from './webCheckout';

/** What a purchase takes from the pricing page to a checkout. The web checkout's stays on the phone, for the status page. */
export interface CheckoutHandoff {
  pgData?: PgData;
  gstPercent?: number;
  autoApplyCode: Coupon | null;
  paymentModeSpecificOffer: PaymentModeOffers | null;
}

/** Opens the checkout for a purchase: the app's own, or the web page for the employers of the experiment. */
export function proceedToCheckout(handoff: CheckoutHandoff, onWeb = CheckoutRedirectionToWebEnabled()): void {
  const { pgData, gstPercent, autoApplyCode, paymentModeSpecificOffer } = handoff;
  // A checkout that doesn't know what is bought could only wait.
  if (!readPaymentDetails(pgData)) return showToast('Something went wrong');

  const mwebCheckoutUrl = onWeb && constructMwebCheckoutUrl(handoff);
  if (mwebCheckoutUrl) {
    AppAnalytics.logEvent(AnalyticsEvents.REDIRECT_TO_MWEB_CHECKOUT_ON_PRICING_CARD_CLICK, {
      newPricingUIEnabled: isNewPricingUI(),
    });
    storage.keep(storageKeys.MWEB_CHECKOUT_REDIRECTION_PGDATA, JSON.stringify(handoff));
    return navigation.navigate(RouteNames.MwebCheckoutPage, { mwebCheckoutUrl });
  }
  navigation.navigate(RouteNames.PaymentOptions, {
    pgData,
    gstPercent,
    coupon_code: autoApplyCode?.code,
    payment_mode_specific_offer: paymentModeSpecificOffer,
  });
}
