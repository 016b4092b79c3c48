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

/** Forgets what the phone keeps of an account beside the sign-in. */
export function forgetStoredAccount(): void {
  for (const key of [...Object.values(keysUntilLogout), storageKeys.ACCESS_TOKEN]) {
    storage.keep(key, key === storageKeys.IS_ZENDESK_IDENTITY_SET ? 'false' : '');
  }
  for (const key of [storageKeys.USER_DATA, storageKeys.UPI_DATA]) StorageKeys.removeDataFromSecureStorage(key, false);
}

async function goToSignIn(): Promise<void> {
  AppAnalytics.logEvent(AnalyticsEvents.USER_LOGGEDOUT);
  await navigation.navigateAndReset(RouteNames.Login, { fromLogout: true });
  // Not before: the screens that are left would be drawn once more, as somebody else's.
  if (!LoginModel.data.userId) forgetAccountData();
}

/** A key store that doesn't answer holds a logout no longer. */
const LONGEST_REMOVAL = 5000;

let logout: Promise<void> = Promise.resolve();

/**
 * Done when no logout is under way. Who signed in before that would find the former employer's data in the stores, and
 * be led back to the sign-in.
 */
export const logoutEnded = (): Promise<void> => logout;

/** The phone may still hold an account whose sign-in it couldn't read at the start. */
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
    // A record that can't be removed must not keep the employer on a screen without a sign-in.
    const done = withTimeLimit(removeIfPresent(key), LONGEST_REMOVAL).catch(() => {});
    if (goToLogin) logout = done.then(goToSignIn).catch(() => {});
  },

  /** Logs the employer out. The way ends on the sign-in screen once the stored record is gone. */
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
