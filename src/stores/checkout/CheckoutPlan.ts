import type { Id } from '@/api/endpoint';
import { readPaymentDetails } from './pgData';
import type { CheckoutRouteParams } from './routeParams';

/** The plan that is being bought, from whichever form the checkout was opened with. */
export interface CheckoutPlan {
  planName: string;
  /** Rupees without GST. */
  amount: number;
  gst_percent?: number;
  is_gst_enabled: boolean;
  offerId?: Id;
  /** Its id on the pricing page, where the order of a plan from a link names another one. */
  pricingId?: Id;
  payment_category?: string;
  /** Ties the plan to its price. */
  mac?: string;
  /** How many people a hired plan finds. */
  count?: number;
}

/** Only a plan that a link has named comes as an item of the older list. */
export const isFromLink = ({ pgData, package_item }: CheckoutRouteParams): boolean => !pgData && Boolean(package_item);

/** The plan alone, as a checkout takes it. Nothing when there is none. */
export function planIn({ pgData, gstPercent, package_item }: CheckoutRouteParams): CheckoutRouteParams | undefined {
  if (pgData) return { pgData, gstPercent };
  return package_item && { package_item };
}

/** Nothing when there is no plan, or none that has a price. */
export function checkoutPlanOf({ pgData, gstPercent, package_item }: CheckoutRouteParams): CheckoutPlan | undefined {
  if (pgData) {
    const details = readPaymentDetails(pgData);
    return (
      details && {
        planName: details.plan_name ?? '',
        amount: details.amount,
        gst_percent: gstPercent,
        is_gst_enabled: Boolean(gstPercent),
        offerId: details.offer_id,
        payment_category: pgData.payment_category,
        mac: details.mac,
      }
    );
  }
  if (package_item?.plan_amount === undefined) return undefined;
  const { plan_name = '', plan_amount, gst_percent, plan_id, offer_id, payment_category, mac, count } = package_item;
  return {
    planName: plan_name,
    amount: plan_amount,
    gst_percent,
    is_gst_enabled: Boolean(gst_percent),
    offerId: plan_id,
    pricingId: offer_id,
    payment_category,
    mac,
    count,
  };
}
