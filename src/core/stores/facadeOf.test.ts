/*
 * Joins small parts into one store and checks that reads, writes and calls on the store reach the
 * part behind them.
 */
import { facadeOf } from './facadeOf';

class Balance {
  amount = 1;
  get isLow() {
    return this.amount < 5;
  }
  begin() {
    this.amount = 7;
  }
}
class Offers {
  begin() {}
}

it('has the fields and operations of its parts as its own', () => {
  const Store = facadeOf<{ balance: Balance }>();
  const store = new Store({ balance: new Balance() });
  store.amount = 3;
  expect(store.isLow).toBe(true);
  store.begin();
  expect(store.amount).toBe(7);
  expect(() => Object.assign(store, { isLow: true })).toThrow('"isLow" is read-only');
});

// A part's own fields are collected before its prototype's members, so two `Balance` parts clash
// at `amount`, not at `isLow` or `begin`.
it.each([
  ['fields', { mine: new Balance(), yours: new Balance() }, 'amount'],
  ['operations', { balance: new Balance(), offers: new Offers() }, 'begin'],
])('throws if two parts have %s with the same name', (_, parts, name) => {
  const Store = facadeOf<typeof parts>();
  expect(() => new Store(parts)).toThrow(`"${name}"`);
});
