import { flag, id, text } from '@/core/describe';
import type { ParamsOf } from '@/core/navigation/useRouteParams';

/** A link can open the pricing page to buy one plan at once. */
export const pricingParams = {
  showBack: flag,
  /** The `offer_id` of that plan. */
  sku_id: id,
  payment_source: text,
  offer_id: id,
};
export type PricingParams = ParamsOf<typeof pricingParams>;

declare module '@/core/navigation/routeParams' {
  interface RouteParameters {
    PackageList: (PricingParams & { [name: string]: unknown }) | undefined;
  }
}
