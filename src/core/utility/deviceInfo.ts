import { secureStorage } from '@/platform/secureStorage';
import { AppConstants } from '../AppConstants';
import { storageKeys } from '../session/keys';

/**
 * Sets the session id. It contains the installation id, so call `setFaIdentifier` before. `restore` then receives the
 * stored sign-in record as JSON text, or null if there is none.
 */
export function getDeviceInfo(restore?: (record: string | null) => void): void {
  AppConstants.SESSION_ID = `${AppConstants.FA_IDENTIFIER}${Date.now()}`;
  if (!restore) return;
  void secureStorage
    .get(storageKeys.LOGIN_DATA)
    .catch(() => null)
    .then(restore);
}
