import type { PlansV2Response } from '@/api/endpoints/plans';
import { isUpgradeRenewalEnabled } from '@/core/flags/pricingFlags';

interface OfferInBar {
  text: string;
  /** End of the offer; empty if it has none. */
  expiry: number | string;
}

/** The offer for the bar above the plans. A festive offer has its own banner, and then there is no bar. */
export function offerInBar({ extra_offer_banner_text, auto_apply_code }: PlansV2Response): OfferInBar | null {
  if (auto_apply_code?.is_festive_offer) return null;
  const hasExtra = extra_offer_banner_text?.code && !isUpgradeRenewalEnabled();
  const offer = hasExtra ? extra_offer_banner_text : auto_apply_code;
  const text = offer?.text_mobile || offer?.text;
  return text ? { text, expiry: offer?.expiry ?? '' } : null;
}
