import { secureStorage } from '@/platform/secureStorage';
import { AppConstants } from '../AppConstants';
import { storageKeys } from '../session/keys';

/**
 * Begins a session, once the install id is in place. `restore` then gets the stored sign-in record as
 * JSON text, or null when there is none; it is not waited for.
 */
export function getDeviceInfo(restore?: (record: string | null) => void): void {
  AppConstants.SESSION_ID = `${AppConstants.FA_IDENTIFIER}${Date.now()}`;
  if (!restore) return;
  void secureStorage
    .get(storageKeys.LOGIN_DATA)
    .catch(() => null)
    .then(restore);
}
