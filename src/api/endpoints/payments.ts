import { AppConstants } from '@/core/AppConstants';
import {
  anything,
  type Described,
  type Description,
  encoded,
  flag,
  id,
  listOf,
  number,
  record,
  text,
} from '@/core/describe';
import { PayloadCodec } from '@/core/PayloadCodec';
import { Config } from '@/settings';
import { get, type Id, path, post, query, read } from '../endpoint';
import { getPlainly } from '../serviceClients';

const { getEncryptedData } = PayloadCodec;

// Plans and offers

/** Milliseconds since the epoch, or an empty text. */
const moment: Description<number | string> = (value) => (value === '' ? '' : number(value));

const offerBanner = record(
  {},
  {
    should_use_cta_banner: flag,
    cta_title: text,
    cta_sub_title: text,
    cta_button_text: text,
    cta_text: text,
    mobile_title: text,
    web_title: text,
    mobile_description: text,
    web_description: text,
    expiry: moment,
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
    expiry: moment,
    offer_name: text,
    is_festive_offer: flag,
    icon_mobile: text,
    icon_mobile_width: number,
    icon_mobile_height: number,
  },
);
export type Coupon = Described<typeof coupon>;

const listedPlan = record(
  {},
  {
    offer_id: id,
    features: record({}, { app_v1: anything }),
    /** A free plan has none. */
    plan_amount: number,
    days_validity: number,
    free_plan_eligible: flag,
    free_plan_eligible_message: text,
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
      payment_mode_specific_offer: anything,
    },
  ),
});
export type PlansAndOffers = Described<typeof plansAndOffers>;

export const getPackageListV3 = () =>
  read(
    encoded(plansAndOffers),
    get('PAYMENT_API_URL', path`plans/?data=${getEncryptedData({ version: 3 })}`, 'bearer', 'label'),
  );

export const getPlansV2 = (params: { version?: number; source?: 'app' } = {}) =>
  get('PAYMENT_API_URL', path`/plans/v2/?data=${getEncryptedData(params)}`, 'bearer', 'label');

/** The service knows this question by its text: {"version":2,"job_post_id":"", "plans": 0 } in Base64. */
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

export interface FreeTrialQuestion {
  source: 'app';
  version: number;
  context: string;
}

/** Answers an empty text when there is no free trial. */
export const getFreeTrial = (params: FreeTrialQuestion) =>
  get('ACCOUNT_MS', path`free-trial/?data=${getEncryptedData(params)}`, 'bearer');

/** `data` is the encoded question for a hiring plan's price. */
export const getnewMacId = (data: string) => get('PAYMENT_API_URL', path`plans/hired-details/?data=${data}`, 'bearer');

export const getDBMonetizationStatus = (userId: Id) =>
  read(
    record({}, { is_db_monetization_experiment_enabled: flag }),
    get('ACCOUNT_MS', path`get-db-monetization-status/${userId}`, 'bearer', 'label'),
  );

export const requestCallback = (body: { company: string; openings: number; phone: string }) =>
  post('API_URL', 'api/employer/corporate/callback-requested/', body, 'bearer');

// Checkout

export const getOrderId = (order: string) =>
  get('API_URL', Config.API_PAYMENT_URL + path`/pg/api/checkout/?o=${order}&v=3`, 'bearer');

export const getOrderIdV2 = (order: string) =>
  get('API_URL', Config.API_PAYMENT_URL + path`/pg/api/checkout/v2/?o=${order}`, 'bearer');

export const updateOrder = (orderId: Id, mode: string) =>
  post('API_URL', Config.API_PAYMENT_URL + path`/pg/checkout/v2/${orderId}/payment-mode/`, { mode }, 'bearer');

export const getCheckoutPaymentMethods = (userId: Id) =>
  get('API_URL', Config.API_PAYMENT_URL + path`/pg/checkout-payment-methods/?user_id=${userId}`);

