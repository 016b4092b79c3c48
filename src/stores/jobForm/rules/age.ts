import type { AgeRange } from '../jobPost';

const YOUNGEST = 16;
const OLDEST = 70;

/** What is wrong with a range of ages; "" when nothing is. */
export function ageMessage({ min_age, max_age }: AgeRange = {}): string {
  const [min, max] = [Number(min_age || NaN), Number(max_age || NaN)];
  if (min_age && !max_age) return 'Maxiumum age cannot be empty';
  if (max_age && !min_age) return 'Minimum age cannot be empty';
  if (min < YOUNGEST) return 'Minimum age cannot be less than 16';
  if (min > OLDEST) return 'Miniumum age cannot be greater than 70';
  if (max < YOUNGEST) return 'Maximum age cannot be less than 16';
  if (max > OLDEST) return 'Maximum age cannot be greater than 70';
  return min > max ? 'Minimum age cannot be greater than maximum age' : '';
}
