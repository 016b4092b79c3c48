const words = {
  offline: 'Network Error',
  // Whatever the limit was: the downloaded texts have words under this name.
  late: 'timeout of 3000ms exceeded',
};

/** A request got no answer: there was no connection, it was lost, or the answer took too long. */
export class NoAnswer extends Error {
  constructor(readonly kind: keyof typeof words) {
    super(words[kind]);
  }
}
