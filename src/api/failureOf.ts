import { type Failure, type FailureKind, failed } from '@/core/ApiResult';
import { Refusal } from '@/core/describe';
import { NoAnswer } from '@/platform/NoAnswer';
import { ErrorStatus, NotSent } from './serviceClients';

/** Statuses after which the service may still have carried out the request: server errors, and 408 for a timeout. */
const isBroken = (status: number) => status >= 500 || status === 408;

/** Statuses after which the same request may succeed later. 429 means too many requests. */
const isBusy = (status: number) => isBroken(status) || status === 429;

function kindOf(failure: unknown): FailureKind {
  if (failure instanceof NoAnswer) return failure.kind;
  if (failure instanceof ErrorStatus) return isBusy(failure.answer.status) ? 'busy' : 'refused';
  return failure instanceof Refusal ? 'refused' : 'unreadable';
}

/** Tells whether the service may have carried out the failed request ("unknown") or not ("refused"). */
function outcomeOf(failure: unknown): Failure['outcome'] {
  if (failure instanceof Refusal || failure instanceof NotSent) return 'refused';
  return failure instanceof ErrorStatus && !isBroken(failure.answer.status) ? 'refused' : 'unknown';
}

export const failureText = (failure: unknown): string => (failure instanceof Error ? failure.message : String(failure));

/** Turns the error that a request has thrown into a result value. */
export function failureOf(failure: unknown): Failure {
  if (failure instanceof Refusal) return failed(failure.error);
  return {
    ...failed(failureText(failure), kindOf(failure), outcomeOf(failure)),
    ...(failure instanceof ErrorStatus && { statusCode: failure.answer.status, data: failure.answer.data || null }),
  };
}
