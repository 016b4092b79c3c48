import type { Coupon, OfferBannerItem, PlansAndOffers } from '@/api/endpoints/plans';
import { observeFields } from '@/core/stores/observeFields';

/** The current offers of the marketplace: a carousel of banners, and a coupon. */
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
  /** Feature flag that shows corporate employers the usage bar and the carousel. */
  isUpgradeRenewalEnabled = false;

  constructor() {
    observeFields(this);
  }

  /** Stores the offers. A missing coupon doesn't remove the former one. */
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
