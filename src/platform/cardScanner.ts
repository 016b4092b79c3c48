/** What the camera has read from a card. A month or year that it couldn't read is 0. */
export interface ScannedCard {
  cardNumber: string;
  expiryMonth: number;
  expiryYear: number;
}

/** Stand-in for the scanner that reads a bank card with the camera. That takes native code; here cards are typed in. */
export const cardScanner = {
  initialise: (_apiKey: string): void => {},
  /** Fails when the person cancels. The real scanner runs without the vendor's logo and without the flashlight. */
  scan: async (): Promise<ScannedCard> => {
    throw new Error('There is no card scanner');
  },
};
