/*
 * Turns an age range into the message for the first rule it breaks, or an empty string.
 */
import type { AgeRange } from '../jobPost';

const MIN_AGE = 16;
const MAX_AGE = 70;

/** The error message for an age range, or "" if it is valid. */
export function ageMessage({ min_age, max_age }: AgeRange = {}): string {
  // An empty bound becomes NaN, and every comparison with NaN is false. A range with neither age
  // therefore passes.
  const [min, max] = [Number(min_age || NaN), Number(max_age || NaN)];
  if (min_age && !max_age) return 'Maxiumum age cannot be empty';
  if (max_age && !min_age) return 'Minimum age cannot be empty';
  if (min < MIN_AGE) return 'Minimum age cannot be less than 16';
  if (min > MAX_AGE) return 'Miniumum age cannot be greater than 70';
  if (max < MIN_AGE) return 'Maximum age cannot be less than 16';
  if (max > MAX_AGE) return 'Maximum age cannot be greater than 70';
  return min > max ? 'Minimum age cannot be greater than maximum age' : '';
}
