import { isAxiosError } from 'axios';
import { type ApiResult, type Failure, type FailureKind, failed, SIGNED_OUT, success } from '@/core/ApiResult';
import { Refusal, refusalIn, UnreadableAnswer } from '@/core/describe';
import { LoginModel } from '@/core/session/LoginModel';
import './eventDelivery';
import type { Answer } from './serviceClients';

/** The answer that came with a failed request, if the service answered at all. */
export const answerOf = (failure: unknown): Answer | undefined =>
  isAxiosError(failure) ? failure.response : undefined;

/** "Too many requests" and the like are about the moment, not about the request. */
const isBusy = (status: number) => status >= 500 || status === 408 || status === 429;

export function kindOf(failure: unknown): FailureKind {
  if (failure instanceof UnreadableAnswer) return 'unreadable';
  const answer = answerOf(failure);
  if (answer) return isBusy(answer.status) ? 'busy' : 'refused';
  if (!isAxiosError(failure)) return failure instanceof Refusal ? 'refused' : 'unreadable';
  return failure.code === 'ECONNABORTED' ? 'late' : 'offline';
}

/** Screens look for "Network Error" and "3000" in it. What a lost connection is called varies with the platform. */
export function failureText(failure: unknown): string {
  if (kindOf(failure) === 'offline') return 'Network Error';
  return failure instanceof Error ? failure.message : String(failure);
}

/** A failed request as a result. */
export function failureOf(failure: unknown): Failure {
  if (failure instanceof Refusal) return failed(failure.error);
  const answer = answerOf(failure);
  return {
    ...failed(failureText(failure), kindOf(failure)),
    ...(answer && { statusCode: answer.status, data: answer.data || null }),
  };
}

async function outcomeOf<T>(request: Promise<Answer<T>>, accepted: number[]): Promise<ApiResult<T>> {
  try {
    const { status, data } = await request;
    const error = refusalIn(data);
    return accepted.includes(status) && error === null ? success(data) : failed(error);
  } catch (failure) {
    return failureOf(failure);
  }
}

/** Turns every outcome of a request into a result. What comes after a logout is no success any more. */
export async function callAPIs<T>(request: Promise<Answer<T>>, accepted = [200]): Promise<ApiResult<T>> {
  const { userId } = LoginModel.data;
  const result = await outcomeOf(request, accepted);
  return userId && userId !== LoginModel.data.userId ? failed(SIGNED_OUT, 'signedOut') : result;
}

/** For requests that may create something. */
export const callGetApi = <T>(request: Promise<Answer<T>>): Promise<ApiResult<T>> => callAPIs(request, [200, 201]);
