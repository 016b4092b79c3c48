import { paymentModeOffers, pgData } from '@/api/endpoints/plans';
import { type Description, flag, id, number, orNone, text } from '@/core/describe';
import type { ParamsOf } from '@/core/navigation/useRouteParams';
import { isObject } from '@/core/utility/values';
import type { PackageItem } from './packageItem';

/** Only `packageItem` makes them. */
const isPackageItem = (value: unknown): value is PackageItem => isObject(value);
const package_item: Description<PackageItem> = (value) => (isPackageItem(value) ? value : undefined);

/** The checkout is opened for a `pgData` with its GST, or for a `package_item`. */
export const checkoutParams = {
  pgData,
  gstPercent: number,
  package_item,
  coupon_code: text,
  payment_mode_specific_offer: orNone(paymentModeOffers),
  /** The first purchase of a new employer. */
  isNewUser: flag,
  /** From a link. */
  order_id: id,
  /** Back from a failed payment, with the id of its order. */
  showPaymentFailure: flag,
  previousOrderId: id,
};
export type CheckoutRouteParams = ParamsOf<typeof checkoutParams>;

declare module '@/core/navigation/routeParams' {
  interface RouteParameters {
    PaymentOptions: CheckoutRouteParams;
    /** The plan that is paid there goes on to the status of its payment. */
    MwebCheckoutPage: CheckoutRouteParams & { mwebCheckoutUrl: string };
  }
}
