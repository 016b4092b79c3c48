/*
 * Checks `shorten` at a limit of 13 characters, where a joined emoji counts as one.
 */
import { shorten } from './shorten';

it.each([
  ['Delivery Boy', 'Delivery Boy'],
  ['Delivery Executive', 'Delivery Exec...'],
  ['Fast cooks 👩🏽‍🍳👨‍🍳 for a hotel', 'Fast cooks 👩🏽‍🍳👨‍🍳...'],
  ['सेल्स एग्जीक्यूटिव चाहिए', 'सेल्स एग्जीक्यूटिव चा...'],
])('%s', (text, expected) => {
  expect(shorten(text, 13)).toBe(expected);
});
