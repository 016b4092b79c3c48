import type { LoginData } from '@/app/session/LoginData';
import { type ApiResult, failed, failureText, readAnswer, STATUS } from './callAPIs';
import { callGetUserConfigAPI } from './employerConfiguration';
import * as account from './endpoints/account';
import { PayloadCodec } from './PayloadCodec';
import type { Answer } from './serviceClients';

type Accepted = number[];

/** Unlike `callAPIs`, it tells neither the status nor the body of a failed request. */
async function resultOf<T>(call: () => Promise<Answer<T>>, accepted?: Accepted): Promise<ApiResult<T>> {
  try {
    return readAnswer(await call(), accepted);
  } catch (failure) {
    return failed(failureText(failure));
  }
}

/** The call of one endpoint, with that endpoint's arguments. */
const callOf =
  <Args extends unknown[], T>(endpoint: (...args: Args) => Promise<Answer<T>>, accepted?: Accepted) =>
  (...args: Args): Promise<ApiResult<T>> =>
    resultOf(() => endpoint(...args), accepted);

/** What a body's field `data` encodes; a body without that field is meant as it is. */
const decoded = <T extends object>(body: Partial<account.Encoded> | T): T =>
  'data' in body && body.data ? PayloadCodec.getDecryptedData<T>(body.data) : (body as T);

/** `isLegacy` is the sign-in by the hash of a link: callers encode it, the service takes and answers it plain. */
const callSignInUserAPI = (
  body: account.Encoded | account.HashSignIn,
  isLegacy = false,
): Promise<ApiResult<LoginData>> =>
  resultOf(async () => {
    if (isLegacy) return account.legacySignInUser(decoded<account.HashSignIn>(body));
    const answer = await account.signInUser(body);
    const record: LoginData | string = decoded(answer.data);
    return { ...answer, data: typeof record === 'string' ? (JSON.parse(record) as LoginData) : record };
  });

/** Service calls by name, each with the result of its own. */
export const ApiCallWrappers = {
  STATUS,
  callGetApi: <T>(request: Promise<Answer<T>>) => resultOf(() => request, [200, 201]),

  callVerifyUserAPI: callOf(account.verifyUser),
  callSignInUserAPI,
  callForgetPasswordAPI: callOf(account.requestForgetPassword),
  callGetUserConfigAPI,
  callCheckUpdateAPI: callOf(account.checkForUpdate),
  callGetProfileInfo: callOf(account.getProfileInfo),
};
