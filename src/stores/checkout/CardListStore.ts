import { observeFields } from '@/core/stores/observeFields';

/** The security code that is typed for the selected saved card. */
export class CardListStore {
  cvv = '';

  constructor() {
    observeFields(this);
  }

  setCvv(cvv: string): void {
    this.cvv = cvv.replace(/\D/g, '');
  }
}

/** Number of digits in a card's security code. */
export const codeLengthOf = (brand?: string): number => (brand?.toLowerCase() === 'american express' ? 4 : 3);
