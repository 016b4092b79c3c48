/** The usual time limit, and the extra time after any limit, in milliseconds. */
const LIMIT = 4000;
const GRACE = 200;

/** Rejects when the work takes longer than the time limit (ms). The phone's key store, for one, hangs now and then. */
export const withTimeLimit = <T>(work: Promise<T>, limit = LIMIT): Promise<T> =>
  new Promise((resolve, reject) => {
    const giveUp = () => reject(new Error('There was no answer in time'));
    // The script may have been busy during the whole time limit: an answer that has come meanwhile is handled first.
    let timer = setTimeout(() => {
      timer = setTimeout(giveUp, GRACE);
    }, limit);
    void work.then(resolve, reject).then(() => clearTimeout(timer));
  });
