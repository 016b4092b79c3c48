import type { Coupon, OfferBannerItem, PlansAndOffers } from '@/api/endpoints/plans';
import { observeFields } from '@/core/stores/observeFields';

/** What the marketplace offers to buy at the moment: a carousel of banners and one coupon. */
export class Offers {
  offerBannerList: OfferBannerItem[] = [];
  couponText = '';
  couponCode = '';
  couponIcon = '';
  couponIconHeight: number | null = null;
  couponIconWidth: number | null = null;
  offerName = '';
  offerExpiry: number | string = '';
  isFestiveOffer = false;
  /** The feature flag that gives corporate employers the usage bar and the carousel. */
  isUpgradeRenewalEnabled = false;

  constructor() {
    observeFields(this);
  }

  /** What the answer doesn't name stays as it is. */
  takeOffers({ recharge_config }: PlansAndOffers): void {
    const { offer_banner_list, auto_apply_code, extra_offer_banner_text } = recharge_config;
    this.offerBannerList = offer_banner_list ?? [];
    if (auto_apply_code) {
      this.takeCoupon(auto_apply_code);
      this.offerName = auto_apply_code.offer_name ?? '';
      this.isFestiveOffer = auto_apply_code.is_festive_offer ?? false;
      this.couponIcon = auto_apply_code.icon_mobile ?? '';
      this.couponIconWidth = auto_apply_code.icon_mobile_width ?? null;
      this.couponIconHeight = auto_apply_code.icon_mobile_height ?? null;
    }
    if (extra_offer_banner_text?.code && !this.isFestiveOffer && !this.isUpgradeRenewalEnabled) {
      this.takeCoupon(extra_offer_banner_text);
    }
  }

  private takeCoupon({ code, text, text_mobile, expiry }: Coupon): void {
    this.couponCode = code ?? '';
    this.couponText = text_mobile || text || '';
    this.offerExpiry = expiry ?? '';
  }
}
