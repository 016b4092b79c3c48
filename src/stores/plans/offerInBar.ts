import type { PlansV2Response } from '@/api/endpoints/plans';
import { isUpgradeRenewalEnabled } from '@/core/flags/pricingFlags';

interface OfferInBar {
  text: string;
  /** Empty when the offer stays. */
  expiry: number | string;
}

/** The offer in the bar above the plans. Beside a festive one, which has a strip of its own, there is none. */
export function offerInBar({ extra_offer_banner_text, auto_apply_code }: PlansV2Response): OfferInBar | null {
  if (auto_apply_code?.is_festive_offer) return null;
  const hasExtra = extra_offer_banner_text?.code && !isUpgradeRenewalEnabled();
  const offer = hasExtra ? extra_offer_banner_text : auto_apply_code;
  const text = offer?.text_mobile || offer?.text;
  return text ? { text, expiry: offer?.expiry ?? '' } : null;
}
