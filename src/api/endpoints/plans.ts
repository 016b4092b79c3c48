import {
  anything,
  type Described,
  type Description,
  encoded,
  flag,
  id,
  listOf,
  mapOf,
  number,
  record,
  statusOnly,
  text,
  withSent,
} from '@/core/describe';
import { PayloadCodec } from '@/core/PayloadCodec';
import { get, type Id, path, patiently, quietly, read } from '../endpoint';

const { getEncryptedData } = PayloadCodec;

// Offers

/** A time in epoch milliseconds, or an empty text. */
const moment: Description<number | string> = (value) => (value === '' ? '' : number(value));

const offerBanner = record(
  {},
  {
    inner_background_color: text,
    outer_background_color: text,
    mobile_title: text,
    web_title: text,
    mobile_description: text,
    web_description: text,
    expiry: moment,
    mobile_image: text,
    icon_mobile_height: number,
    icon_mobile_width: number,
    /** The home shows this offer as a banner with a button. */
    should_use_cta_banner: flag,
    cta_title: text,
    cta_sub_title: text,
    cta_button_text: text,
    cta_text: text,
  },
);
/** One banner of the offer carousel. */
export type OfferBannerItem = Described<typeof offerBanner>;

const coupon = record(
  {},
  {
    code: text,
    text: text,
    text_mobile: text,
    /** Epoch milliseconds, or a date as text. */
    expiry: id,
    offer_name: text,
    is_festive_offer: flag,
    icon_mobile: text,
    icon_mobile_width: number,
    icon_mobile_height: number,
  },
);
export type Coupon = Described<typeof coupon>;

export const paymentModeOffers = mapOf(record({}, { text, payment_mode_discount: number }));
/** By payment mode: "CARD", "UPI", "NB" or "WALLET". */
export type PaymentModeOffers = Described<typeof paymentModeOffers>;

// The older list of plans, which links and the older checkout use, and the offers on the home

const listedPlan = record(
  {},
  {
    offer_id: id,
    plan_id: id,
    plan_name: text,
    /** In rupees without GST. Absent for a free plan. */
    plan_amount: number,
    payment_category: text,
    /** The service's signature of the plan and its price, which is sent back with the order. */
    mac: text,
    refund_banner_enabled: flag,
    /** For a hired plan, the number of people to hire. */
    count: number,
    free_plan_eligible: flag,
    free_plan_eligible_message: text,
    days_validity: number,
    msg: text,
    features: record({}, { app_v1: anything }),
  },
);
export type ListedPlan = Described<typeof listedPlan>;

const plansAndOffers = record({
  recharge_config: record(
    {},
    {
      plan_amount_shown: listOf(listedPlan),
      gst_percent: number,
      offer_banner_list: listOf(offerBanner),
      auto_apply_code: coupon,
      extra_offer_banner_text: coupon,
      payment_mode_specific_offer: paymentModeOffers,
    },
  ),
});
export type PlansAndOffers = Described<typeof plansAndOffers>;

export const getPackageListV3 = () =>
  read(
    encoded(plansAndOffers),
    get('PAYMENT_API_URL', path`plans/?data=${getEncryptedData({ version: 3 })}`, 'bearer', 'label'),
  );

/** The service expects exactly this text: {"version":2,"job_post_id":"", "plans": 0 } in Base64. */
export const getPaymentOffers = () =>
  read(
    encoded(plansAndOffers),
    get(
      'PAYMENT_API_URL',
      'plans/?data=eyJ2ZXJzaW9uIjoyLCJqb2JfcG9zdF9pZCI6IiIsICJwbGFucyI6IDAgfQ==',
      'bearer',
      'label',
    ),
  );

// The plans of the pricing page

/** The service's record of one purchase. The checkout is opened with it, and the web checkout gets all its fields. */
export interface PgData {
  /** JSON text: `readPaymentDetails` reads it. */
  payment_details: string;
  payment_category?: string;
  mac?: string;
  is_gst_enabled?: boolean;
  [field: string]: unknown;
}

const isPgData = (value: unknown): value is PgData => record({ payment_details: text })(value) !== undefined;
export const pgData: Description<PgData> = (value) => (isPgData(value) ? value : undefined);

