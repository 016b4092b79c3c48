import { callGetApi } from '@/api/callAPIs';
import { getPackageListV3, type ListedPlan } from '@/api/endpoints/payments';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { RouteNames } from '@/core/navigation/RouteNames';
import { toastFailure } from '@/ui/failures';
import { follow } from './following';
import { openAbove } from './openAbove';

export type CheckoutRoute = typeof RouteNames.PaymentOptions | typeof RouteNames.PaymentStatusScreen;

export const isCheckoutRoute = (name: string): name is CheckoutRoute =>
  name === RouteNames.PaymentOptions || name === RouteNames.PaymentStatusScreen;

const forFreePlan = (plan: ListedPlan) => ({
  overlay: !plan.free_plan_eligible,
  overlayMessage: plan.free_plan_eligible_message,
  days_validity: plan.days_validity || 5,
});

const forCheckout = (plan: ListedPlan, gst_percent?: number) => ({
  ...plan,
  gst_percent,
  showMore: false,
  features: plan.features?.app_v1,
  ...(plan.plan_amount ? {} : forFreePlan(plan)),
});

/** Opens the checkout, or the status of its payment, for the plan that a link names. */
export const navigateToCheckoutOrPaymentStatusFromSingularDLOrNotificationDL = (
  target: CheckoutRoute,
  link: Record<string, unknown>,
): Promise<void> =>
  follow(async (isLatest) => {
    const answer = await callGetApi(getPackageListV3());
    if (!isLatest()) return;
    // An earlier link may have opened a checkout that was left without paying.
    AppConstants.PAYMENTS_SCREEN_FROM_DEEP_LINK = false;
    const config = answer.status === STATUS.SUCCESS ? answer.data.recharge_config : undefined;
    const plans = config?.plan_amount_shown ?? [];
    if (!config || !plans.length) return toastFailure(answer.error);

    const plan = plans.find(({ offer_id }) => offer_id !== undefined && offer_id === link.offer_id);
    // Nobody pays for another plan than the one that was offered.
    if (!plan) return openAbove(RouteNames.PackageList, { showBack: true });

    AppConstants.PAYMENTS_SCREEN_FROM_DEEP_LINK = true;
    openAbove(target, {
      package_item: forCheckout(plan, config.gst_percent),
      coupon_code: config.auto_apply_code?.code ?? '',
      isNewUser: link.showSkip ?? false,
      payment_mode_specific_offer: config.payment_mode_specific_offer,
      order_id: link.order_id,
    });
  });
