import { LoginModel } from '@/core/session/LoginModel';
import { storageKeys } from '@/core/session/keys';
import type { EmployerConfiguration, UserConfig } from '@/core/session/UserConfig';
import { storage } from '@/platform/storage';
import { answerOf, type ApiResult, failed, failureText, readAnswer, STATUS, success } from './callAPIs';
import { getUserInfoExtra, getUserInfoV2 } from './endpoints/account';
import { PayloadCodec } from './PayloadCodec';
import type { Answer } from './serviceClients';
import { shellHooks } from './shellHooks';
import { withoutNulls } from './withoutNulls';

/** The employer configuration comes in two parts that are read together. */
export const requestConfiguration = () => Promise.all([getUserInfoV2(), getUserInfoExtra()]);

export function mergeConfiguration([main, extra]: [main: Answer<string>, extra: Answer<string>]): UserConfig {
  const config = PayloadCodec.getDecryptedData<UserConfig>(main.data);
  config.is_wallet_user = config.employer_type === 'wallet';
  if (extra.status === 200 && extra.data) {
    const added = PayloadCodec.getDecryptedData<EmployerConfiguration>(extra.data);
    config.employer_configuration = { ...config.employer_configuration, ...added };
  }
  return withoutNulls(config);
}

/**
 * Reads the employer configuration and keeps a copy for the next navigation. A refusal ends the
 * session. An answer that arrives after a logout or another sign-in touches nothing.
 */
export async function callGetUserConfigAPI(refreshHirePlan = false): Promise<ApiResult<UserConfig>> {
  const employer = LoginModel.data;
  try {
    const answers = await requestConfiguration();
    const answer = readAnswer(answers[0]);
    if (answer.status === STATUS.ERROR) return answer;
    const config = mergeConfiguration(answers);
    if (LoginModel.data.userId !== employer.userId) return failed('The employer has signed out');
    const text = JSON.stringify(config);
    storage.keep(storageKeys.EMPLOYER_CONFIG_DATA, text);
    if (refreshHirePlan) setTimeout(() => shellHooks.refreshHirePlan(text), 0);
    return success(config);
  } catch (failure) {
    const status = answerOf(failure)?.status ?? 0;
    if (status >= 400 && status < 500 && LoginModel.data === employer) shellHooks.logOut();
    return failed(failureText(failure));
  }
}
