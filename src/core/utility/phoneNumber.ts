export const PHONE_LENGTH = 10;

/** An employer's profile can hold a number with the country's prefix that lacks its last digit. */
const WITHOUT_LAST_DIGIT = /^91\d{9}$/;

/** A whole number, as far as its length tells. */
export const isPhoneNumber = (text: string): boolean => text.length >= PHONE_LENGTH && !WITHOUT_LAST_DIGIT.test(text);

/** So many keys can be pressed before a field is drawn anew. */
const KEYS_AT_ONCE = 2;

/**
 * The ten digits of a mobile number. One that is put in at once, pasted or filled in by the phone, may have the
 * country's or the trunk prefix; whoever types on in a field that held `before` is stopped after ten.
 */
export function phoneDigits(text: string, before = ''): string {
  const digits = text.replace(/\D/g, '');
  const isTyped = digits.startsWith(before) && digits.length <= before.length + KEYS_AT_ONCE;
  return (isTyped ? digits : digits.replace(/^(91|0)(?=\d{10}$)/, '')).slice(0, PHONE_LENGTH);
}
