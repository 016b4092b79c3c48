/*
 * Types ranges into a salary choice and checks the resulting error, and how the range compares
 * with the current salary of 12000 to 15000. The helper runs the check itself after typing both
 * bounds, because typing alone reports no first error.
 */
import { SalaryChoice } from './SalaryChoice';

const choose = (min: string, max: string) => {
  const salary = new SalaryChoice({ min_salary: 12_000, max_salary: 15_000 }, { min_salary: 1, max_salary: 2 });
  salary.type('suggestedMinimum', min);
  salary.type('suggestedMaximum', max);
  salary.checkSalaryInputs();
  return salary;
};

it.each([
  ['999', '5000', 'Salary must be between ₹1000 and ₹100000'],
  ['1000', '100001', 'Salary must be between ₹1000 and ₹100000'],
  ['', '5000', 'Salary must be between ₹1000 and ₹100000'],
  ['6000', '5000', 'Minimum salary must be smaller than the maximum salary'],
  ['5000', '5000', 'Minimum salary and maximum salary cannot be equal.'],
  ['₹ 1,000', '100000', ''],
  ['15,000 - 20,000', '15,000 - 20,000', ''],
])('checks a salary from "%s" to "%s"', (min, max, error) => {
  expect(choose(min, max).error).toBe(error);
});

it('checks an invalid range again while it is edited, and ignores it for the current salary', () => {
  const salary = choose('500', '20000');
  salary.selection = 'existing';
  expect([salary.error, salary.checkSalaryInputs()]).toEqual(['', true]);
  // Still below 1000. Typing selects the suggested range again, and the old error, which was
  // hidden but not cleared, triggers the new check.
  salary.type('suggestedMinimum', '600');
  expect([salary.isSuggested, salary.error !== '']).toEqual([true, true]);
  salary.type('suggestedMinimum', '5000');
  expect(salary.error).toBe('');
});

it.each([
  ['10000', '16000', true],
  ['13000', '14000', true],
  ['12000', '15000', false],
])('tells whether %s to %s is less than the current salary', (min, max, isLower) => {
  // One lower bound is enough, as in 10000 to 16000; equal bounds are not lower.
  expect(choose(min, max).isLower).toBe(isLower);
});
