import { AppConstants } from '@/core/AppConstants';
import {
  anything,
  type Described,
  encoded,
  flag,
  id,
  json,
  listOf,
  mapOf,
  number,
  orNone,
  record,
  statusOnly,
  text,
} from '@/core/describe';
import { PayloadCodec } from '@/core/PayloadCodec';
import { amount } from '@/core/session/UserConfig';
import { Config } from '@/settings';
import { get, type Id, path, patiently, post, query, quietly, read } from '../endpoint';
import { getPlainly } from '../serviceClients';
import { walletDetails } from './confirmationRecords';
import { paymentModeOffers } from './plans';

const { getEncryptedData } = PayloadCodec;

// Trials and hired plans

export interface FreeTrialQuestion {
  source: 'app';
  version: number;
  context: string;
}

const benefits = record({}, { title: text, points: listOf(text) });
const freeTrial = record(
  {},
  {
    small_icon_url: text,
    title: text,
    free_trial_benefits: benefits,
    paid_plan_benefits: benefits,
    cta: record({}, { text }),
  },
);
export type FreeTrial = Described<typeof freeTrial>;

/** The answer is empty if there is no free trial. */
export const getFreeTrial = (params: FreeTrialQuestion) =>
  read(orNone(encoded(freeTrial)), get('ACCOUNT_MS', path`free-trial/?data=${getEncryptedData(params)}`, 'bearer'));

/** Loads the price of a hired plan. `data` is the encoded record of the plan and the number of people to hire. */
export const getnewMacId = (data: string) =>
  read(
    encoded(record({ mac: text, plan_amount: number })),
    quietly.get('PAYMENT_API_URL', path`plans/hired-details/?data=${data}`, 'bearer'),
  );

// Checkout

const checkoutOrder = record(
  { order_id: text },
  { client_auth_token: text, juspay_customer_id: text, payment_mode_specific_offer: paymentModeOffers },
);
export type CheckoutOrderResponse = Described<typeof checkoutOrder>;

/**
 * Creates the order for a plan that was opened by a link. All other plans go to `getOrderIdV2`. `order` is the order's
 * JSON in Base64.
 */
export const getOrderId = (order: string) =>
  read(
    checkoutOrder,
    patiently.get('API_URL', Config.API_PAYMENT_URL + path`/pg/api/checkout/?o=${order}&v=3`, 'bearer'),
  );

export const getOrderIdV2 = (order: string) =>
  read(
    checkoutOrder,
    patiently.get('API_URL', Config.API_PAYMENT_URL + path`/pg/api/checkout/v2/?o=${order}`, 'bearer'),
  );

export const updateOrder = (orderId: Id, mode: string) =>
  read(
    statusOnly,
    post('API_URL', Config.API_PAYMENT_URL + path`/pg/checkout/v2/${orderId}/payment-mode/`, { mode }, 'bearer'),
  );

const paymentMethodItem = record(
  { payment_method: text },
  { description: text, extra_data: record({}, { icon_url: text }), isSelected: flag },
);
/** A wallet or a bank to pay with. */
export type PaymentMethodItem = Described<typeof paymentMethodItem>;

const methodList = listOf(paymentMethodItem);

const paymentsConfig = record(
  {
    /** The order of the checkout's sections: "CARD", "UPI", "WALLET" and "NB" (net banking). */
    payment_method_order: listOf(text),
  },
  {
    payment_methods: record(
      {},
      {
        CARD: listOf(anything),
        UPI: listOf(anything),
        WALLET: methodList,
        NB: methodList,
        /** All banks with net banking, not just the popular ones. */
        NB_DUMP: json(methodList),
      },
    ),
    /** Package names of UPI apps. */
    popular_upi_apps: listOf(text),
    disabled_upi_apps: listOf(text),
    popular_wallets: methodList,
    popular_net_banking_banks: methodList,
    /** Parts of UPI ids after the "@". */
    disabled_upi_handles: listOf(text),
    warn_disabled_upi_handles: listOf(text),
    disabled_card_networks: listOf(text),
    /** Names of the banks whose cards can't be used, by card network. */
    disabled_card_banks: mapOf(listOf(text)),
  },
);
export type PaymentsConfig = Described<typeof paymentsConfig>;

export const getCheckoutPaymentMethods = (userId: Id) =>
  read(paymentsConfig, get('API_URL', Config.API_PAYMENT_URL + path`/pg/checkout-payment-methods/?user_id=${userId}`));

const savedCard = record(
  { token: text },
  {
    brand: text,
    bank: text,
    /** The masked card number. */
    number: text,
    tokenize: flag,
  },
);
export type SavedCard = Described<typeof savedCard>;

const savedPaymentMethods = record(
  {},
  {
    cards: listOf(savedCard),
    /** Cards that can't be used at the moment. */
    disabled_cards: listOf(record({ token: text })),
    vpa: listOf(record({ vpa: text })),
  },
);
export type SavedPaymentMethods = Described<typeof savedPaymentMethods>;

