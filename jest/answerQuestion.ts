import { question } from '@/core/question';
import { waitFor } from './waitFor';

/** Waits for the app's next question, or for that of a screen, and answers it as the employer would. */
export const answerQuestion = (isWanted: boolean, screenKey?: string): Promise<void> =>
  waitFor(() => question.get(screenKey)!.answer(isWanted));
