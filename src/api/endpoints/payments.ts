import { AppConstants } from '@/core/AppConstants';
import { encoded, number, record, text } from '@/core/describe';
import { PayloadCodec } from '@/core/PayloadCodec';
import { Config } from '@/settings';
import { get, type Id, path, post, query, read } from '../endpoint';
import { getPlainly } from '../serviceClients';

const { getEncryptedData } = PayloadCodec;

// Trials and hired plans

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
