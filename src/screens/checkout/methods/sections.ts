import type { CheckoutStore } from '@/stores/checkout/CheckoutStore';
import type { PaymentType } from '@/stores/checkout/PaymentConstants';

export interface SectionProps {
  checkout: CheckoutStore;
}

/** The position of what is chosen, in the section of its kind. */
export const placeIn = ({ selectedMethod }: CheckoutStore, kind: PaymentType): number | null =>
  selectedMethod.method === kind ? selectedMethod.index : null;
