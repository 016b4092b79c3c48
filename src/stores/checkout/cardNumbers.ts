import validator from 'card-validator';

// The validator's table lacks the numbers of India's own card network that no other network shares.
validator.creditCardType.addCard({
  niceType: 'RuPay',
  type: 'rupay',
  patterns: [81, 82],
  gaps: [4, 8, 12],
  lengths: [16],
  code: { name: 'CVV', size: 3 },
});

const digitsOf = (text: string) => text.replace(/\D/g, '');

/** What is assumed while the number doesn't tell its network yet. */
const anyCard = { gaps: [4, 8, 12], lengths: [16], code: { size: 3 } };
const cardOf = (number: string) => validator.number(number).card ?? anyCard;

export const isCardNumber = (number: string): boolean => validator.number(number).isValid;

/** In the groups in which it stands on the card. */
export function formatCardNumber(text: string): string {
  const { gaps, lengths } = cardOf(text);
  const digits = digitsOf(text).slice(0, Math.max(...lengths));
  const groups = [0, ...gaps].map((begin, index) => digits.slice(begin, gaps[index]));
  return groups.filter(Boolean).join(' ');
}

export const formatCode = (text: string, number: string): string => digitsOf(text).slice(0, cardOf(number).code.size);

/** "MM/YY" */
export function formatExpiry(text: string): string {
  const digits = digitsOf(text).slice(0, 4);
  if (/^[2-9]$/.test(digits)) return `0${digits}`;
  return digits.length > 2 ? `${digits.slice(0, 2)}/${digits.slice(2)}` : digits;
}

/** The month and the full year of an expiry that hasn't passed. */
export function readExpiry(text: string): { month: string; year: string } | undefined {
  const { isValid, month, year } = validator.expirationDate(text);
  if (!isValid || !month || !year) return undefined;
  const century = String(new Date().getFullYear()).slice(0, 2);
  return { month, year: century + year };
}
