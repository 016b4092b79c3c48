import { type Failure, isSilent } from '@/core/ApiResult';
import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';

const hasNoAnswer = ({ kind }: Failure) => kind === 'offline' || kind === 'late';

/** Tells why a request of the form has failed: a missing connection, or else the given words. */
export function tellFailure(failure: Failure, otherwise = AppStrings.something_went_wrong): void {
  if (!isSilent(failure)) showToast(hasNoAnswer(failure) ? AppStrings.no_internet : otherwise);
}

/** The same of a job post, which may be on the marketplace all the same. */
export function tellUnposted(failure: Failure, otherwise?: string, notKnown = AppStrings.not_known_if_posted): void {
  if (failure.outcome === 'unknown' && !isSilent(failure)) showToast(notKnown);
  else tellFailure(failure, otherwise);
}

/** What a service has told as its error with the status of a success. */
export const errorInAnswer = ({ kind, statusCode, error }: Failure): unknown =>
  kind === 'refused' && !statusCode ? error : null;

/** The service's own words for its refusal, if it has any. */
export function refusalOf(failure: Failure): string | undefined {
  const error = errorInAnswer(failure);
  return typeof error === 'string' && error ? error : undefined;
}