const sku = record(
  {},
  {
    offer_id: id,
    /** In rupees without GST, like the other prices. */
    amount: number,
    discounted_amount: number,
    gst_percent: number,
    pg_data: pgData,
    offer_text: text,
    is_selected: flag,
    cta: record(
      {},
      {
        title: text,
        subtitle: text,
        heading: text,
        heading_label: text,
        heading_icon_selected: text,
        heading_icon_unselected: text,
      },
    ),
    plan_info: text,
    number_of_benefits_display: record({}, { mobilewebsite: number }),
    features: record(
      {},
      {
        benefits: record(
          {},
          {
            points: listOf(text),
            /** The URL of an icon for each of the `points`, or an empty text if it has none. */
            icons: listOf((value) => text(value) ?? ''),
          },
        ),
        preferred: flag,
        plan_name: text,
        plan_name_postfix: text,
        description_1: text,
        extra_database_unlock_count: number,
        extra_jobposts_live: number,
      },
    ),
    show_strike_off: flag,
    amount_before_upgrade_reduction: number,
    per_month_text: text,
    should_disable_plan: flag,
    show_dynamic_button_text: flag,
    dynamic_button_text: text,
    plan_amount_credit: number,
    days_validity: number,
    database_unlock_count: number,
    no_of_job_live_simultaneously: number,
    validity: number,
    extra_validity: number,
  },
);
/** One plan that can be bought. */
export type Sku = Described<typeof sku>;

const skuCategory = record(
  {},
  {
    skus: listOf(sku),
    preferred_plan_text: text,
    payment_category: text,
    plan_title: text,
    plan_icon_url: text,
    plan_tip: record({}, { description: text, icon_url: text }),
    plan_description: text,
    sku_category_tags: listOf(record({}, { icon: text, text })),
    /** True for any value that isn't empty. */
    is_recommended: Boolean,
    cta_text: text,
  },
);
/** A category of plans, such as wallet plans. */
export type SkuCategoryConfig = Described<typeof skuCategory>;

const plansV2 = record(
  {},
  {
    plans_config: mapOf(skuCategory),
    auto_apply_code: coupon,
    offer_banner_list: listOf(offerBanner),
    extra_offer_banner_text: coupon,
    payment_mode_specific_offer: paymentModeOffers,
    contact_support_numbers: listOf(text),
  },
);
export type PlansV2Response = Described<typeof plansV2>;

export const getPlansV2 = (params: { version?: number; source?: 'app' } = {}) =>
  read(encoded(plansV2), get('PAYMENT_API_URL', path`/plans/v2/?data=${getEncryptedData(params)}`, 'bearer', 'label'));

export const getDBMonetizationStatus = (userId: Id) =>
  read(
    record({}, { is_db_monetization_experiment_enabled: flag }),
    get('ACCOUNT_MS', path`get-db-monetization-status/${userId}`, 'bearer', 'label'),
  );

export const requestCallback = (body: { company: string; openings: number; phone: string }) =>
  read(statusOnly, patiently.post('API_URL', 'api/employer/corporate/callback-requested/', body, 'bearer'));

// Top-ups

const topUpConfig = record(
  {},
  {
    top_up_applicable: flag,
    /** Prices of one job post and of one unlock, in rupees. */
    per_jp_price: number,
    per_db_price: number,
    max_jp_allowed_per_top_up: number,
    max_db_allowed_per_top_up: number,
    valid_till: text,
  },
);
export type TopUpConfig = Described<typeof topUpConfig>;

/** If the answer is lost, the top-up disappears from the plans, even while the employer is choosing one. */
export const getTopUpConfig = () =>
  read(record({ data: topUpConfig }), quietly.get('PAYMENT_API_URL', 'top-up/base-config/', 'bearer'));

export interface TopUpOrder {
  jp_unit_count: number;
  db_unit_count: number;
  source: 'app';
}

/** The payment details of a top-up order. Its optional fields also go into the `PgData` of the checkout. */
const topUpOrder = record({ amount: number }, { gst_percent: number, payment_category: text, mac: text });

export const createTopUpOrderConfig = (body: TopUpOrder) =>
  read(encoded(withSent(topUpOrder)), patiently.post('PAYMENT_API_URL', 'top-up/create-order-config/', body, 'bearer'));
