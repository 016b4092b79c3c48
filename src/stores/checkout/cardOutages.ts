import type { CardIssuer, PaymentsConfig, VendorMethod } from '@/api/endpoints/payments';

/** Whether a card has an outage. `bankName` and `brand` name the card in the notice about it. */
export interface CardOutage {
  outage: boolean;
  bankName: string;
  brand: string;
}

export type DisabledCards = Pick<PaymentsConfig, 'disabled_card_networks' | 'disabled_card_banks'>;

/** Whether the payment vendor reports an outage of a bank's cards, or of its net banking ("NB"). */
export const isBankDown = (
  outages: readonly VendorMethod[],
  { juspay_bank_code: code }: CardIssuer,
  type: 'CARD' | 'NB' = 'CARD',
): boolean => outages.some((one) => one.payment_method_type === type && code && one.juspay_bank_code === code);

/** Finds an outage of the card's bank, of its network, or one that the payment vendor reports, in this order. */
export function outageOf(
  issuer: CardIssuer,
  { disabled_card_networks, disabled_card_banks }: DisabledCards,
  outages: readonly VendorMethod[] = [],
): CardOutage {
  const { bank = '', brand = '' } = issuer;
  if (disabled_card_banks?.[brand]?.includes(bank)) return { outage: true, bankName: bank, brand: '' };
  if (disabled_card_networks?.includes(brand)) return { outage: true, bankName: '', brand };
  return { outage: isBankDown(outages, issuer), bankName: bank, brand };
}
