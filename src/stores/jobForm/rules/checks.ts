import type { FormErrorKey, FormErrors } from '../formErrors';

/** One rule: the message stands under the field when the rule is broken. */
export type Check = [key: FormErrorKey, isBroken: boolean, message: string];

/** A field that already has a message, from the time of typing, keeps it and isn't in order. */
export const keeping =
  (standing: FormErrors) =>
  (key: FormErrorKey, isBroken: boolean, message: string): Check => [
    key,
    isBroken || standing[key] !== '',
    standing[key] || message,
  ];

/** All rules are looked at; the last one that a field breaks gives its message. */
export const broken = (checks: Check[]): Partial<FormErrors> =>
  Object.fromEntries(checks.filter(([, isBroken]) => isBroken).map(([key, , message]) => [key, message]));

export const isBlank = (text?: string | null): boolean => !text?.trim();

/** Not a number for a text without one: it is neither above nor below anything. */
export const numberIn = (text: unknown): number => parseInt(String(text), 10);

export const isOutside = (value: number, lowest: number, highest: number): boolean => value < lowest || value > highest;

/** A stretch of 10 to 14 digits, blanks and hyphens that begins and ends with a digit. */
export const isPhoneNoPresentInText = (text?: string | null): boolean => /\d[\d -]{8,12}\d/.test(text ?? '');
