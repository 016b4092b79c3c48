/*
 * Checks that pasted numbers lose their prefix, while typed digits are kept up to the tenth.
 */
import { phoneDigits } from './phoneNumber';

// A leading 91 is removed only if ten digits, or nine of a cut-off number, follow it.
test.each([
  ['+91 98765 43210', '', '9876543210'],
  ['098765 43210', '', '9876543210'],
  ['+919876543210', '9', '9876543210'],
  ['919876543210', '9123456789', '9876543210'],
  ['91234 56789', '', '9123456789'],
  ['91 98765 4321', '', '987654321'],
])('reads %p, pasted over %p, as %p', (text, before, number) => {
  expect(phoneDigits(text, before)).toBe(number);
});

test.each([
  ['9123456789', '12', '9123456789'],
  ['9198765432', '10', '9198765432'],
  ['+919198765432', '10', '9198765432'],
  ['+91 98765 43210', '1', '9876543210'],
  ['098765 43210', '1', '9876543210'],
  ['+', '', '+'],
  ['+91', '', '+91'],
])('reads %p, typed key by key and followed by %p, as %p', (keys, more, number) => {
  // Each result becomes the next `before`, as in a field that renders after every key.
  const type = (pressed: string[]) => pressed.reduce((before, key) => phoneDigits(before + key, before), '');
  expect(type([...keys, ...more])).toBe(number);
  // Here the last keys arrive together, before the field has rendered again.
  expect(type([...keys, more])).toBe(number);
});

// "919876543210" could be a pasted number with its country code, but it also fits two digits typed
// into the old one, which wins.
test.each(['+9876543210', '99876543210', '98765432101', '98765143210', '919876543210'])(
  'ignores a key that is typed into a complete number: %s',
  (text) => expect(phoneDigits(text, '9876543210')).toBe('9876543210'),
);
