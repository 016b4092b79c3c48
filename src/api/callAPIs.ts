import type { Answer } from './serviceClients';

export const STATUS = { SUCCESS: 'success', ERROR: 'error' } as const;

/** What every service call yields. A failure is a value here, never an exception. */
export interface ApiResult<T = unknown> {
  status: (typeof STATUS)[keyof typeof STATUS];
  /** The answer's body; after an error status, the body of that answer. */
  data: T | null;
  /** The error that the service told, or the text of the failure. */
  error: unknown;
  /** Only after a request that was answered with an error status. */
  statusCode?: number;
}

const errorOf = (body: unknown): unknown => (body as { error?: unknown } | null | undefined)?.error ?? null;

export const failureText = (failure: unknown): string => (failure instanceof Error ? failure.message : String(failure));

export const success = <T>(data: T): ApiResult<T> => ({ status: STATUS.SUCCESS, data, error: null });
export const failed = (error: unknown): ApiResult<never> => ({ status: STATUS.ERROR, data: null, error });

/** Reads a 2xx answer: a success needs one of the accepted statuses and a body without `error`. */
export function readAnswer<T>({ status, data }: Answer<T>, accepted: number[]): ApiResult<T> {
  if (data === null) return failed('The answer is empty');
  const error = errorOf(data);
  return accepted.includes(status) && error === null ? success(data) : failed(error);
}

/** The answer that came with a failed request, if the service answered at all. */
export const answerOf = (failure: unknown): Answer | undefined => (failure as { response?: Answer }).response;

export async function callAPIs<T>(request: Promise<Answer<T>>): Promise<ApiResult<T>> {
  try {
    return readAnswer(await request, [200]);
  } catch (failure) {
    const answer = answerOf(failure);
    const result: ApiResult<T> = failed(failureText(failure));
    if (answer) {
      result.statusCode = answer.status;
      if (answer.data) result.data = answer.data as T;
    }
    return result;
  }
}
