/**
 * Drops the characters that the marketplace refuses in titles, skills and descriptions. If only blanks are left, as of
 * a text in Hindi, the result is empty.
 */
export function textCleaner(text: string): string {
  const kept = text.replace(/[^A-Za-z0-9.,&/ :()-]/g, '');
  return kept.trim() && kept;
}

export const numberOnlyInput = (text: string): string => text.replace(/[^0-9]/g, '');
