import { AppConstants } from '@/core/AppConstants';

/** Error types that stores pass to page frames and `ErrorNoData`, and the general error messages. */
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
