import { EventTransfer } from '@/platform/eventTransfer';
import { secureStorage } from '@/platform/secureStorage';
import { storage } from '@/platform/storage';
import { withTimeLimit } from '@/platform/withTimeLimit';
import { AppConstants } from '../AppConstants';
import { AnalyticsEvents } from '../events/AnalyticsEvents';
import { AppAnalytics } from '../events/AppAnalytics';
import { navigation } from '../navigation/navigation';
import { RouteNames } from '../navigation/RouteNames';
import { forgetAccountData } from './accountData';
import { keysUntilLogout, storageKeys } from './keys';
import { LoginModel } from './LoginModel';

/** Removes what the phone stores of an account, except for the sign-in record. */
export function forgetStoredAccount(): void {
  // The job form would force this number on the job posts of the next employer.
  AppConstants.NEW_USER_VERIFIED_PHONE_NUMBER = null;
  for (const key of [...Object.values(keysUntilLogout), storageKeys.ACCESS_TOKEN]) {
    storage.keep(key, key === storageKeys.IS_ZENDESK_IDENTITY_SET ? 'false' : '');
  }
  for (const key of [storageKeys.USER_DATA, storageKeys.UPI_DATA]) StorageKeys.removeDataFromSecureStorage(key, false);
}

async function goToSignIn(): Promise<void> {
  AppAnalytics.logEvent(AnalyticsEvents.USER_LOGGEDOUT);
  await navigation.navigateAndReset(RouteNames.Login, { fromLogout: true });
  // This has to come last. The screens that were open would otherwise be redrawn without their data.
  if (!LoginModel.data.userId) forgetAccountData();
}

/** Time limit (ms) for the removal of a record from the phone's key store, which sometimes hangs. */
const REMOVAL_TIMEOUT = 5000;

let logout: Promise<void> = Promise.resolve();

/**
 * Resolves when no logout is in progress. A sign-in has to wait for that, since the last steps of a logout open the
 * sign-in screen and clear the stores.
 */
export const logoutEnded = (): Promise<void> => logout;

/**
 * Call this before a sign-in. It also removes the data of an earlier account, which is still there if the start could
 * not read the sign-in record.
 */
export async function beforeSignIn(): Promise<void> {
  await logout;
  forgetStoredAccount();
}

async function removeIfPresent(key: string): Promise<void> {
  if (await secureStorage.has(key)) await secureStorage.remove(key);
}

export const StorageKeys = {
  ...storageKeys,

  removeDataFromSecureStorage(key: string, goToLogin: boolean): void {
    // If the record can't be removed, the sign-in screen opens all the same.
    const done = withTimeLimit(removeIfPresent(key), REMOVAL_TIMEOUT).catch(() => {});
    if (goToLogin) logout = done.then(goToSignIn).catch(() => {});
  },

  /** Signs the employer out, and opens the sign-in screen once the stored record is removed. */
  clearAllData(): void {
    forgetStoredAccount();
    LoginModel.resetLogindata();
    AppConstants.APP_TOKEN = '';
    StorageKeys.removeDataFromSecureStorage(storageKeys.ACCESS_TOKEN, false);
    StorageKeys.removeDataFromSecureStorage(storageKeys.LOGIN_DATA, true);
    EventTransfer.clearDataBase();
    EventTransfer.clearAllNotifs();
  },
};
