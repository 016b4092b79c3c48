import { AppConstants } from '@/core/AppConstants';
import { Config } from '@/settings';
import { get, type Id, path, post, query } from '../endpoint';
import { PayloadCodec } from '../PayloadCodec';
import { getPlainly } from '../serviceClients';

// Where an answer is typed as text, the whole of it is encoded.

const { getEncryptedData } = PayloadCodec;

// Plans and offers

export const getPackageListV3 = () =>
  get<string>('PAYMENT_API_URL', path`plans/?data=${getEncryptedData({ version: 3 })}`, 'bearer', 'label');

export const getPlansV2 = (params: { version?: number; source?: 'app' } = {}) =>
  get<string>('PAYMENT_API_URL', path`/plans/v2/?data=${getEncryptedData(params)}`, 'bearer', 'label');

/** The service knows this question by its text: {"version":2,"job_post_id":"", "plans": 0 } in Base64. */
export const getPaymentOffers = () =>
  get<string>(
    'PAYMENT_API_URL',
    'plans/?data=eyJ2ZXJzaW9uIjoyLCJqb2JfcG9zdF9pZCI6IiIsICJwbGFucyI6IDAgfQ==',
    'bearer',
    'label',
  );

export interface FreeTrialQuestion {
  source: 'app';
  version: number;
  context: string;
}

/** Answers an empty text when there is no free trial. */
export const getFreeTrial = (params: FreeTrialQuestion) =>
  get<string>('ACCOUNT_MS', path`free-trial/?data=${getEncryptedData(params)}`, 'bearer');

/** `data` is the encoded question for a hiring plan's price. */
export const getnewMacId = (data: string) =>
  get<string>('PAYMENT_API_URL', path`plans/hired-details/?data=${data}`, 'bearer');

export const getDBMonetizationStatus = (userId: Id) =>
  get<{ is_db_monetization_experiment_enabled?: boolean }>(
    'ACCOUNT_MS',
    path`get-db-monetization-status/${userId}`,
    'bearer',
    'label',
  );

export const requestCallback = (body: { company: string; openings: number; phone: string }) =>
  post('API_URL', 'api/employer/corporate/callback-requested/', body, 'bearer');

// Checkout

export const getOrderId = <T>(order: string) =>
  get<T>('API_URL', Config.API_PAYMENT_URL + path`/pg/api/checkout/?o=${order}&v=3`, 'bearer');

export const getOrderIdV2 = <T>(order: string) =>
  get<T>('API_URL', Config.API_PAYMENT_URL + path`/pg/api/checkout/v2/?o=${order}`, 'bearer');

export const updateOrder = (orderId: Id, mode: string) =>
  post('API_URL', Config.API_PAYMENT_URL + path`/pg/checkout/v2/${orderId}/payment-mode/`, { mode }, 'bearer');

export const getCheckoutPaymentMethods = <T>(userId: Id) =>
  get<T>('API_URL', Config.API_PAYMENT_URL + path`/pg/checkout-payment-methods/?user_id=${userId}`);

export const getSavedPaymentMethods = <T>() =>
  get<T>('API_URL', 'api/employer/account/saved-payment-methods/', 'bearer');

export const getSavedCardList = <T>(userId: Id) =>
  get<{ cards?: T[] }>('API_URL', path`api/employerapp/v3/get-saved-cards/?user_id=${userId}`, 'bearer');

export const verifyVpa = (vpa: string) =>
  get<{ status?: string }>('API_URL', Config.API_PAYMENT_URL + path`/pg/api/verify-vpa/?vpa=${vpa}`);

const askVendor = <T>(address: string) => getPlainly<T>(Config.JUSPAY + address, { Accept: 'application/json' });

export interface CardIssuer {
  bank?: string;
  brand?: string;
  juspay_bank_code?: string;
}

/** `bin` is the first six digits of the card's number. */
export const getCardInfo = (bin: string) =>
  askVendor<CardIssuer>(path`/cardbins/${bin}` + query({ merchant_id: AppConstants.JUSTPAY_MERCHANT_ID }));

export const getBankListAndOutages = <T>() =>
  askVendor<T>(
    path`/merchants/${AppConstants.JUSTPAY_MERCHANT_ID}/paymentmethods` +
      query({
        'options.add_emandate_payment_methods': false,
        'options.check_wallet_direct_debit_support': false,
        'options.add_supported_reference_ids': false,
        'options.add_tpv_payment_methods': false,
        'options.add_outage': true,
      }),
  );

export const getEmployerJuspayCustomerID = () =>
  get<{ juspay_customer_id?: string }>('ACCOUNT_MS', 'get-juspay-customer-id/', 'bearer');

// Payment status

export const getOrderStatusById = <T extends { status?: string }>(orderId: Id) =>
  get<T>('API_URL', path`api/employerapp/v3/get-payment-status/${orderId}`, 'bearer');

export const getOrderStatusByIdV2 = <T extends { status?: string }>(orderId: Id) =>
  get<T>('ACCOUNT_MS', path`payment-status-realtime/?order_id=${orderId}`, 'bearer');

export const getPaymentStatusConfiguration = <T>(orderId: Id, version = 2) =>
  get<{ upsell_data?: T }>(
    'ACCOUNT_MS',
    path`payment-status-configuration/?order_id=${orderId}&version=${version}`,
    'bearer',
  );

// Wallet

export const getMyTransactions = <T>(page: string) =>
  get<T>('API_URL', 'api/employerapp/v3/wallet/transactions/?' + page, 'bearer');

export const getWalletExpiry = () => get<string>('ACCOUNT_MS', '/expiring-wallet/', 'bearer');

export const walletConfiguration = <T>(jobPostId: Id) =>
  get<T>('API_URL', path`api/employer/payments/wallet-configuration/?jobpost_id=${jobPostId}`, 'bearer');

export const getTopUpConfig = <T>() => get<{ data?: T }>('PAYMENT_API_URL', 'top-up/base-config/', 'bearer');

export interface TopUpOrder {
  jp_unit_count: number;
  db_unit_count: number;
  source: 'app';
}

export const createTopUpOrderConfig = (body: TopUpOrder) =>
  post<string>('PAYMENT_API_URL', 'top-up/create-order-config/', body, 'bearer');

// Refunds

export interface RefundConfig {
  money_back_experiment_segment?: string;
  refund_banner_enabled?: boolean;
  refund_banner_text_config?: { refund_banner_header?: string } | null;
  refund_feature_enabled?: boolean;
  refund_confirmation_required?: boolean;
  refund_status_enabled?: boolean;
  refund_ticket_status?: string;
}

export const getRefundConfig = (page_source: string | null = null) =>
  get<RefundConfig>('ACCOUNT_MS', '/refund/config/' + query({ page_source }), 'bearer');

export const getRefundTicketFormConfig = <T>() => get<T>('ACCOUNT_MS', '/refund/form-config/', 'bearer');

export const initiateRefund = (answers?: object) =>
  post<{ ticket_id?: Id }>('ACCOUNT_MS', '/refund/initiate/', answers, 'bearer', 'label');
