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

/** The token with which the account was read last, and when. */
let accepted: { token?: string; at: number } = { at: 0 };

/** For so long after that nobody doubts the session. */
const CERTAIN = 60_000;

let readsUnderWay = 0;

/** For when a service has refused the employer's token: the account tells whether the session has ended. */
export function checkSession(): void {
  const isAccepted = accepted.token === getToken() && performance.now() - accepted.at < CERTAIN;
  if (!readsUnderWay && !isAccepted) void callGetUserConfigAPI(false, patiently.get);
}

/**
 * Reads the account, which comes in two parts, into the record that everything shows. An answer that arrives after a
 * logout or another sign-in touches nothing. The result is the HTTP status.
 */
export async function loadAccount(ask = get): Promise<number> {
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
 * Reads the employer configuration and keeps a copy for the next navigation. A refusal ends the
 * session; a service that is busy for the moment doesn't. An answer that arrives after a logout or
 * another sign-in touches nothing.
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

/** The account as the phone knows it, else as the marketplace does. Without either it is an empty one. */
export async function knownAccount(): Promise<UserConfig> {
  const known = await UserConfigurationModel.restore();
  if (!known.user_id || !known.employer_configuration) await callGetUserConfigAPI();
  return UserConfigurationModel.response;
}
