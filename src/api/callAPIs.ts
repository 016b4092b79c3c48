import { type ApiResult, type Failure, type FailureKind, failed, SIGNED_OUT, success } from '@/core/ApiResult';
import { Refusal } from '@/core/describe';
import { LoginModel } from '@/core/session/LoginModel';
import { NoAnswer } from '@/platform/NoAnswer';
import './eventDelivery';
import { type Answer, ErrorStatus, NotSent } from './serviceClients';

/** The service has broken off, or something on the way has given up on it: it may have done the work. */
const isBroken = (status: number) => status >= 500 || status === 408;

/** "Too many requests" is about the moment, not about the request. */
const isBusy = (status: number) => isBroken(status) || status === 429;

function kindOf(failure: unknown): FailureKind {
  if (failure instanceof NoAnswer) return failure.kind;
  if (failure instanceof ErrorStatus) return isBusy(failure.answer.status) ? 'busy' : 'refused';
  return failure instanceof Refusal ? 'refused' : 'unreadable';
}

/** The one place that says whether something may have happened at the service. */
function outcomeOf(failure: unknown): Failure['outcome'] {
  if (failure instanceof Refusal || failure instanceof NotSent) return 'refused';
  return failure instanceof ErrorStatus && !isBroken(failure.answer.status) ? 'refused' : 'unknown';
}

export const failureText = (failure: unknown): string => (failure instanceof Error ? failure.message : String(failure));

/** A failed request as a result. */
export function failureOf(failure: unknown): Failure {
  if (failure instanceof Refusal) return failed(failure.error);
  return {
    ...failed(failureText(failure), kindOf(failure), outcomeOf(failure)),
    ...(failure instanceof ErrorStatus && { statusCode: failure.answer.status, data: failure.answer.data || null }),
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
