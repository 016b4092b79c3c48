import type { Id } from '@/api/endpoint';
import type { PaymentModeOffers, PgData } from '@/api/endpoints/plans';
import type { PackageItem } from './packageItem';

/** A link can open the pricing page to buy one plan at once. */
export interface PricingParams {
  showBack?: boolean;
  /** The `offer_id` of that plan. */
  sku_id?: Id;
  payment_source?: string;
  offer_id?: Id;
  [name: string]: unknown;
}

/** The checkout is opened for a `pgData` with its GST, or for a `package_item`. */
export interface CheckoutRouteParams {
  pgData?: PgData;
  gstPercent?: number;
  package_item?: PackageItem;
  coupon_code?: string;
  payment_mode_specific_offer?: PaymentModeOffers | null;
  /** The first purchase of a new employer. */
  isNewUser?: boolean;
  /** From a link. */
  order_id?: Id;
  /** Back from a failed payment, with the id of its order. */
  showPaymentFailure?: boolean;
  previousOrderId?: Id;
}

declare module '@/core/navigation/routeParams' {
  interface RouteParameters {
    PaymentOptions: CheckoutRouteParams;
    PackageList: PricingParams | undefined;
    MwebCheckoutPage: { mwebCheckoutUrl: string };
  }
}