export const getSavedPaymentMethods = () => get('API_URL', 'api/employer/account/saved-payment-methods/', 'bearer');

export const getSavedCardList = (userId: Id) =>
  get('API_URL', path`api/employerapp/v3/get-saved-cards/?user_id=${userId}`, 'bearer');

export const verifyVpa = (vpa: string) => get('API_URL', Config.API_PAYMENT_URL + path`/pg/api/verify-vpa/?vpa=${vpa}`);

const askVendor = (address: string) => getPlainly(Config.JUSPAY + address, { Accept: 'application/json' });

export interface CardIssuer {
  bank?: string;
  brand?: string;
  juspay_bank_code?: string;
}

/** `bin` is the first six digits of the card's number. */
export const getCardInfo = (bin: string) =>
  askVendor(path`/cardbins/${bin}` + query({ merchant_id: AppConstants.JUSTPAY_MERCHANT_ID }));

export const getBankListAndOutages = () =>
  askVendor(
    path`/merchants/${AppConstants.JUSTPAY_MERCHANT_ID}/paymentmethods` +
      query({
        'options.add_emandate_payment_methods': false,
        'options.check_wallet_direct_debit_support': false,
        'options.add_supported_reference_ids': false,
        'options.add_tpv_payment_methods': false,
        'options.add_outage': true,
      }),
  );

export const getEmployerJuspayCustomerID = () => get('ACCOUNT_MS', 'get-juspay-customer-id/', 'bearer');

// Payment status

export const getOrderStatusById = (orderId: Id) =>
  get('API_URL', path`api/employerapp/v3/get-payment-status/${orderId}`, 'bearer');

export const getOrderStatusByIdV2 = (orderId: Id) =>
  get('ACCOUNT_MS', path`payment-status-realtime/?order_id=${orderId}`, 'bearer');

export const getPaymentStatusConfiguration = (orderId: Id, version = 2) =>
  get('ACCOUNT_MS', path`payment-status-configuration/?order_id=${orderId}&version=${version}`, 'bearer');

// Wallet

export const getMyTransactions = (page: string) =>
  get('API_URL', 'api/employerapp/v3/wallet/transactions/?' + page, 'bearer');

const walletExpiry = record({}, { expiring_wallet: record({ wallet_amount: number, wallet_expiry: text }) });

export const getWalletExpiry = () => read(encoded(walletExpiry), get('ACCOUNT_MS', '/expiring-wallet/', 'bearer'));

export const walletConfiguration = (jobPostId: Id) =>
  get('API_URL', path`api/employer/payments/wallet-configuration/?jobpost_id=${jobPostId}`, 'bearer');

export const getTopUpConfig = () => get('PAYMENT_API_URL', 'top-up/base-config/', 'bearer');

export interface TopUpOrder {
  jp_unit_count: number;
  db_unit_count: number;
  source: 'app';
}

export const createTopUpOrderConfig = (body: TopUpOrder) =>
  post('PAYMENT_API_URL', 'top-up/create-order-config/', body, 'bearer');

// Refunds

const refundConfig = record(
  {},
  {
    money_back_experiment_segment: text,
    refund_banner_enabled: flag,
    refund_banner_text_config: record({}, { refund_banner_header: text }),
    refund_feature_enabled: flag,
    refund_confirmation_required: flag,
    refund_status_enabled: flag,
    refund_ticket_status: text,
  },
);
export type RefundConfig = Described<typeof refundConfig>;

export const getRefundConfig = (page_source: string | null = null) =>
  read(refundConfig, get('ACCOUNT_MS', '/refund/config/' + query({ page_source }), 'bearer'));

export const getRefundTicketFormConfig = () => get('ACCOUNT_MS', '/refund/form-config/', 'bearer');

export const initiateRefund = (answers?: object) => post('ACCOUNT_MS', '/refund/initiate/', answers, 'bearer', 'label');
