import { secureStorage } from '@/platform/secureStorage';
import { AppConstants } from '../AppConstants';
import { storageKeys } from '../session/keys';

/**
 * Sets the session id, which contains the installation id: call `setFaIdentifier` before. `restore` is called later
 * with the stored sign-in record as JSON text, or with null if there is none.
 */
export function getDeviceInfo(restore?: (record: string | null) => void): void {
  AppConstants.SESSION_ID = `${AppConstants.FA_IDENTIFIER}${Date.now()}`;
  if (!restore) return;
  void secureStorage
    .get(storageKeys.LOGIN_DATA)
    .catch(() => null)
    .then(restore);
}
