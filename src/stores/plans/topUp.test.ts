/*
 * Checks what `topUpOffer` makes of a config, and how `TopUpCount` keeps quantity, cost and error
 * in step as buttons are tapped or text is typed.
 */
import { TopUpCount, topUpOffer } from './topUp';

/**
 * An offer that can be sold. Each case below spreads its changes over it.
 */
const config = {
  top_up_applicable: true,
  per_jp_price: 99.9,
  max_jp_allowed_per_top_up: 50,
  per_db_price: 5,
  max_db_allowed_per_top_up: 500,
};

// The last two cases get no offer at all: `topUpOffer` returns null, which `?.` turns into
// undefined.
it.each([
  [{ valid_till: '2025-03-05' }, '5/3/2025'],
  [{ valid_till: 'the end of your plan' }, 'the end of your plan'],
  [{ top_up_applicable: false }, undefined],
  [{ per_db_price: undefined }, undefined],
])('reads the expiry of the top-up offer from %j', (changes, expiry) => {
  expect(topUpOffer({ ...config, ...changes })?.topUpExpiry).toBe(expiry);
});

// At 70 the cost is 0 because of the error. Minus then gives min(69, 50) = 50, which costs 50 ×
// 99.9 = 4995.
it.each<[string, (count: TopUpCount) => void, number, number]>([
  ['three taps on plus', (count) => [1, 2, 3].forEach(() => count.increment()), 3, 299.7],
  ['minus at zero', (count) => count.decrement(), 0, 0],
  ['an emptied field', (count) => count.setUnitCount(''), 0, 0],
  ['digits with leading zeros', (count) => count.setUnitCount('007'), 7, 699.3],
  ['letters', (count) => count.setUnitCount('1a'), 0, 0],
  ['more than the limit', (count) => count.setUnitCount('70'), 70, 0],
  ['minus above the limit', (count) => (count.setUnitCount('70'), count.decrement()), 50, 4995],
  ['plus at the limit', (count) => (count.setUnitCount('50'), count.increment()), 50, 4995],
])('updates quantity and cost after %s', (_, act, unitCount, cost) => {
  const count = new TopUpCount(topUpOffer(config)!.topUpItems[0]);
  act(count);
  expect(count).toMatchObject({ unitCount, cost });
  expect(count.error).toBe(unitCount > 50 ? 'Job Posts count should be between 0 and 50!' : '');
});
