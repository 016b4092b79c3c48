const PHONE_LENGTH = 10;

/** An employer's profile can hold a number with the country's prefix that lacks its last digit. */
const WITHOUT_LAST_DIGIT = /^91\d{9}$/;

/** A whole number, as far as its length tells, without the prefix of a trunk call. */
export const isPhoneNumber = (text: string): boolean =>
  text.length >= PHONE_LENGTH && !text.startsWith('0') && !WITHOUT_LAST_DIGIT.test(text);

/** So many keys can be pressed before a field is drawn anew. */
const KEYS_AT_ONCE = 2;

/** Whether one or two keys were pressed, at whatever place of `before`. */
function isTyped(digits: string, before: string): boolean {
  const added = digits.length - before.length;
  if (added > KEYS_AT_ONCE) return false;
  const place = [...before].findIndex((digit, index) => digit !== digits[index]);
  return place < 0 || digits.slice(place + added) === before.slice(place);
}

/**
 * The ten digits of a mobile number, of which the prefix of the country or of a trunk call is no part. With its plus
 * it can be typed, and goes with the next digit; "91" can begin a number, too, and is a prefix only in one that is put
 * in at once, pasted or filled in by the phone. Whoever types on in a field that held `before` is stopped after ten.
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
