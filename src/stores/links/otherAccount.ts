import { observable, runInAction } from 'mobx';
import { forgetOnLogout } from '@/core/session/accountData';

/** The question whether a link may sign the employer out whom it doesn't belong to. It is open while it has an answer to give. */
export const otherAccount = observable.box<((isWanted: boolean) => void) | null>(null, { deep: false });

export const mayChangeAccount = (): Promise<boolean> =>
  new Promise((resolve) => {
    runInAction(() =>
      otherAccount.set((isWanted) => {
        runInAction(() => otherAccount.set(null));
        resolve(isWanted);
      }),
    );
  });

forgetOnLogout(() => otherAccount.get()?.(false));
