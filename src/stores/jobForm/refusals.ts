import type { Failure } from '@/core/ApiResult';
import { AppStrings } from '@/core/strings/AppStrings';
import type { FailureWords } from '@/ui/failures';

/** The `error` of an answer that has the status of a success. */
export const errorInAnswer = ({ kind, statusCode, error }: Failure): unknown =>
  kind === 'refused' && !statusCode ? error : null;

/** The toast if a phone number or a code couldn't be checked. If the service has given a reason, it is shown. */
export function checkFailureWords(failure: Failure): FailureWords {
  const error = errorInAnswer(failure);
  return {
    refused: typeof error === 'string' && error ? error : undefined,
    notKnown: failure.kind === 'late' ? AppStrings.no_internet : undefined,
  };
}
