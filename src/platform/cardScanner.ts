/** What the camera has read of a card; 0 is a month or a year that it couldn't make out. */
export interface ScannedCard {
  cardNumber: string;
  expiryMonth: number;
  expiryYear: number;
}

/** Reads a bank card with the camera. The scanner's client needs native code: without it cards are typed in. */
export const cardScanner = {
  initialise: (_apiKey: string): void => {},
  /** Without the scanner's logo, and without a light in the dark. It fails when the person gives up. */
  scan: async (): Promise<ScannedCard> => {
    throw new Error('There is no card scanner');
  },
};
