import type { Id } from '@/api/endpoint';
import { readPaymentDetails } from './pgData';
import type { CheckoutRouteParams } from './routeParams';

/** The plan that is being bought, whether the checkout was opened with `pgData` or with a `package_item`. */
export interface CheckoutPlan {
  planName: string;
  /** In rupees without GST. */
  amount: number;
  gst_percent?: number;
  is_gst_enabled: boolean;
  offerId?: Id;
  /** The plan's id on the pricing page. Set for a plan from a link, for which `offerId` is another id. */
  pricingId?: Id;
  payment_category?: string;
  /** The service's signature of the plan and its price. */
  mac?: string;
  /** For a hired plan, the number of people to hire. */
  count?: number;
}

/** Whether a link has opened the checkout. Only then is the plan a `package_item`, from the older list of plans. */
export const isFromLink = ({ pgData, package_item }: CheckoutRouteParams): boolean => !pgData && Boolean(package_item);

/** Only those parameters that hold the plan. Undefined if there is no plan. */
export function planIn({ pgData, gstPercent, package_item }: CheckoutRouteParams): CheckoutRouteParams | undefined {
  if (pgData) return { pgData, gstPercent };
  return package_item && { package_item };
}

/** Undefined if there is no plan, or if its price is missing. */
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
