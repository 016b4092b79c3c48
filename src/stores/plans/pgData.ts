import type { Id } from '@/api/endpoint';
import type { Coupon, ListedPlan, PaymentModeOffers, PgData } from '@/api/endpoints/plans';
import { type Described, flag, id, number, record, text } from '@/core/describe';

export type { PgData } from '@/api/endpoints/plans';

const paymentDetails = record(
  /** Rupees without GST. */
  { amount: number },
  { plan_name: text, offer_id: id, mac: text, refund_banner_enabled: flag },
);
/** What is bought, and for how much. */
export type PaymentDetails = Described<typeof paymentDetails>;

/** Nothing when the details can't be read: then there is nothing to pay for. */
export function readPaymentDetails(pgData: PgData | undefined): PaymentDetails | undefined {
  try {
    return paymentDetails(JSON.parse(pgData?.payment_details ?? ''));
  } catch {
    return undefined;
  }
}

/** What a purchase takes from the pricing page to a checkout. The web checkout's stays on the phone, for the status page. */
export interface CheckoutHandoff {
  pgData?: PgData;
  gstPercent?: number;
  autoApplyCode: Coupon | null;
  paymentModeSpecificOffer: PaymentModeOffers | null;
}

/** A plan of the older list, completed by `packageItem`. */
export interface PackageItem extends Omit<ListedPlan, 'features'> {
  gst_percent?: number;
  features?: unknown;
  showMore: boolean;
  /** Only of a free plan: whether the employer can't have it, and why. */
  overlay?: boolean;
  overlayMessage?: string;
}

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
