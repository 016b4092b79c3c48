import { isAxiosError } from 'axios';
import { type ApiResult, type Failure, type FailureKind, failed, SIGNED_OUT, success } from '@/core/ApiResult';
import { Refusal, UnreadableAnswer } from '@/core/describe';
import { LoginModel } from '@/core/session/LoginModel';
import './eventDelivery';
import { type Answer, NotSent } from './serviceClients';

/** The answer that came with a failed request, if the service answered at all. */
const answerOf = (failure: unknown): Answer | undefined => (isAxiosError(failure) ? failure.response : undefined);

/** What a time-out is called, whatever its limit was: the downloaded texts have words under this name. */
const TIMED_OUT = 'timeout of 3000ms exceeded';

/** The service has broken off, or something on the way has given up on it: it may have done the work. */
const isBroken = (status: number) => status >= 500 || status === 408;

/** "Too many requests" is about the moment, not about the request. */
const isBusy = (status: number) => isBroken(status) || status === 429;

function kindOf(failure: unknown): FailureKind {
  if (failure instanceof UnreadableAnswer) return 'unreadable';
  if (failure instanceof NotSent) return 'offline';
  const answer = answerOf(failure);
  if (answer) return isBusy(answer.status) ? 'busy' : 'refused';
  if (!isAxiosError(failure)) return failure instanceof Refusal ? 'refused' : 'unreadable';
  return failure.code === 'ECONNABORTED' || failure.code === 'ETIMEDOUT' ? 'late' : 'offline';
}

/** The one place that says whether something may have happened at the service. */
function outcomeOf(failure: unknown): Failure['outcome'] {
  if (failure instanceof Refusal || failure instanceof NotSent) return 'refused';
  const answer = answerOf(failure);
  return answer && !isBroken(answer.status) ? 'refused' : 'unknown';
}

/** What lost connections and time-outs are called varies with the platform. */
export function failureText(failure: unknown): string {
  const kind = kindOf(failure);
  if (kind === 'offline') return 'Network Error';
  if (kind === 'late') return TIMED_OUT;
  return failure instanceof Error ? failure.message : String(failure);
}

/** A failed request as a result. */
export function failureOf(failure: unknown): Failure {
  if (failure instanceof Refusal) return failed(failure.error);
  const answer = answerOf(failure);
  return {
    ...failed(failureText(failure), kindOf(failure), outcomeOf(failure)),
    ...(answer && { statusCode: answer.status, data: answer.data || null }),
  };
}

async function resultOf<T>(request: Promise<Answer<T>>): Promise<ApiResult<T>> {
  try {
    return success((await request).data);
  } catch (failure) {
    return failureOf(failure);
  }
}

/** Turns every outcome of a request into a result. What comes after a logout is no success any more. */
export async function callAPIs<T>(request: Promise<Answer<T>>): Promise<ApiResult<T>> {
  const { userId } = LoginModel.data;
  const result = await resultOf(request);
  return userId && userId !== LoginModel.data.userId ? failed(SIGNED_OUT, 'signedOut') : result;
}
