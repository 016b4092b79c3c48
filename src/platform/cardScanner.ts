/** Reads a bank card with the camera. The scanner's client needs native code: without it cards are typed in. */
export const cardScanner = {
  initialise: (_apiKey: string): void => {},
};
