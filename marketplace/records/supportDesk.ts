/**
 * Holds the support contact details and a canned chat: a message is matched against keyword
 * patterns, and the reply comes back as a message from the desk.
 */
export const SUPPORT = {
  phone: '08012345678',
  writtenPhone: '080 1234 5678',
  email: 'support@zentrovia.example',
  hours: '9 am to 9 pm, Monday to Friday',
};

export interface ChatMessage {
  from: 'employer' | 'desk';
  text: string;
}

/**
 * The first matching pattern wins, so the order matters: a text with both "refund" and "call" gets
 * the refund answer.
 */
const answers: [topic: RegExp, answer: string][] = [
  [/refund|money back/i, 'You find the refund on JOBS, below your job posts. Shall we look at it together?'],
  [/call|respon|candidate/i, 'Let us look at your job post. Which job is it about?'],
  [/reject|review/i, 'We check your job post once more and write to you here.'],
];

export function answerTo(text: string): ChatMessage {
  const answer = answers.find(([topic]) => topic.test(text))?.[1];
  return { from: 'desk', text: answer ?? 'Thank you for your message. We answer here in a few minutes.' };
}
