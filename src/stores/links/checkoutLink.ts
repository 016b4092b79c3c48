import { callAPIs } from '@/api/callAPIs';
import { getPackageListV3 } from '@/api/endpoints/plans';
import { STATUS } from '@/core/ApiResult';
import { id } from '@/core/describe';
import { RouteNames } from '@/core/navigation/RouteNames';
import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { packageItem } from '@/stores/checkout/packageItem';
import { toastFailure } from '@/ui/failures';
import { follow } from './following';
import { openAbove } from './openAbove';
import { showWait } from '@/core/navigation/showWait';

export type CheckoutRoute = typeof RouteNames.PaymentOptions | typeof RouteNames.PaymentStatusScreen;

export const isCheckoutRoute = (name: string): name is CheckoutRoute =>
  name === RouteNames.PaymentOptions || name === RouteNames.PaymentStatusScreen;

/** Opens the checkout, or the status of its payment, for the plan that a link names. */
export const navigateToCheckoutOrPaymentStatusFromSingularDLOrNotificationDL = (
  target: CheckoutRoute,
  link: Record<string, unknown>,
): Promise<void> =>
  follow(async (isLatest) => {
    const order_id = id(link.order_id);
    // A link with an order but no plan asks only for the status of its payment.
    if (target === RouteNames.PaymentStatusScreen && order_id !== undefined && id(link.offer_id) === undefined) {
      return openAbove(target, { order_id });
    }

    const answer = await showWait(callAPIs(getPackageListV3()));
    if (!isLatest()) return;
    if (answer.status === STATUS.ERROR) return toastFailure(answer);
    const { recharge_config: config } = answer.data;
    const plans = config?.plan_amount_shown ?? [];
    if (!config || !plans.length) return showToast(AppStrings.something_went_wrong);

    const plan = plans.find(({ offer_id }) => offer_id !== undefined && offer_id === link.offer_id);
    // If the plan is no longer on sale, the employer has to choose another one.
    if (!plan) return openAbove(RouteNames.PackageList, { showBack: true });

    openAbove(target, {
      package_item: packageItem(plan, config.gst_percent),
      coupon_code: config.auto_apply_code?.code ?? '',
      isNewUser: Boolean(link.showSkip),
      payment_mode_specific_offer: config.payment_mode_specific_offer,
      order_id,
    });
  });
