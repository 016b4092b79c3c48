export const PHONE_LENGTH = 10;

/** The ten digits of a mobile number, also from a text that has them with the country's or the trunk prefix. */
export const phoneDigits = (text: string): string =>
  text
    .replace(/\D/g, '')
    .replace(/^(91|0)(?=\d{10}$)/, '')
    .slice(0, PHONE_LENGTH);
