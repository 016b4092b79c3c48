import { isAxiosError } from 'axios';
import type { Answer } from './serviceClients';

export const STATUS = { SUCCESS: 'success', ERROR: 'error' } as const;

interface Success<T> {
  status: typeof STATUS.SUCCESS;
  data: T;
  error: null;
  statusCode?: undefined;
}

interface Failure<T> {
  status: typeof STATUS.ERROR;
  /** After an error status, the body of that answer. */
  data: T | null;
  /** The error that the service told, or the text of the failure. */
  error: unknown;
  /** Only after a request that was answered with an error status. */
  statusCode?: number;
}

/** What every service call yields. A failure is a value here, never an exception. */
export type ApiResult<T = unknown> = Success<T> | Failure<T>;

const errorOf = (body: unknown): unknown => (body as { error?: unknown } | null | undefined)?.error ?? null;

/** Screens look for "Network Error" and "3000" in it. What a lost connection is called varies with the platform. */
export function failureText(failure: unknown): string {
  if (isAxiosError(failure) && !failure.response && failure.code !== 'ECONNABORTED') return 'Network Error';
  return failure instanceof Error ? failure.message : String(failure);
}

export const success = <T>(data: T): Success<T> => ({ status: STATUS.SUCCESS, data, error: null });
export const failed = (error: unknown): Failure<never> => ({ status: STATUS.ERROR, data: null, error });

/** Reads a 2xx answer: a success needs one of the accepted statuses and a body without `error`. */
export function readAnswer<T>({ status, data }: Answer<T>, accepted = [200]): Success<T> | Failure<never> {
  if (data === null) return failed('The answer is empty');
  const error = errorOf(data);
  return accepted.includes(status) && error === null ? success(data) : failed(error);
}

/** The answer that came with a failed request, if the service answered at all. */
export const answerOf = (failure: unknown): Answer | undefined =>
  isAxiosError(failure) ? failure.response : undefined;

export async function callAPIs<T>(request: Promise<Answer<T>>): Promise<ApiResult<T>> {
  try {
    return readAnswer(await request);
  } catch (failure) {
    const answer = answerOf(failure);
    if (!answer) return failed(failureText(failure));
    return { ...failed(failureText(failure)), statusCode: answer.status, data: (answer.data || null) as T | null };
  }
}
