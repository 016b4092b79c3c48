import { observable, runInAction } from 'mobx';
import { navigation } from './navigation/navigation';
import { forgetOnLogout } from './session/accountData';

interface Question {
  /** Tells it from the next one, whose words may be the same. */
  id: number;
  text: string;
  /** The key of the screen that it is about. */
  screenKey?: string;
  /** The plan or order, for example, by which `takeBack` finds it. */
  about?: string;
  answer(isWanted: boolean): void;
}

const questions = observable.array<Question>([], { deep: false });
let asked = 0;

export const question = {
  /** What the employer is asked on a screen, until there is an answer. The others wait their turn, or for their screen. */
  get: (screenKey = navigation.screenInFront()): Question | null =>
    questions.find((one) => !one.screenKey || one.screenKey === screenKey) ?? null,

  /** Whether there is one on any screen. */
  isOpen: (): boolean => questions.length > 0,
};

/**
 * Asks something that is answered with "yes" or "no": over everything, or on the screen with this key, which may be
 * below another one. The end of the screen or a logout takes it back: that is a "no".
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

/** Nobody has to be asked about something any more: that is a "no", too. */
export function takeBack(settled: string): void {
  for (const { about, answer } of [...questions]) if (about === settled) answer(false);
}

forgetOnLogout(() => [...questions].forEach(({ answer }) => answer(false)));
