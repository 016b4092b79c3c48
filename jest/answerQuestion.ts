import { question } from '@/core/question';
import { waitFor } from './waitFor';

/** Waits for the app's next question, and answers it as the employer would. */
export const answerQuestion = (isWanted: boolean): Promise<void> => waitFor(() => question.get()!.answer(isWanted));
