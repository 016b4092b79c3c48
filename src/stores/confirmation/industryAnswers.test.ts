/*
 * Checks the validation and the conversion of answers with small questions built by three helpers.
 * The table passes one group at a time to `errorIn` and compares the message, where "" stands for
 * valid answers. The last test passes a group of mixed types to `answersIn` and checks the
 * resulting object.
 */
import type { IndustryQuestion } from '@/api/endpoints/confirmationRecords';
import { answersIn, errorIn } from './industryAnswers';

/**
 * The name matters, because some checks apply only to questions with certain names, such as
 * `product_name`.
 */
const text = (name: string, value?: string, validation?: IndustryQuestion['validation']): IndustryQuestion => ({
  name,
  type: 'input',
  value,
  validation,
});
/**
 * Takes one boolean per option. The type also serves as the name, so it becomes the key in the
 * converted answers.
 */
const choice = (type: string, ...selected: boolean[]): IndustryQuestion => ({
  name: type,
  type,
  options: selected.map((isSelected, position) => ({ value: `option ${position}`, selected: isSelected })),
  validation: { required: true },
});
const incentive = (min: string, max: string) => [text('incentive_min_amount', min), text('incentive_max_amount', max)];

// Each row has a title, the inputs and the expected message. The rows for phone numbers sit on
// both sides of the limit: "98765432" has eight digits and is rejected, "9876543" has seven and
// passes.
it.each<[string, IndustryQuestion[], string]>([
  ['a required text', [text('a', '', { required: true })], 'Please enter a value'],
  ['a required choice', [choice('radio', false, false)], 'Please enter a value'],
  ['a selected option', [choice('radio', false, true)], ''],
  ['ticked boxes', [choice('checkbox', true, true)], ''],
  ['disabled rules', [text('a', '', { required: false, max_length: 0 })], ''],
  ['limits for an empty answer', [text('a', '', { min_length: 3, min_value: 5 })], ''],
  ['a long text', [text('a', 'abcd', { max_length: 3 })], 'Shift length can not be more than 3'],
  ['a short text', [text('a', 'ab', { min_length: 3 })], 'Shift length can not be less than 3'],
  ['a large number', [text('a', '501', { max_value: 500 })], 'Shift can not be greater than 500'],
  [
    'several errors, of which the last one is shown',
    [text('a', '7', { min_length: 2, min_value: 8 })],
    'Shift can not be less than 8',
  ],
  ['no maximum', incentive('500', ''), 'Enter maximum amount'],
  ['no minimum', incentive('', '300'), 'Enter minimum amount'],
  ['a minimum above the maximum', incentive('500', '300'), 'Min amount can not be more than max amount'],
  ['a range', incentive('500', '500'), ''],
  ['a phone number', [text('product_name', '98765432')], 'Phone number not allowed'],
  ['a short number', [text('product_name', '9876543')], ''],
])('validates a group of answers: %s', (_, inputs, message) => {
  expect(errorIn({ label: 'Shift', inputs })).toBe(message);
});

// Without a selection, a radio question gives null, not an empty list. The boxes 0 and 2 are
// ticked, so only their values are listed.
it('converts each type of answer for the request', () => {
  const inputs = [text('pay', '500'), choice('radio', false, false), choice('checkbox', true, false, true)];
  expect(answersIn([{ inputs }])).toEqual({ pay: '500', radio: null, checkbox: ['option 0', 'option 2'] });
});