export const getSavedPaymentMethods = () =>
  read(savedPaymentMethods, get('API_URL', 'api/employer/account/saved-payment-methods/', 'bearer'));

/** `isin` has the first digits of the card number. */
const listedCard = record({ token: text }, { isin: text });
export type ListedCard = Described<typeof listedCard>;

export const getSavedCardList = (userId: Id) =>
  read(
    record({ cards: listOf(listedCard) }),
    get('API_URL', path`api/employerapp/v3/get-saved-cards/?user_id=${userId}`, 'bearer'),
  );

/** Checks a UPI id. `status` is "VALID" if it exists. */
export const verifyVpa = (vpa: string) =>
  read(record({}, { status: text }), get('API_URL', Config.API_PAYMENT_URL + path`/pg/api/verify-vpa/?vpa=${vpa}`));

const askVendor = (address: string) => getPlainly(Config.JUSPAY + address, { Accept: 'application/json' });

const cardIssuer = record({}, { bank: text, brand: text, juspay_bank_code: text });
export type CardIssuer = Described<typeof cardIssuer>;

/** `bin` is the first six digits of the card's number. */
export const getCardInfo = (bin: string) =>
  read(cardIssuer, askVendor(path`/cardbins/${bin}` + query({ merchant_id: AppConstants.JUSTPAY_MERCHANT_ID })));

const vendorMethod = record(
  {},
  { payment_method: text, payment_method_type: text, description: text, juspay_bank_code: text },
);
/** `payment_method_type` is "CARD", "NB" or "WALLET". */
export type VendorMethod = Described<typeof vendorMethod>;

export const getBankListAndOutages = () =>
  read(
    record({}, { payment_methods: listOf(vendorMethod), outage: listOf(vendorMethod) }),
    askVendor(
      path`/merchants/${AppConstants.JUSTPAY_MERCHANT_ID}/paymentmethods` +
        query({
          'options.add_emandate_payment_methods': false,
          'options.check_wallet_direct_debit_support': false,
          'options.add_supported_reference_ids': false,
          'options.add_tpv_payment_methods': false,
          'options.add_outage': true,
        }),
    ),
  );

export const getEmployerJuspayCustomerID = () =>
  read(record({}, { juspay_customer_id: text }), get('ACCOUNT_MS', 'get-juspay-customer-id/', 'bearer'));

// Payment status

/** "pending", "success", "failure" or "unauthorized". Any other status means that the outcome isn't known yet. */
const paymentOrderStatus = record({}, { status: text });
export type PaymentOrderStatus = Described<typeof paymentOrderStatus>;

/** Has a long time limit, since an employer who doesn't learn that a payment has succeeded may pay again. */
export const getOrderStatusById = (orderId: Id) =>
  read(paymentOrderStatus, patiently.get('API_URL', path`api/employerapp/v3/get-payment-status/${orderId}`, 'bearer'));

export const getOrderStatusByIdV2 = (orderId: Id) =>
  read(paymentOrderStatus, patiently.get('ACCOUNT_MS', path`payment-status-realtime/?order_id=${orderId}`, 'bearer'));

const upsell = record({ upsell_text: text, upsell_sku_id: id });
/** A larger plan that is offered after a payment. */
export type Upsell = Described<typeof upsell>;

export const getPaymentStatusConfiguration = (orderId: Id, version = 2) =>
  read(
    record({}, { upsell_data: upsell }),
    get('ACCOUNT_MS', path`payment-status-configuration/?order_id=${orderId}&version=${version}`, 'bearer'),
  );

// Wallet

const walletTransaction = record(
  { transaction_date: text, transaction_type: text },
  {
    /** For example "Priya Patil|Job:Cook" if a charge concerns a job post. */
    transaction_details: text,
    /** Begins with "-" if the amount was taken from the wallet. */
    transaction_amount_display: text,
    invoice_url: text,
  },
);
export type WalletTransaction = Described<typeof walletTransaction>;

const walletTransactionPage = record(
  { balance: record({}, { wallet_amount: amount }), data: listOf(walletTransaction) },
  { next: text },
);
export type WalletTransactionPage = Described<typeof walletTransactionPage>;

export const getMyTransactions = (page: string) =>
  read(walletTransactionPage, get('API_URL', 'api/employerapp/v3/wallet/transactions/?' + page, 'bearer'));

const walletExpiry = record({}, { expiring_wallet: record({ wallet_amount: text, wallet_expiry: text }) });

export const getWalletExpiry = () => read(encoded(walletExpiry), get('ACCOUNT_MS', '/expiring-wallet/', 'bearer'));

export const walletConfiguration = (jobPostId: Id) =>
  read(
    walletDetails,
    get('API_URL', path`api/employer/payments/wallet-configuration/?jobpost_id=${jobPostId}`, 'bearer'),
  );
