/** Default time limit (ms). */
const LIMIT = 4000;
/** Extra time (ms) after each time limit, for answers that came while the script was busy. */
const GRACE = 200;

/** Rejects when the work takes longer than the time limit (ms). The phone's key store, for one, hangs now and then. */
export const withTimeLimit = <T>(work: Promise<T>, limit = LIMIT): Promise<T> =>
  new Promise((resolve, reject) => {
    const giveUp = () => reject(new Error('There was no answer in time'));
    // A second timer, since answers that have already come are handled before it, but not always before the first one.
    let timer = setTimeout(() => {
      timer = setTimeout(giveUp, GRACE);
    }, limit);
    void work.then(resolve, reject).then(() => clearTimeout(timer));
  });
