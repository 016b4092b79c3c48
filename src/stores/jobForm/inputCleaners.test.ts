import { numberOnlyInput } from './inputCleaners';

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
