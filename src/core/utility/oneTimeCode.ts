import type { ApiResult } from '../ApiResult';

export const CODE_LENGTH = 4;

/**
 * Removes spaces from a typed or pasted code, and limits its length. `before` is the field's text until then. A whole
 * code that is pasted behind it replaces it.
 */
export function codeIn(text: string, before: string): string {
  const code = text.replace(/\s/g, '');
  const added = code.replace(before, '');
  return (added.length < CODE_LENGTH ? code : added).slice(0, CODE_LENGTH);
}

/** State of the last requested code. After "useless", a new one can be requested without waiting. */
export type LatestCode = 'asked' | 'sent' | 'useless';

/** Codes that were sent without getting an answer. The service accepts each code once, and may have done so. */
const lost = new Set<string>();

/**
 * Call this with the answer to every sent code. Returns true for a refusal that may only mean that an earlier try has
 * used up the code.
 */
export function mayBeUsedUp(code: string, { outcome, kind = 'refused' }: ApiResult): boolean {
  const wasLost = lost.has(code);
  if (outcome === 'unknown') lost.add(code);
  return wasLost && kind === 'refused';
}
