import { observable, runInAction } from 'mobx';
import { navigation } from './navigation/navigation';
import { forgetOnLogout } from './session/accountData';

interface Question {
  /** Distinguishes it from another question with the same text. */
  id: number;
  text: string;
  /** Key of the screen on which it is shown. Without one it is shown on any screen. */
  screenKey?: string;
  /** Subject of the question, e.g. an order. `withdrawQuestions` finds the question by it. */
  about?: string;
  answer(isWanted: boolean): void;
}

const questions = observable.array<Question>([], { deep: false });
let asked = 0;

export const question = {
  /** The oldest unanswered question that can be shown on this screen. */
  get: (screenKey = navigation.screenInFront()): Question | null =>
    questions.find((one) => !one.screenKey || one.screenKey === screenKey) ?? null,

  /** Whether any question is unanswered. */
  isOpen: (): boolean => questions.length > 0,
};

/**
 * Asks a yes-no question on the screen with this key or, without a key, on any screen. While that screen is covered by
 * another one, the question waits. Closing the screen or signing out counts as "no".
 */
export const askEmployer = (text: string, screenKey?: string, about?: string): Promise<boolean> =>
  new Promise((resolve) => {
    if (screenKey && !navigation.isThere(screenKey)) return resolve(false);
    const own: Question = {
      id: ++asked,
      text,
      screenKey,
      about,
      answer: (isWanted) => {
        runInAction(() => questions.remove(own));
        resolve(isWanted);
      },
    };
    runInAction(() => questions.push(own));
  });

/** Withdraws the questions about something that is settled. That counts as "no". */
export function withdrawQuestions(about: string): void {
  for (const one of [...questions]) if (one.about === about) one.answer(false);
}

forgetOnLogout(() => [...questions].forEach(({ answer }) => answer(false)));
