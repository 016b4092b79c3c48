import { type Failure, isSilent, SIGNED_OUT } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { productText } from './language/languageAndContent';
import { errorTypes } from './widgets/errorTypes';

export const isConnectionLost = (error: unknown): boolean => String(error).includes('Network Error');

/** Tells that a call has failed: without a connection, or for whatever reason. */
export function toastFailure(error: unknown): void {
  if (error === SIGNED_OUT) return;
  showToast(isConnectionLost(error) ? AppConstants.NO_INTERNET : AppConstants.SOMETHING_WENT_WRONG);
}

/**
 * Tells that something which was sent has failed. When it may have happened all the same, and nobody can be asked,
 * the words say so: `notKnown` can name the place where the employer sees it.
 */
export function toastUnsent(failure: Failure, notKnown = AppStrings.not_known_if_done): void {
  if (isSilent(failure)) return;
  if (failure.outcome === 'unknown') showToast(notKnown);
  else toastFailure(failure.error);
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
