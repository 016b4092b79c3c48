import type { PaymentMethodItem } from '@/api/endpoints/payments';
import { Config } from '@/settings';

/** Payment methods: the kinds of a `Selection` and of a `PaymentChoice`. */
export const PAYMENT_TYPES = {
  CARD_OPTION: 'CARD_OPTION',
  NET_BANKING: 'NET_BANKING',
  WALLET: 'WALLET',
  UPI_INTENT_DIRECT: 'UPI_INTENT',
  UPI_VPA: 'UPI_VPA',
} as const;

export type PaymentType = (typeof PAYMENT_TYPES)[keyof typeof PAYMENT_TYPES];

/** The services' names for the sections of the checkout. */
export const MODE = { CARD: 'CARD', UPI: 'UPI', NB: 'NB', WALLET: 'WALLET' } as const;

/** Labels of banks whose names are too long for a row of icons. */
export const ShortNameConfig: Partial<Record<string, string>> = {
  NB_AXIS: 'Axis',
  NB_HDFC: 'HDFC',
  NB_ICICI: 'ICICI',
  NB_KOTAK: 'KOTAK',
  NB_SBI: 'SBI',
};

export const paymentIcon = (kind: 'banks' | 'wallets', name: string): string =>
  `${Config.STATIC_CONTENT_URL}/quenvar/payments/${kind}/${name}.png`;

const bank = (description: string, name: string): PaymentMethodItem => ({
  description,
  payment_method: `NB_${name.toUpperCase()}`,
  extra_data: { icon_url: paymentIcon('banks', name) },
});

const wallet = (description: string, name: string): PaymentMethodItem => ({
  description,
  payment_method: '',
  extra_data: { icon_url: paymentIcon('wallets', name) },
});

/** Examples that a section shows dimmed while none of its banks or wallets can be used. */
export const CONFIG_ON_EMPTY_PAYMENT_METHOD: Record<'NB' | 'WALLET', PaymentMethodItem[]> = {
  NB: [bank('Kotak', 'kotak'), bank('AXIS', 'axis'), bank('HDFC', 'hdfc'), bank('ICICI', 'icici'), bank('SBI', 'sbi')],
  WALLET: [wallet('PAYTM', 'paytm'), wallet('Amazon Pay', 'amazonpay'), wallet('Phonepe', 'phonepe')],
};
