import { observable, runInAction } from 'mobx';
import { forgetOnLogout } from './session/accountData';

interface Question {
  text: string;
  answer(isWanted: boolean): void;
}

/** What the app asks the employer over whatever screen is shown, until there is an answer. */
export const question = observable.box<Question | null>(null, { deep: false });

/** Asks something that is answered with "yes" or "no". Another question, or a logout, takes it back: that is a "no". */
export const askEmployer = (text: string): Promise<boolean> =>
  new Promise((resolve) => {
    question.get()?.answer(false);
    const answer = (isWanted: boolean) => {
      runInAction(() => question.set(null));
      resolve(isWanted);
    };
    runInAction(() => question.set({ text, answer }));
  });

/** For a question that has become idle: that is a "no", too. */
export function takeBack(...texts: string[]): void {
  const asked = question.get();
  if (asked && texts.includes(asked.text)) asked.answer(false);
}

forgetOnLogout(() => question.get()?.answer(false));
