import { type ApiResult, failed, SIGNED_OUT, success } from '@/core/ApiResult';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import { getToken } from '@/core/session/sessionFacts';
import { StorageKeys } from '@/core/session/StorageKeys';
import type { EmployerConfiguration, UserConfig } from '@/core/session/UserConfig';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { showToast } from '@/core/showToast';
import { _rootStore } from '@/core/stores/rootStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { storage } from '@/platform/storage';
import { get, patiently } from './endpoint';
import { getUserInfoExtra, getUserInfoV2 } from './endpoints/account';
import { failureOf } from './failureOf';
import type { Answer } from './serviceClients';

type Answers = [main: Answer<UserConfig>, extra: Answer<EmployerConfiguration | null>];

function mergeConfiguration([{ data: config }, { status, data: extra }]: Answers): UserConfig {
  return {
    ...config,
    is_wallet_user: config.employer_type === 'wallet',
    ...(status === 200 && extra && { employer_configuration: { ...config.employer_configuration, ...extra } }),
  };
}

/** The access token with which the account was last loaded, and when (ms, by `performance.now()`). */
let accepted: { token?: string; at: number } = { at: 0 };

/** Time (ms) after loading the account in which a refused token doesn't lead to another check of the session. */
const PAUSE_BETWEEN_CHECKS = 60_000;

let readsUnderWay = 0;

/**
 * Call this when a service has refused the employer's access token. It loads the account: if that is refused, too, the
 * session has ended and the employer is signed out.
 */
export function checkSession(): void {
  const isAccepted = accepted.token === getToken() && performance.now() - accepted.at < PAUSE_BETWEEN_CHECKS;
  if (!readsUnderWay && !isAccepted) void callGetUserConfigAPI(false, patiently.get);
}

/**
 * Loads the two parts of the account into `UserConfigurationModel`. An answer that arrives after a logout or another
 * sign-in changes nothing. Returns the HTTP status of the first part.
 */
export async function loadAccount(ask: typeof get): Promise<number> {
  const { userId } = LoginModel.data;
  const take = UserConfigurationModel.beginRead();
  const answers = await Promise.all([getUserInfoV2(ask), getUserInfoExtra(ask)]);
  const { status } = answers[0];
  if (status === 200 && LoginModel.data.userId === userId) {
    take(mergeConfiguration(answers));
    accepted = { token: getToken(), at: performance.now() };
  }
  return status;
}

/**
 * Loads the account and stores a copy that `navigation` reads. A status such as 401 or 404 ends the session; a service
 * that is busy or broken for the moment doesn't. An answer that arrives after a logout or another sign-in changes
 * nothing.
 */
export async function callGetUserConfigAPI(refreshHirePlan = false, ask = get): Promise<ApiResult<UserConfig>> {
  const employer = LoginModel.data;
  readsUnderWay++;
  try {
    if ((await loadAccount(ask)) !== 200) return failed(null);
    if (LoginModel.data.userId !== employer.userId) return failed(SIGNED_OUT, 'signedOut');
    const config = UserConfigurationModel.response;
    const text = JSON.stringify(config);
    storage.keep(storageKeys.EMPLOYER_CONFIG_DATA, text);
    if (refreshHirePlan) setTimeout(() => _rootStore.handleHirePlan(text), 0);
    return success(config);
  } catch (error) {
    const failure = failureOf(error);
    const isRefused = failure.kind === 'refused' && failure.statusCode !== undefined;
    if (isRefused && LoginModel.data === employer) {
      StorageKeys.clearAllData();
      showToast(AppStrings.sign_in_again);
    }
    return { ...failure, data: null };
  } finally {
    readsUnderWay--;
  }
}

/** The account from this phone, or else from the service. It is empty if neither has it. */
export async function knownAccount(): Promise<UserConfig> {
  const known = await UserConfigurationModel.restore();
  if (!known.user_id || !known.employer_configuration) await callGetUserConfigAPI();
  return UserConfigurationModel.response;
}
