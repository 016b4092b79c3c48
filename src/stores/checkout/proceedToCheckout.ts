import type { Coupon, PaymentModeOffers, PgData } from '@/api/endpoints/plans';
import { STATUS } from '@/core/ApiResult';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { StackParams } from '@/core/navigation/routeParams';
import { Latest } from '@/core/session/Latest';
import { showToast } from '@/core/showToast';
import { checkoutPlanOf } from './CheckoutPlan';
import { ordersInDoubt } from './ordersInDoubt';
import { showWait } from '@/core/navigation/showWait';
import { readPaymentDetails } from './pgData';
import { isNewPricingUI } from '@/core/flags/pricingFlags';
import { CheckoutRedirectionToWebEnabled, constructMwebCheckoutUrl } from './webCheckout';

/** The data of a purchase that the pricing page passes to the checkout. */
export interface CheckoutHandoff {
  pgData?: PgData;
  gstPercent?: number;
  autoApplyCode: Coupon | null;
  paymentModeSpecificOffer: PaymentModeOffers | null;
}

/** Tells which purchase is the latest: after two quick taps only the second one goes on. */
const purchases = new Latest();

/**
 * Opens the web checkout. If an earlier payment for the plan is in doubt, that is settled first. With
 * `replacedScreenKey`, the web checkout takes the place of that screen.
 */
export async function payOnWeb(purchase: StackParams['MwebCheckoutPage'], replacedScreenKey?: string): Promise<void> {
  const isLatest = purchases.begin();
  const screenKey = navigation.screenInFront();
  const isWanted = () => isLatest() && screenKey === navigation.screenInFront();
  const plan = checkoutPlanOf(purchase);
  const isInDoubt = plan && (await ordersInDoubt.has(plan));
  const settled = isInDoubt ? await showWait(ordersInDoubt.settle(plan, isWanted, purchase.isNewUser)) : undefined;
  if (!isWanted()) return;
  if (settled?.status === STATUS.SUCCESS)
    navigation.navigate(RouteNames.PaymentStatusScreen, { order_id: settled.data });
  else if (!settled && replacedScreenKey) navigation.replace(RouteNames.MwebCheckoutPage, purchase, replacedScreenKey);
  else if (!settled) navigation.navigate(RouteNames.MwebCheckoutPage, purchase);
}

/** Opens the checkout for a purchase: the app's own, or the web checkout for employers in its experiment. */
export function proceedToCheckout(handoff: CheckoutHandoff, onWeb = CheckoutRedirectionToWebEnabled()): void {
  const { pgData, gstPercent, autoApplyCode, paymentModeSpecificOffer } = handoff;
  // Without readable details the checkout couldn't create an order.
  if (!readPaymentDetails(pgData)) return showToast('Something went wrong');

  const purchase = {
    pgData,
    gstPercent,
    coupon_code: autoApplyCode?.code,
    payment_mode_specific_offer: paymentModeSpecificOffer,
  };
  const mwebCheckoutUrl = onWeb && constructMwebCheckoutUrl(handoff);
  if (mwebCheckoutUrl) {
    AppAnalytics.logEvent(AnalyticsEvents.REDIRECT_TO_MWEB_CHECKOUT_ON_PRICING_CARD_CLICK, {
      newPricingUIEnabled: isNewPricingUI(),
    });
    return void payOnWeb({ mwebCheckoutUrl, ...purchase });
  }
  navigation.navigate(RouteNames.PaymentOptions, purchase);
}
