import { type ApiResult, failed, SIGNED_OUT, success } from '@/core/ApiResult';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import { StorageKeys } from '@/core/session/StorageKeys';
import type { EmployerConfiguration, UserConfig } from '@/core/session/UserConfig';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { _rootStore } from '@/core/stores/rootStore';
import { storage } from '@/platform/storage';
import { failureOf } from './callAPIs';
import { getUserInfoExtra, getUserInfoV2 } from './endpoints/account';
import type { Answer } from './serviceClients';

type Answers = [main: Answer<UserConfig>, extra: Answer<EmployerConfiguration | null>];

function mergeConfiguration([{ data: config }, { status, data: extra }]: Answers): UserConfig {
  return {
    ...config,
    is_wallet_user: config.employer_type === 'wallet',
    ...(status === 200 && extra && { employer_configuration: { ...config.employer_configuration, ...extra } }),
  };
}

/**
 * Reads the account, which comes in two parts, into the record that everything shows. An answer that arrives after a
 * logout or another sign-in touches nothing. The result is the HTTP status.
 */
export async function loadAccount(): Promise<number> {
  const { userId } = LoginModel.data;
  const take = UserConfigurationModel.beginRead();
  const answers = await Promise.all([getUserInfoV2(), getUserInfoExtra()]);
  const { status } = answers[0];
  if (status === 200 && LoginModel.data.userId === userId) take(mergeConfiguration(answers));
  return status;
}

/**
 * Reads the employer configuration and keeps a copy for the next navigation. A refusal ends the
 * session; a service that is busy for the moment doesn't. An answer that arrives after a logout or
 * another sign-in touches nothing.
 */
export async function callGetUserConfigAPI(refreshHirePlan = false): Promise<ApiResult<UserConfig>> {
  const employer = LoginModel.data;
  try {
    if ((await loadAccount()) !== 200) return failed(null);
    if (LoginModel.data.userId !== employer.userId) return failed(SIGNED_OUT, 'signedOut');
    const config = UserConfigurationModel.response;
    const text = JSON.stringify(config);
    storage.keep(storageKeys.EMPLOYER_CONFIG_DATA, text);
    if (refreshHirePlan) setTimeout(() => _rootStore.handleHirePlan(text), 0);
    return success(config);
  } catch (error) {
    const failure = failureOf(error);
    const isRefused = failure.kind === 'refused' && failure.statusCode !== undefined;
    if (isRefused && LoginModel.data === employer) StorageKeys.clearAllData();
    return { ...failure, data: null };
  }
}

/** The account as the phone knows it, else as the marketplace does. Without either it is an empty one. */
export async function knownAccount(): Promise<UserConfig> {
  const known = await UserConfigurationModel.restore();
  if (!known.user_id || !known.employer_configuration) await callGetUserConfigAPI();
  return UserConfigurationModel.response;
}
