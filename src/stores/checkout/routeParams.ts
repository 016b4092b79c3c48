import { paymentModeOffers, pgData } from '@/api/endpoints/plans';
import { type Description, flag, id, number, orNone, text } from '@/core/describe';
import type { ParamsOf } from '@/core/navigation/useRouteParams';
import { isObject } from '@/core/utility/values';
import type { PackageItem } from './packageItem';

/** Any object is accepted, since only `packageItem` creates this parameter. */
const isPackageItem = (value: unknown): value is PackageItem => isObject(value);
const package_item: Description<PackageItem> = (value) => (isPackageItem(value) ? value : undefined);

/** The plan is in `pgData` and `gstPercent`, or in `package_item`. */
export const checkoutParams = {
  pgData,
  gstPercent: number,
  package_item,
  coupon_code: text,
  payment_mode_specific_offer: orNone(paymentModeOffers),
  /** Whether it is the first purchase of a new employer. */
  isNewUser: flag,
  /** Set by links. */
  order_id: id,
  /** Whether the checkout opens because a payment has just failed. */
  showPaymentFailure: flag,
  /** Id of the order whose status page has led back to the checkout. */
  previousOrderId: id,
};
export type CheckoutRouteParams = ParamsOf<typeof checkoutParams>;

declare module '@/core/navigation/routeParams' {
  interface RouteParameters {
    PaymentOptions: CheckoutRouteParams;
    /** The checkout's parameters are passed on to the status page when the payment has ended. */
    MwebCheckoutPage: CheckoutRouteParams & { mwebCheckoutUrl: string };
  }
}
