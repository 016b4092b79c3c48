const PHONE_LENGTH = 10;

/** Some profiles contain a number that was cut off: the country code 91 and only nine digits. */
const CUT_OFF = /^91\d{9}$/;

/** Whether a text has at least the length of a mobile number, and doesn't start with the trunk prefix 0. */
export const isPhoneNumber = (text: string): boolean =>
  text.length >= PHONE_LENGTH && !text.startsWith('0') && !CUT_OFF.test(text);

/** Number of keys that somebody can type before the field renders again. */
const KEYS_AT_ONCE = 2;

/** Whether `digits` comes from `before` by typing one or two digits at any position, rather than by pasting. */
function isTyped(digits: string, before: string): boolean {
  const added = digits.length - before.length;
  if (added > KEYS_AT_ONCE) return false;
  const place = [...before].findIndex((digit, index) => digit !== digits[index]);
  return place < 0 || digits.slice(place + added) === before.slice(place);
}

/**
 * Extracts the ten digits of a mobile number from a field that contained `before`. The prefixes +91 and 0 are removed.
 * "91" without a plus can also be the start of a number: it is removed only from a number that was pasted or filled in
 * by the phone. Typing ends after ten digits.
 */
export function phoneDigits(text: string, before = ''): string {
  const typed = text.replace(/[^\d+]/g, '');
  if (typed && '+91'.startsWith(typed)) return typed;
  const digits = typed.replace(/^\+91/, '').replace(/\D/g, '');
  if (digits.length <= PHONE_LENGTH) return digits;
  const prefix = isTyped(digits, before) ? /^0/ : /^(0|91)(?=\d{9,10}$)/;
  const number = digits.replace(prefix, '');
  const isFull = number === digits && before.length === PHONE_LENGTH && isTyped(digits, before);
  return isFull ? before : number.slice(0, PHONE_LENGTH);
}
