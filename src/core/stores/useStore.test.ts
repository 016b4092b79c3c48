/*
 * The field copies a module variable at construction, so the second value shows whether the store
 * was rebuilt after the callback ran.
 */
import { getStore } from './useStore';
import { forgetAccountData, forgetOnLogout } from '../session/accountData';

let balance = 250;
class Wallet {
  balance = balance;
}

it('creates the next employer’s stores after all data of the former one has been cleared', () => {
  expect(getStore(Wallet).balance).toBe(250);
  forgetOnLogout(() => (balance = 0));
  forgetAccountData();
  expect(getStore(Wallet).balance).toBe(0);
});
