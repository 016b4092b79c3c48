import { type Failure, isSilent } from '@/core/ApiResult';
import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { productText } from './language/languageAndContent';
import { errorTypes } from './widgets/errorTypes';

/** Messages for a failed request. Without them, a general one is shown. */
export interface FailureWords {
  /** Shown if the service has refused the request or never got it. */
  refused?: string;
  /** Shown if the request may have been carried out although there is no answer. Leave it out for mere queries. */
  notKnown?: string;
}

/** Shows a toast about a failed request, except after a logout or if the employer has chosen not to send it. */
export function toastFailure(failure: Failure, { refused, notKnown }: FailureWords = {}): void {
  if (isSilent(failure)) return;
  const general = failure.kind === 'offline' ? AppStrings.no_internet : AppStrings.something_went_wrong;
  showToast((failure.outcome === 'refused' ? refused : notKnown) ?? general);
}

/** Matches error messages of the HTTP client and `src/api`, which mean nothing to an employer. */
const TECHNICAL = /^(Request failed with status code \d|timeout of \d|The answer is (empty|unreadable)$)/;

/** Converts the `error` of a failure into a message for the employer, which is never empty. */
export function failureWords(error: unknown): string {
  const text = typeof error === 'string' ? error : '';
  if (text.includes('Network Error')) return productText('Network Error');
  const words = productText(text);
  return words === '' || TECHNICAL.test(words) ? productText('Something went wrong') : words;
}

/** The error type with which `ErrorNoData` explains a failed load. */
export const errorTypeOf = ({ kind }: Failure): number =>
  kind === 'offline' ? errorTypes.NO_INTERNET_CONNECTION : errorTypes.SOMETHING_WENT_WRONG;
