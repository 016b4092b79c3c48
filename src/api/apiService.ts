import { callAPIs, STATUS } from './callAPIs';
import * as account from './endpoints/account';

/** Every request that the app can make, and the call that turns its outcome into a result. */
export const apiService = {
  STATUS,
  callAPIs,
  ...account,
};
