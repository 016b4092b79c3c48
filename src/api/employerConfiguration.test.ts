/*
 * Checks how the two parts of the account are loaded, merged and stored, and which failures end
 * the session. A simulated service answers with whatever a test passes to `marketplace.fail`,
 * which sets successful answers as well as failures. Signing out is mocked, so a test counts the
 * calls while `LoginModel` keeps its data. The login, the loaded account, the toast and the stored
 * copy are reset before each test, but the token and time of the last successful load stay in the
 * module from one test to the next.
 */
import { PayloadCodec } from '@/core/PayloadCodec';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import { StorageKeys } from '@/core/session/StorageKeys';
import { emptyUserConfig } from '@/core/session/UserConfig';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { toast } from '@/core/showToast';
import { _rootStore } from '@/core/stores/rootStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { pause } from '@/core/utility/pause';
import { storage } from '@/platform/storage';
import { useMarketplace } from '@marketplace/testing';
import { waitFor } from '../../jest/waitFor';
import { callAPIs } from './callAPIs';
import { callGetUserConfigAPI } from './employerConfiguration';
import { getAccountStatus, getProfileInfo } from './endpoints/account';
import { GetUserInfo } from './GetUserInfo';

const marketplace = useMarketplace();
const logOut = jest.spyOn(StorageKeys, 'clearAllData').mockReturnValue();
const refreshHirePlan = jest.spyOn(_rootStore, 'handleHirePlan').mockReturnValue();
const MAIN = '/api/employer/payments/employer-configuration/';
const EXTRA = `${MAIN}extra/`;

const encoded = (value: unknown) => ({ body: PayloadCodec.getEncryptedData(value) });
const keptCopy = () => storage.get(storageKeys.EMPLOYER_CONFIG_DATA);

const main = {
  user_id: 7,
  employer_type: 'wallet',
  employer_configuration: { unlock_limit: 5, free_trial: { expiry: 'soon', unlock_limit: 1 } },
};
/**
 * The merge is shallow: `unlock_limit` 5 becomes 9, and the second part's `free_trial` replaces
 * the first one whole, so its `unlock_limit` of 1 is gone. `is_wallet_user` is derived from
 * `employer_type`.
 */
const merged = {
  user_id: 7,
  employer_type: 'wallet',
  is_wallet_user: true,
  employer_configuration: { unlock_limit: 9, wallet_balance: 250, free_trial: { expiry: 'later' } },
};

beforeEach(async () => {
  // Clears the recorded calls but keeps the mocked return values, so the spies above go on
  // replacing the real methods.
  jest.clearAllMocks();
  toast.text = '';
  LoginModel.data = { userId: 7 };
  UserConfigurationModel.response = emptyUserConfig();
  await storage.remove(storageKeys.EMPLOYER_CONFIG_DATA);
  marketplace.fail(MAIN, encoded(main));
  marketplace.fail(EXTRA, encoded({ unlock_limit: 9, wallet_balance: 250, free_trial: { expiry: 'later' } }));
});

it('merges the second part into the limits of the first, stores a copy and updates the hired plan from it', async () => {
  expect(await callGetUserConfigAPI(true)).toMatchObject({ status: 'success', data: merged, error: null });
  // The hired plan is updated in a timer, so it can't have happened yet when the call returns. The
  // timer set below runs after that one.
  expect(refreshHirePlan).not.toHaveBeenCalled();
  await new Promise((resolve) => setTimeout(resolve, 1));
  const kept = await keptCopy();
  expect(JSON.parse(kept!)).toEqual(merged);
  expect(refreshHirePlan).toHaveBeenCalledWith(kept);
});

it('accepts an empty second part, and leaves out fields that are null', async () => {
  marketplace.fail(EXTRA, { body: '' });
  // Zero is a value and must survive, unlike null. Without an `employer_type` the account doesn't
  // count as a wallet user.
  const limits = { corporate_expiry: null, unlock_limit: 0, free_trial: { unlock_count: null } };
  marketplace.fail(MAIN, encoded({ user_id: 7, company_name: null, employer_configuration: limits }));
  const config = { user_id: 7, is_wallet_user: false, employer_configuration: { unlock_limit: 0, free_trial: {} } };
  expect((await callGetUserConfigAPI()).data).toEqual(config);

  marketplace.fail(MAIN, encoded({ user_id: 7, employer_configuration: null }));
  expect((await callGetUserConfigAPI()).data).toEqual({ user_id: 7, is_wallet_user: false });
});

