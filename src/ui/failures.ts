import { type Failure, isSilent } from '@/core/ApiResult';
import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { productText } from './language/languageAndContent';
import { errorTypes } from './widgets/errorTypes';

export interface FailureWords {
  /** For a request that was refused or never left the phone, so that nothing has happened. */
  refused?: string;
  /** For a request that may have been carried out although no answer came. A request that changes nothing has none. */
  notKnown?: string;
}

/** Tells the employer that a request has failed, unless there is nobody to tell. */
export function toastFailure(failure: Failure, { refused, notKnown }: FailureWords = {}): void {
  if (isSilent(failure)) return;
  const general = failure.kind === 'offline' ? AppStrings.no_internet : AppStrings.something_went_wrong;
  showToast((failure.outcome === 'refused' ? refused : notKnown) ?? general);
}

/** What the HTTP client and the API layer say of an answer that is refused, late or broken. It means nothing to an employer. */
const TECHNICAL = /^(Request failed with status code \d|timeout of \d|The answer is (empty|unreadable)$)/;

/** How to tell an employer that a request was refused or not answered: never without words. */
export function failureWords(error: unknown): string {
  const text = typeof error === 'string' ? error : '';
  if (text.includes('Network Error')) return productText('Network Error');
  const words = productText(text);
  return words === '' || TECHNICAL.test(words) ? productText('Something went wrong') : words;
}

/** What the placeholder shows for what couldn't be loaded. */
export const errorTypeOf = ({ kind }: Failure): number =>
  kind === 'offline' ? errorTypes.NO_INTERNET_CONNECTION : errorTypes.SOMETHING_WENT_WRONG;
