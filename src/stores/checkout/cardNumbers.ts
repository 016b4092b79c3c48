import validator from 'card-validator';

// Adds the prefixes that only India's own card network RuPay uses, since the validator doesn't know them.
validator.creditCardType.addCard({
  niceType: 'RuPay',
  type: 'rupay',
  patterns: [81, 82],
  gaps: [4, 8, 12],
  lengths: [16],
  code: { name: 'CVV', size: 3 },
});

const digitsOf = (text: string) => text.replace(/\D/g, '');

/** The format that is assumed until the typed digits identify the card's network. */
const anyCard = { gaps: [4, 8, 12], lengths: [16], code: { size: 3 } };
const cardOf = (number: string) => validator.number(number).card ?? anyCard;

export const isCardNumber = (number: string): boolean => validator.number(number).isValid;

/** Groups the digits as they are printed on the card. */
export function formatCardNumber(text: string): string {
  const { gaps, lengths } = cardOf(text);
  const digits = digitsOf(text).slice(0, Math.max(...lengths));
  const groups = [0, ...gaps].map((begin, index) => digits.slice(begin, gaps[index]));
  return groups.filter(Boolean).join(' ');
}

export const formatCode = (text: string, number: string): string => digitsOf(text).slice(0, cardOf(number).code.size);

/**
 * Formats an expiry date as "MM/YY" while it is typed. A typed slash stays where it is, also after a month of one digit
 * or none. The year may also have four digits, as in "12/2027".
 */
export function formatExpiry(text: string): string {
  if (/^[2-9]$/.test(text)) return `0${text}`;
  // Number pads of some phones have no slash, but other signs.
  const [month = '', year] = text
    .replace(/^[^\d/]+/, '')
    .replace(/^\d\d(?=\d+\D*$)/, '$&/')
    .split(/\D+/);
  if (year === undefined) return month;
  return `${month.slice(0, 2)}/${year.replace(/^20(?=\d)/, '').slice(0, 2)}`;
}

/** The month and the four-digit year of an expiry date. Undefined if it is invalid or has passed. */
export function readExpiry(text: string): { month: string; year: string } | undefined {
  const { isValid, month, year } = validator.expirationDate(text);
  if (!isValid || !month || !year) return undefined;
  const century = String(new Date().getFullYear()).slice(0, 2);
  return { month: month.padStart(2, '0'), year: century + year };
}