// Only a refusal that carries an HTTP status signs out. An `error` in the body of a successful
// answer is a refusal without a status, so the session goes on, as it does when the service is
// busy, broken or out of reach.
it.each([
  ['a refusal of the first part', MAIN, { status: 401 }, 1],
  ['a refusal of the second part', EXTRA, { status: 404 }, 1],
  ['a server error', MAIN, { status: 500 }, 0],
  ['too many requests', MAIN, { status: 429 }, 0],
  ['a lost connection', EXTRA, { drop: true }, 0],
  ['an error in the answer', MAIN, { body: { error: 'No' } }, 0],
  ['an unreadable answer', MAIN, { body: '<html>' }, 0],
])('yields a failure after %s, and signs out only if the status refuses', async (_, path, failure, logouts) => {
  marketplace.fail(path, failure);
  expect(await callGetUserConfigAPI(true)).toMatchObject({ status: 'error', data: null, error: expect.any(String) });
  expect(logOut).toHaveBeenCalledTimes(logouts);
  expect(toast.text).toBe(logouts ? AppStrings.sign_in_again : '');
  expect(await keptCopy()).toBeNull();
});

it('checks the session after refused tokens: once for several requests, and at most once a minute', async () => {
  LoginModel.data = { userId: 7, token: { access_token: 'tok-7' } };
  marketplace.fail('/api/employer/account/*', { status: 401 });
  const askOthers = () => Promise.all([callAPIs(getAccountStatus()), callAPIs(getProfileInfo())]);
  // Both requests are refused, but the first check counts as under way before it waits for
  // anything, so the second refusal starts none. The next round finds the same token accepted less
  // than a minute ago.
  await askOthers();
  await waitFor(() => expect(UserConfigurationModel.response.user_id).toBe(7));
  await askOthers();
  expect(logOut).not.toHaveBeenCalled();

  // 61 seconds exceed the pause of 60 between checks, so the next refusal loads the account again.
  // With the first check, that makes two requests to `MAIN`.
  const later = performance.now() + 61_000;
  const clock = jest.spyOn(performance, 'now').mockReturnValue(later);
  // The check has a longer time limit than the usual three seconds.
  for (const path of [MAIN, EXTRA]) marketplace.fail(path, { status: 401, delay: 3300 });
  await askOthers();
  await waitFor(() => expect(logOut).toHaveBeenCalledTimes(1));
  expect(marketplace.requests.filter(({ path }) => path === MAIN)).toHaveLength(2);
  clock.mockRestore();
});

it.each([
  ['configuration', {}],
  ['refusal', { status: 401 }],
])('ignores the %s of the former employer once another one has signed in', async (_, failure) => {
  marketplace.fail(MAIN, { ...encoded(main), ...failure });
  // Both reads note the current employer before they first wait, so the login replaced on the next
  // line counts as a change during the request. A late refusal is ignored because
  // `LoginModel.data` is no longer the same object.
  const reads = [callGetUserConfigAPI(), GetUserInfo.fetchUserInfo()] as const;
  LoginModel.data = { userId: 8 };
  expect((await Promise.all(reads))[0].status).toBe('error');
  expect(logOut).not.toHaveBeenCalled();
  expect(await keptCopy()).toBeNull();
  expect(UserConfigurationModel.response).toEqual(emptyUserConfig());
});

it('keeps the loaded configuration when the next request fails', async () => {
  const read = GetUserInfo.fetchUserInfo();
  expect(GetUserInfo.loading).toBe(true);
  await read;
  expect(GetUserInfo).toMatchObject({ loading: false, status: 200, userInfo: merged });
  expect(UserConfigurationModel.response).toEqual(merged);

  // The parts are awaited together, so a refused second part discards the first as well, and
  // nothing is taken over. Unlike `callGetUserConfigAPI`, this way of loading doesn't sign out on
  // a 404.
  marketplace.fail(EXTRA, { status: 404 });
  await GetUserInfo.fetchUserInfo();
  expect(GetUserInfo).toMatchObject({ loading: false, status: -1, userInfo: merged });
  expect(logOut).not.toHaveBeenCalled();
});

it('shows the newest balance as it was sent, and none between a payment and the next request', async () => {
  const send = (wallet_balance: unknown, delay = 0) =>
    marketplace.fail(EXTRA, { ...encoded({ wallet_balance }), delay });
  await callGetUserConfigAPI();
  expect(UserConfigurationModel.balance).toBe('₹250');

  send('100.50', 60);
  const overtaken = callGetUserConfigAPI();
  // Gives the first request time to reach the service and get the slow answer before `send`
  // replaces it. The newer read then ends first, and the older balance of 100.50 must not
  // overwrite 900.50.
  await pause(20);
  send('900.50');
  await callGetUserConfigAPI();
  await overtaken;
  expect(UserConfigurationModel.balance).toBe('₹900.50');

  send('900.50', 60);
  const beforePayment = callGetUserConfigAPI();
  // The read began before the payment, so its balance may be out of date and must not appear when
  // it arrives. Only a read begun afterwards, such as the one that brings 2100, shows a balance
  // again.
  UserConfigurationModel.forgetBalance();
  await beforePayment;
  expect(UserConfigurationModel).toMatchObject({ balance: '', response: { user_id: 7 } });
  send(2100);
  await GetUserInfo.fetchUserInfo();
  expect(UserConfigurationModel.balance).toBe('₹2100');
});
