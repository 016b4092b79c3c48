/** Drops invisible characters, and replaces signs such as curly quotes and long dashes by plain ones. */
export const withPlainSigns = (text: string): string =>
  text
    // Comes first: the byte-order mark also counts as a space, and would become a blank below.
    .replace(/\p{Cf}/gu, '')
    .replace(/[‘’]/g, "'")
    .replace(/[“”]/g, '"')
    .replace(/[\u2010-\u2015\u2212]/g, '-')
    .replace(/½/g, ' 1/2')
    .replace(/[^\S\t\n\r]/g, ' ');

/**
 * Drops the characters that the marketplace refuses in titles, skills and descriptions. Line breaks, tabs and plus signs
 * become blanks, since they separate words or numbers. Typed blanks stay, even two in a row: somebody who adds a word in
 * the middle begins with one. Pass the complete text to `withSingleBlanks`. If only blanks are left, as of a text in
 * Hindi, the result is empty.
 */
export function textCleaner(text: string): string {
  const kept = withPlainSigns(text)
    .replace(/[\t\n\r+]+/g, ' ')
    .replace(/[^A-Za-z0-9.,&/ :()-]/g, '');
  return kept.trim() && kept;
}

/** Removes the spare blanks of a complete text, such as those that "C++ Developer" has after `textCleaner`. */
export const withSingleBlanks = (text: string): string => text.trim().replace(/ +/g, ' ');

/**
 * Extracts a whole number. Some services write amounts with a fraction, such as "8000.00", which is dropped. A dot
 * before three digits separates thousands.
 */
export const numberOnlyInput = (text: string): string => text.replace(/(\d)\.\d{0,2}\D*$/, '$1').replace(/\D/g, '');
