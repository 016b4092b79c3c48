import { flag, id, text } from '@/core/describe';
import type { ParamsOf } from '@/core/navigation/useRouteParams';

export const pricingParams = {
  showBack: flag,
  /** The `offer_id` of a plan to buy at once, set by links. */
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
