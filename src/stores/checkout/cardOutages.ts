import type { CardIssuer, PaymentsConfig, VendorMethod } from '@/api/endpoints/payments';

/** Whether a card can be used at the moment, with the words that name it in the notice. */
export interface CardOutage {
  outage: boolean;
  bankName: string;
  brand: string;
}

export type DisabledCards = Pick<PaymentsConfig, 'disabled_card_networks' | 'disabled_card_banks'>;

/** Whether the payment vendor reports that the bank's cards don't work, or its net banking ("NB"). */
export const isBankDown = (
  outages: readonly VendorMethod[],
  { juspay_bank_code: code }: CardIssuer,
  type: 'CARD' | 'NB' = 'CARD',
): boolean => outages.some((one) => one.payment_method_type === type && code && one.juspay_bank_code === code);

/** A bank whose cards of that network are switched off counts before the network itself. */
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
