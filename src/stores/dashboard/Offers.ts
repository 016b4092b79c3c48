import { PayloadCodec } from '@/api/PayloadCodec';
import { observeFields } from '@/core/stores/observeFields';
import { AccountState } from './AccountState';

/** One banner of the offer carousel. */
export interface OfferBannerItem {
  should_use_cta_banner?: boolean;
  cta_title?: string;
  cta_sub_title?: string;
  cta_button_text?: string;
  cta_text?: string;
  mobile_title?: string;
  web_title?: string;
  mobile_description?: string;
  web_description?: string;
  /** Milliseconds since the epoch, or an empty text. */
  expiry?: number | string;
}

interface Coupon {
  code?: string;
  text?: string;
  text_mobile?: string;
  expiry?: number | string;
}

interface OffersResponse {
  recharge_config: {
    offer_banner_list?: OfferBannerItem[];
    auto_apply_code?: Coupon & {
      offer_name?: string;
      is_festive_offer?: boolean;
      icon_mobile?: string;
      icon_mobile_width?: number;
      icon_mobile_height?: number;
    };
    extra_offer_banner_text?: Coupon;
  };
}

/** What the marketplace offers to buy at the moment: a carousel of banners and one coupon. */
export class Offers extends AccountState {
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
    super();
    observeFields(this);
  }

  /** Reads the encoded answer. What it doesn't name stays as it is. */
  protected takeOffers(answer: string): void {
    const { offer_banner_list, auto_apply_code, extra_offer_banner_text } =
      PayloadCodec.getDecryptedData<OffersResponse>(answer).recharge_config;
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
