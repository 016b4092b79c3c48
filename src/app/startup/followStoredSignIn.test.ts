/*
 * Plays another tab's sign-in or logout against `followStoredSignIn` and checks whether this tab
 * reloads or takes over the new token. Each case sets this tab's employer, changes the stored
 * record, then fires the captured `storage` listener by hand.
 */
import { navigation } from '@/core/navigation/navigation';
import { storageKeys } from '@/core/session/keys';
import { signedOutRecord } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { reloadPage } from '@/platform/reloadPage';
import { secureStorage } from '@/platform/secureStorage';
import { waitFor } from '../../../jest/waitFor';
import { followStoredSignIn } from './followStoredSignIn';

jest.mock('@/platform/reloadPage', () => ({ reloadPage: jest.fn() }));

const recordOf = (userId: number, access_token = 'first') => ({
  ...signedOutRecord(),
  userId,
  token: { access_token },
});

// A `here` of 0 stands for a tab where nobody is signed in; an undefined `stored` makes the test
// remove the record.
it.each([
  ['signs out', true, 4211, undefined, 'Drawer'],
  ['signs in another employer', true, 4211, 4212, 'Drawer'],
  ['signs in while this one shows the sign-in', true, 0, 4212, 'LoginV2'],
  ['signs in while a first job post is written here', false, 0, 4212, 'FormMain'],
  ['signs in the same employer again', false, 4211, 4211, 'Drawer'],
])('when another tab %s, reloads this one: %p', async (_, isReloaded, here, stored, route) => {
  let reportChange = () => {};
  Object.assign(globalThis, {
    addEventListener: (type: string, listener: (event: object) => void) => {
      if (type === 'storage') reportChange = () => listener({ key: `secure:${storageKeys.LOGIN_DATA}` });
    },
  });
  jest.mocked(reloadPage).mockClear();
  jest.spyOn(navigation, 'currentRoute').mockReturnValue(route);
  LoginModel.setDataWithoutFlagSmith(recordOf(here));
  followStoredSignIn();
  if (stored) await secureStorage.set(storageKeys.LOGIN_DATA, JSON.stringify(recordOf(stored, 'second')));
  else await secureStorage.remove(storageKeys.LOGIN_DATA);

  const read = jest.spyOn(secureStorage, 'get');
  reportChange();
  await waitFor(() => expect(read).toHaveBeenCalled());
  // Waits for the same read that `applyStoredSignIn` waits for. The extra turn after it lets the
  // code behind that read run before the assertions.
  await read.mock.results.at(-1)?.value.catch(() => {});
  await Promise.resolve();
  expect(reloadPage).toHaveBeenCalledTimes(isReloaded ? 1 : 0);
  // The token changes only if both tabs have the same employer. `reloadPage` is mocked, so the
  // other cases keep `first`.
  expect(LoginModel.data.token?.access_token).toBe(here && here === stored ? 'second' : 'first');
  read.mockRestore();
});
