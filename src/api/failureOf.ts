import { type Failure, type FailureKind, failed } from '@/core/ApiResult';
import { Refusal } from '@/core/describe';
import { NoAnswer } from '@/platform/NoAnswer';
import { ErrorStatus, NotSent } from './serviceClients';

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
