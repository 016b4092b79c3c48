const LIMIT = 4000;
const GRACE = 200;

/** Fails when the work isn't done in time. A store that hangs, as the phone's key store now and then does, holds nobody. */
export const inTime = <T>(work: Promise<T>, limit = LIMIT): Promise<T> =>
  new Promise((resolve, reject) => {
    const giveUp = () => reject(new Error('There was no answer in time'));
    // The script itself may have been busy all the time: an answer that waits for it goes first.
    let timer = setTimeout(() => {
      timer = setTimeout(giveUp, GRACE);
    }, limit);
    void work.then(resolve, reject).then(() => clearTimeout(timer));
  });
