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

it.each([
  ['is gone', 4211, undefined, 'Drawer', true],
  ["is another employer's", 4211, 4212, 'Drawer', true],
  ['comes while the sign-in is shown', 0, 4212, 'LoginV2', true],
  ['comes while a first job post is written', 0, 4212, 'FormMain', false],
  ["is the same employer's", 4211, 4211, 'Drawer', false],
])('a stored sign-in that %s', async (_, here, stored, route, isNewBeginning) => {
  let hear = () => {};
  Object.assign(globalThis, {
    addEventListener: (type: string, listener: (event: object) => void) => {
      if (type === 'storage') hear = () => listener({ key: `secure:${storageKeys.LOGIN_DATA}` });
    },
  });
  jest.mocked(reloadPage).mockClear();
  jest.spyOn(navigation, 'currentRoute').mockReturnValue(route);
  LoginModel.setDataWithoutFlagSmith(recordOf(here));
  followStoredSignIn();
  if (stored) await secureStorage.set(storageKeys.LOGIN_DATA, JSON.stringify(recordOf(stored, 'second')));
  else await secureStorage.remove(storageKeys.LOGIN_DATA);

  const read = jest.spyOn(secureStorage, 'get');
  hear();
  await waitFor(() => expect(read).toHaveBeenCalled());
  await read.mock.results.at(-1)?.value.catch(() => {});
  await Promise.resolve();
  expect(reloadPage).toHaveBeenCalledTimes(isNewBeginning ? 1 : 0);
  expect(LoginModel.data.token?.access_token).toBe(here && here === stored ? 'second' : 'first');
  read.mockRestore();
});
