export const PHONE_LENGTH = 10;

/** Who types the country's prefix, too, has one digit to go: the first ten would be somebody else's number. */
const WITHOUT_LAST_DIGIT = /^91\d{9}$/;

/** A whole number, as far as its length tells. */
export const isPhoneNumber = (text: string): boolean => text.length >= PHONE_LENGTH && !WITHOUT_LAST_DIGIT.test(text);

/** The ten digits of a mobile number, also from a text that has them with the country's or the trunk prefix. */
export function phoneDigits(text: string): string {
  const digits = text.replace(/\D/g, '').replace(/^(91|0)(?=\d{10}$)/, '');
  return WITHOUT_LAST_DIGIT.test(digits) ? digits : digits.slice(0, PHONE_LENGTH);
}
