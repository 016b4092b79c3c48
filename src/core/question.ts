import { computed, observable, runInAction } from 'mobx';
import { forgetOnLogout } from './session/accountData';

interface Question {
  /** Tells it from the next one, whose words may be the same. */
  id: number;
  text: string;
  answer(isWanted: boolean): void;
}

const questions = observable.array<Question>([], { deep: false });
let asked = 0;

/** What the app asks the employer over whatever screen is shown, until there is an answer. The others wait their turn. */
export const question = computed(() => questions[0] ?? null);

/** Asks something that is answered with "yes" or "no". A logout takes it back: that is a "no". */
export const askEmployer = (text: string): Promise<boolean> =>
  new Promise((resolve) => {
    const own: Question = {
      id: ++asked,
      text,
      answer: (isWanted) => {
        runInAction(() => questions.remove(own));
        resolve(isWanted);
      },
    };
    runInAction(() => questions.push(own));
  });

/** For a question that has become idle: that is a "no", too. */
export function takeBack(...texts: string[]): void {
  for (const { text, answer } of [...questions]) if (texts.includes(text)) answer(false);
}

forgetOnLogout(() => [...questions].forEach(({ answer }) => answer(false)));
