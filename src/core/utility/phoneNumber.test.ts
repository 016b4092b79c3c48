import { phoneDigits } from './phoneNumber';

test.each([
  ['+91 98765 43210', '', '9876543210'],
  ['098765 43210', '', '9876543210'],
  ['+919876543210', '9', '9876543210'],
  ['919876543210', '9123456789', '9876543210'],
  ['91234 56789', '', '9123456789'],
])('takes %p, put in at once over %p, as %p', (text, before, number) => {
  expect(phoneDigits(text, before)).toBe(number);
});

test.each(['9123456789', '0123456789', '9198765432'])('stops whoever types on after the ten digits of %s', (number) => {
  const type = (keys: string[]) => keys.reduce((before, key) => phoneDigits(before + key, before), '');
  expect(type([...number, '1', '2'])).toBe(number);
  expect(type([...number, '12'])).toBe(number);
});
