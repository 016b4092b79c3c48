import { showToast } from '@/ui/toast/showToast';
import { AppConstants } from '../AppConstants';

export const isConnectionLost = (error: unknown): boolean => String(error).includes('Network Error');

/** Tells that a call has failed: without a connection, or for whatever reason. */
export const toastFailure = (error: unknown): void =>
  showToast(isConnectionLost(error) ? AppConstants.NO_INTERNET : AppConstants.SOMETHING_WENT_WRONG);
