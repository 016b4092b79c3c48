import { ApiCallWrappers } from '@/api/ApiCallWrappers';
import { STATUS } from '@/api/callAPIs';
import { getPackageListV3 } from '@/api/endpoints/payments';
import { PayloadCodec } from '@/api/PayloadCodec';
import { AppConstants } from '@/core/AppConstants';
import { toastFailure } from '@/ui/failures';
import { isObject } from '@/core/utility/values';
import { RouteNames } from '@/core/navigation/RouteNames';
import { follow } from './following';
import { openAbove } from './openAbove';

interface Plan {
  offer_id?: unknown;
  /** A free plan has none. */
  plan_amount?: number;
  days_validity?: number;
  features?: { app_v1?: unknown };
  free_plan_eligible?: boolean;
  free_plan_eligible_message?: string;
}

interface PlanList {
  recharge_config?: {
    gst_percent?: number;
    plan_amount_shown?: Plan[];
    auto_apply_code?: { code?: string } | null;
    payment_mode_specific_offer?: unknown;
  };
}

export type CheckoutRoute = typeof RouteNames.PaymentOptions | typeof RouteNames.PaymentStatusScreen;

export const isCheckoutRoute = (name: string): name is CheckoutRoute =>
  name === RouteNames.PaymentOptions || name === RouteNames.PaymentStatusScreen;

const forFreePlan = (plan: Plan) => ({
  overlay: !plan.free_plan_eligible,
  overlayMessage: plan.free_plan_eligible_message,
  days_validity: plan.days_validity || 5,
});

const forCheckout = (plan: Plan, gst_percent?: number) => ({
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
    const answer = await ApiCallWrappers.callGetApi(getPackageListV3());
    if (!isLatest()) return;
    // An earlier link may have opened a checkout that was left without paying.
    AppConstants.PAYMENTS_SCREEN_FROM_DEEP_LINK = false;
    const { recharge_config: config }: PlanList =
      answer.status === STATUS.SUCCESS ? PayloadCodec.getDecryptedData<PlanList>(answer.data) : {};
    const plans = config?.plan_amount_shown ?? [];
    if (!config || !plans.length) return toastFailure(answer.error);

    const plan = plans.find(({ offer_id }) => offer_id !== undefined && offer_id === link.offer_id);
    // Nobody pays for another plan than the one that was offered.
    if (!plan) return openAbove(RouteNames.PackageList, { showBack: true });

    AppConstants.PAYMENTS_SCREEN_FROM_DEEP_LINK = true;
    openAbove(target, {
      package_item: forCheckout(plan, config.gst_percent),
      coupon_code: (isObject(config.auto_apply_code) && config.auto_apply_code.code) || '',
      isNewUser: link.showSkip ?? false,
      payment_mode_specific_offer: config.payment_mode_specific_offer,
      order_id: link.order_id,
    });
  });
