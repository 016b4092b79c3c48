/** Default time limit (ms). */
const LIMIT = 4000;
/** Extra time (ms) after each time limit, for answers that came while the script was busy. */
const GRACE = 200;

/** Rejects when the work takes longer than the time limit (ms). The phone's key store, for one, hangs now and then. */
export const withTimeLimit = <T>(work: Promise<T>, limit = LIMIT): Promise<T> =>
  new Promise((resolve, reject) => {
    const giveUp = () => reject(new Error('There was no answer in time'));
    // After a busy time, the first timer may fire before an answer that has already come is handled. The second can't.
    let timer = setTimeout(() => {
      timer = setTimeout(giveUp, GRACE);
    }, limit);
    void work.then(resolve, reject).then(() => clearTimeout(timer));
  });
