const LIMIT = 4000;

/** Fails when the work isn't done in time. A store that hangs, as the phone's key store now and then does, holds nobody. */
export const inTime = <T>(work: Promise<T>, limit = LIMIT): Promise<T> =>
  new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('There was no answer in time')), limit);
    void work.then(resolve, reject).then(() => clearTimeout(timer));
  });
