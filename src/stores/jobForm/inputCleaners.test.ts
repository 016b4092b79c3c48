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

it.each([
  ['Canteen\nTiming:\t9', 'Canteen Timing: 9'],
  ['2–3\u00A0years, 10+2 pass', '2-3 years, 10 2 pass'],
  ['Cooks lunch\n and dinner', 'Cooks lunch  and dinner'],
  ['हमें\nलड़का', ''],
])('keeps words and numbers in %j apart', (text, cleaned) => {
  expect(textCleaner(text)).toBe(cleaned);
});
