import { observeFields } from '@/core/stores/observeFields';

/** Holds the security code that is typed for a saved card, until the payment or another choice. */
export class CardListStore {
  cvv = '';

  constructor() {
    observeFields(this);
  }

  setCvv(cvv: string): void {
    this.cvv = cvv;
  }
}

/** How many digits the code of a card has. */
export const codeLengthOf = (brand?: string): number => (brand?.toLowerCase() === 'american express' ? 4 : 3);
