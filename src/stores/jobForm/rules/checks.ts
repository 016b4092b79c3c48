import type { FormErrorKey, FormErrors } from '../formErrors';

/** A rule for one field, with the error message to show if it is broken. */
export type Check = [key: FormErrorKey, isBroken: boolean, message: string];

/** Creates rules for fields that are also checked while typing. An error that is shown already stays as it is. */
export const keeping =
  (standing: FormErrors) =>
  (key: FormErrorKey, isBroken: boolean, message: string): Check => [
    key,
    isBroken || standing[key] !== '',
    standing[key] || message,
  ];

/** The error messages of all broken rules. If a field breaks several rules, the last one counts. */
export const broken = (checks: Check[]): Partial<FormErrors> =>
  Object.fromEntries(checks.filter(([, isBroken]) => isBroken).map(([key, , message]) => [key, message]));

export const isBlank = (text?: string | null): boolean => !text?.trim();

/** Numbers and signs alone say nothing about a job. They are also what the form keeps of a text in Hindi. */
export const lacksLetters = (text: string): boolean => !/\p{L}/u.test(text);

/** Returns NaN for a text without a number. All comparisons with it are false, so no limit is exceeded. */
export const numberIn = (text: unknown): number => parseInt(String(text), 10);

export const isOutside = (value: number, lowest: number, highest: number): boolean => value < lowest || value > highest;

/**
 * A range of two amounts, such as "10000-15000". Short numbers may come before it, such as "10-7". A number that begins
 * with 0, or is just 1800, is no amount, but the start of a phone number.
 */
const RANGE = /^((?:\d\d?[ -]+)*)(?!0|1800\b)\d{2,5}00 *- *\d{3,5}00(?!\d)/;

/** Looks for ten digits with nothing but blanks and hyphens between them. A range of amounts doesn't count. */
export const isPhoneNoPresentInText = (text?: string | null): boolean =>
  (text?.match(/\d[\d -]*/g) ?? []).some((digits) => /(\d[ -]*){10}/.test(digits.replace(RANGE, '$1')));
