/*
 * Shows how amounts are reduced to whole numbers and how texts are cleaned without joining
 * neighbouring words.
 */
import { numberOnlyInput, textCleaner } from './inputCleaners';

it.each([
  ['8000.0', '8000'],
  ['8,000.00/-', '8000'],
  ['Rs.8000', '8000'],
  ['10,000', '10000'],
  ['15.000', '15000'],
  ['.', ''],
])('reads the whole number in %j', (text, number) => {
  expect(numberOnlyInput(text)).toBe(number);
});

// A line break becomes a blank even beside a typed one, hence the two blanks after "lunch".
it.each([
  ['Canteen\nTiming:\t9', 'Canteen Timing: 9'],
  ['2–3\u00A0years, 10+2 pass', '2-3 years, 10 2 pass'],
  ['2\u20113 years, 10\u201012k, 5\u22126 days', '2-3 years, 10-12k, 5-6 days'],
  ['5½\u2009days\vCanteen', '5 1/2 days Canteen'],
  ['Cooks lunch\n and dinner', 'Cooks lunch  and dinner'],
  ['हमें\nलड़का', ''],
])('keeps words and numbers in %j apart', (text, cleaned) => {
  expect(textCleaner(text)).toBe(cleaned);
});
