/*
 * Joins two small parts into one store and follows reads, writes and a shared operation through to
 * the parts that own them.
 */
import { frontOf } from './frontOf';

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
  shown = true;
  begin() {
    this.shown = false;
  }
}

it('shows what its parts hold, and lets each of them do what it is told to do for all', () => {
  class Store extends frontOf<{ balance: Balance; offers: Offers }>() {
    constructor() {
      super({ balance: new Balance(), offers: new Offers() }, ['begin']);
    }
  }
  const store = new Store();
  store.amount = 3;
  expect([store.isLow, store.shown]).toEqual([true, true]);
  // Both parts have `begin`, so one call sets `amount` to 7 and `shown` to false.
  store.begin();
  expect([store.amount, store.shown]).toEqual([7, false]);
  // `isLow` has no setter, so `Reflect.set` returns false, which the store turns into this error.
  expect(() => Object.assign(store, { isLow: true })).toThrow('"isLow" can only be read');
});

it.each([
  ['fields', { mine: new Balance(), yours: new Balance() }, 'amount'],
  ['operations', { balance: new Balance(), offers: new Offers() }, 'begin'],
])('refuses parts whose %s have the same name', (_, parts, name) => {
  const Store = frontOf<typeof parts>();
  expect(() => new Store(parts)).toThrow(`"${name}"`);
});
