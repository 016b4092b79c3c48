import type { CheckoutStore } from '@/stores/checkout/CheckoutStore';
import type { PaymentType } from '@/stores/checkout/PaymentConstants';

export interface SectionProps {
  checkout: CheckoutStore;
}

/** Position of the selected item in the section of this kind. Null if nothing is selected there. */
export const selectedIndexIn = ({ selectedMethod }: CheckoutStore, kind: PaymentType): number | null =>
  selectedMethod.method === kind ? selectedMethod.index : null;
