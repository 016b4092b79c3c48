/** The payment vendor's checkout. Its services are created once, before any payment. */
let isCreated = false;

export const hostedCheckout = {
  createServices(): void {
    isCreated = true;
  },
  /** Loads the payment page ahead; the payload is JSON text. */
  preFetch(_payload: string): void {
    if (!isCreated) throw new Error('The checkout services have not been created');
  },
  terminate(): void {
    isCreated = false;
  },
};
