import { AppConstants } from '@/core/AppConstants';

/** What a failed load can say: the types that stores pass to their frames, and the texts for a toast. */
export const errorTypes = {
  NO_DATA_FOUND: 1,
  NO_INTERNET_CONNECTION: 2,
  SOMETHING_WENT_WRONG: 3,
  get NO_NET_TEXT() {
    return AppConstants.NO_INTERNET;
  },
  get DEFAULT_ERROR_TEXT() {
    return AppConstants.SOMETHING_WENT_WRONG;
  },
};
