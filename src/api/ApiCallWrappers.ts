import type { LoginData } from '@/core/session/LoginData';
import { type ApiResult, failed, failureText, readAnswer, STATUS } from './callAPIs';
import { callGetUserConfigAPI } from './employerConfiguration';
import * as account from './endpoints/account';
import * as candidates from './endpoints/candidates';
import * as company from './endpoints/company';
import * as feedback from './endpoints/feedback';
import * as jobForm from './endpoints/jobForm';
import * as jobPosts from './endpoints/jobPosts';
import * as payments from './endpoints/payments';
import * as support from './endpoints/support';
import { PayloadCodec } from './PayloadCodec';
import type { Answer } from './serviceClients';

/**
 * The call of an endpoint, with the endpoint's arguments. Unlike `callAPIs` it tells neither the
 * status nor the body of a failed request.
 */
const callOf =
  <Args extends unknown[], T>(endpoint: (...args: Args) => Promise<Answer<T>>, accepted = [200]) =>
  async (...args: Args): Promise<ApiResult<T>> => {
    try {
      return readAnswer(await endpoint(...args), accepted);
    } catch (failure) {
      return failed(failureText(failure));
    }
  };

/** What a body's field `data` encodes; a body without that field is meant as it is. */
function decoded<T>(body: account.EncodedAnswer | T): T {
  const { data } = body as account.EncodedAnswer;
  return data ? PayloadCodec.getDecryptedData<T>(data) : (body as T);
}

/** Fails in words of its own: the engine's words on a broken text vary, and nobody could tell them from the service's. */
function signInRecord(body: account.EncodedAnswer | LoginData): LoginData {
  try {
    const record = decoded<LoginData | string>(body);
    return typeof record === 'string' ? (JSON.parse(record) as LoginData) : record;
  } catch {
    throw new Error('The answer is unreadable');
  }
}

/** `isLegacy` is the sign-in by the hash of a link: callers encode it, the service takes and answers it plain. */
async function signIn(body: account.Encoded, isLegacy = false): Promise<Answer<LoginData>> {
  if (isLegacy) return account.legacySignInUser(decoded<account.HashSignIn>(body));
  const answer = await account.signInUser(body);
  return { ...answer, data: signInRecord(answer.data) };
}

async function getDecodedCandidates<T>(...args: Parameters<typeof candidates.getCandidates>): Promise<Answer<T>> {
  const answer = await candidates.getCandidates(...args);
  return { ...answer, data: PayloadCodec.getDecryptedData(answer.data) };
}

export interface WalletExpiry {
  expiring_wallet?: { wallet_amount: number; wallet_expiry: string } | null;
}

/** A refusal comes as a record, everything else encoded. */
async function getDecodedWalletExpiry(): Promise<Answer<WalletExpiry>> {
  const { status, data } = await payments.getWalletExpiry();
  return { status, data: typeof data === 'string' ? PayloadCodec.getDecryptedData(data) : data };
}

/** Service calls by name, each with a result of its own. */
export const ApiCallWrappers = {
  STATUS,
  callGetApi: callOf(<T>(request: Promise<Answer<T>>) => request, [200, 201]),

  callVerifyUserAPI: callOf(account.verifyUser),
  callSignInUserAPI: callOf(signIn),
  callForgetPasswordAPI: callOf(account.requestForgetPassword),
  callGetUserConfigAPI,
  callGetProfileInfo: callOf(account.getProfileInfo),
  callCheckUpdateAPI: callOf(account.checkForUpdate),

  callGetJobsListAPI: callOf(jobPosts.getJobsV2),
  callActivateDeactivateJobAPI: callOf(jobPosts.postActiveDeactiveJobs),
  callHideJobAPI: callOf(jobPosts.hideJob),
  callUnHideJobAPI: callOf(jobPosts.unHideJob),
  callGetCandidatesCountAPI: callOf(jobPosts.getCandidatesCount),
  callGetCityListAPI: callOf(jobForm.getCityList),
  callGetLocalitiesListAPI: callOf(<T>(city: string) => jobForm.getLocalities<T>(city.toLowerCase())),

  callViewCandidatesAPI: callOf(getDecodedCandidates),
  callUnlockCandidatesAPI: callOf(candidates.unlockCandidate),

  callMyTransactionsAPI: callOf(payments.getMyTransactions),
  callGetWalletExpiry: callOf(getDecodedWalletExpiry),
  callPaymentOffers: callOf(payments.getPaymentOffers),
  callFreeTrialAPI: callOf(() => payments.getFreeTrial({ source: 'app', version: 1, context: 'confirm-details' })),
  callGetRefundConfig: callOf(payments.getRefundConfig),
  callInitiateRefundAPI: callOf(() => payments.initiateRefund()),

  callPostEmpFeedbackAPI: callOf(feedback.postEmployerFeedback),
  callPostRatingFeedbackAPI: callOf(feedback.postRatingFeedback),
  callTipsActionAPI: callOf(support.tipsAction, [201]),
  callTipsCommentsAPI: callOf(support.tipsComments),
  callGetFreshworksConfig: callOf(support.getFreshworksConfig),
  callAddPerks: callOf(company.addPerks),
};
