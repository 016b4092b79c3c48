/**
 * Drops the characters that the marketplace refuses in titles, skills and descriptions. If only blanks are left, as of
 * a text in Hindi, the result is empty.
 */
export function textCleaner(text: string): string {
  const kept = text.replace(/[^A-Za-z0-9.,&/ :()-]/g, '');
  return kept.trim() && kept;
}

/**
 * Extracts a whole number. Some services write amounts with a fraction, such as "8000.00", which is dropped. A dot
 * before three digits separates thousands.
 */
export const numberOnlyInput = (text: string): string => text.replace(/(\d)\.\d{0,2}\D*$/, '$1').replace(/\D/g, '');
