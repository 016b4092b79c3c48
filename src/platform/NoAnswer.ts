const words = {
  offline: 'Network Error',
  // The downloaded texts have a translation for exactly this message, whatever the actual time limit was.
  late: 'timeout of 3000ms exceeded',
};

/** The error of a request without an answer: the connection was missing or lost, or the answer took too long. */
export class NoAnswer extends Error {
  constructor(readonly kind: keyof typeof words) {
    super(words[kind]);
  }
}
