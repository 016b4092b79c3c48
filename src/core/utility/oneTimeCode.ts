import type { ApiResult } from '../ApiResult';

export const CODE_LENGTH = 4;

/** The code in what was typed or pasted: an SMS can bring it with blanks. */
export const codeIn = (text: string): string => text.replace(/\s/g, '').slice(0, CODE_LENGTH);

/** How it is with the code that was asked for last. For a useless one another can be asked for at once. */
export type LatestCode = 'asked' | 'sent' | 'useless';

/** The answers to these got lost. A service takes each code once, and may have done so. */
const lost = new Set<string>();

/** For each code that was sent, with its answer: whether it may be refused only because an earlier try has used it up. */
export function mayBeUsedUp(code: string, { outcome, kind = 'refused' }: ApiResult): boolean {
  const wasLost = lost.has(code);
  if (outcome === 'unknown') lost.add(code);
  return wasLost && kind === 'refused';
}
