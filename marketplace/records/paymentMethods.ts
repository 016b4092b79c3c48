/*
 * Supplies the payment data of the checkout: the offered methods, an employer's saved cards and
 * UPI addresses, and card issuers by first digit. The bank and wallet entries are built once at
 * load, and the popular lists are slices that hold the same objects. `NB_DUMP` is a JSON string of
 * the banks taken at that moment, so it wouldn't follow a later change. Saved methods are built
 * anew on each call.
 */
import type { Employer } from './employers';

/**
 * The folder is fixed first, so all entries made by one of the two helpers below share an icon:
 * `bank` always gives `/employer/assets/img/bank.png`.
 */
const method = (folder: string) => (payment_method: string, description: string) => ({
  payment_method,
  description,
  extra_data: { icon_url: `/employer/assets/img/${folder}.png` },
});

const bank = method('bank');
const wallet = method('wallet');

/**
 * The order matters, because the first five, SBI to Kotak, are also the popular banks.
 */
const banks = [
  bank('NB_SBI', 'SBI'),
  bank('NB_HDFC', 'HDFC'),
  bank('NB_ICICI', 'ICICI'),
  bank('NB_AXIS', 'Axis'),
  bank('NB_KOTAK', 'Kotak'),
  bank('NB_CANR', 'Canara Bank'),
  bank('NB_UBI', 'Union Bank of India'),
];
const wallets = [wallet('PAYTM', 'Paytm'), wallet('AMAZONPAY', 'Amazon Pay'), wallet('PHONEPE', 'PhonePe')];

/** The payment methods of the checkout, including disabled ones. */
export const paymentMethods = {
  payment_method_order: ['UPI', 'CARD', 'NB', 'WALLET'],
  payment_methods: {
    CARD: [{ payment_method: 'VISA' }, { payment_method: 'MASTERCARD' }, { payment_method: 'RUPAY' }],
    UPI: [{ payment_method: 'UPI' }],
    WALLET: wallets,
    NB: banks,
    NB_DUMP: JSON.stringify(banks),
  },
  popular_upi_apps: ['com.example.bluepay', 'com.example.greenpay'],
  disabled_upi_apps: [],
  popular_wallets: wallets.slice(0, 2),
  popular_net_banking_banks: banks.slice(0, 5),
  disabled_upi_handles: ['okclosed'],
  warn_disabled_upi_handles: ['okclosed'],
  disabled_card_networks: [],
  disabled_card_banks: { MASTERCARD: ['ICICI Bank'] },
};

/**
 * The number arrives already masked.
 */
const savedCard = (token: string, brand: string, bank: string, isin: string, number: string) => ({
  token,
  brand,
  bank,
  number,
  isin,
  tokenize: true,
});

/** Saved cards and UPI addresses of an employer who has paid before. The last card is disabled. */
export const savedMethodsOf = ({ userId, paymentCount, contactPerson }: Employer) => {
  // The keys stay the same without a payment, so callers can read the lists either way.
  if (!paymentCount) return { cards: [], disabled_cards: [], vpa: [] };
  // User 4211 gets the token `card-4211-1` and the number `4111 XXXX XXXX 4211`. `disabled_cards`
  // refers to the third card by its token, so both strings have to change together.
  const digits = String(userId);
  return {
    cards: [
      savedCard(`card-${digits}-1`, 'visa', 'HDFC Bank', '411111', `4111 XXXX XXXX ${digits}`),
      savedCard(`card-${digits}-2`, 'American Express', 'AMEX', '378282', `3782 XXXXXX X${digits}`),
      savedCard(`card-${digits}-3`, 'mastercard', 'ICICI Bank', '555555', `5555 XXXX XXXX ${digits}`),
    ],
    disabled_cards: [{ token: `card-${digits}-3` }],
    vpa: [{ vpa: `${contactPerson.split(' ')[0]?.toLowerCase()}@upi` }],
  };
};

/** Card issuers by the first digit of the number. */
export const issuers: Record<string, { brand: string; bank: string; juspay_bank_code: string }> = {
  3: { brand: 'AMEX', bank: 'American Express', juspay_bank_code: 'JP_AMEX' },
  4: { brand: 'VISA', bank: 'HDFC Bank', juspay_bank_code: 'JP_HDFC' },
  5: { brand: 'MASTERCARD', bank: 'ICICI Bank', juspay_bank_code: 'JP_ICICI' },
  6: { brand: 'RUPAY', bank: 'State Bank of India', juspay_bank_code: 'JP_SBI' },
};
