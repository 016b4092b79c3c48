import { getStore } from './useStore';
import { forgetAccountData, forgetOnLogout } from '../session/accountData';

let balance = 250;
class Wallet {
  balance = balance;
}

it('begins with nothing of the former employer, whoever has registered first', () => {
  expect(getStore(Wallet).balance).toBe(250);
  forgetOnLogout(() => (balance = 0));
  forgetAccountData();
  expect(getStore(Wallet).balance).toBe(0);
});
