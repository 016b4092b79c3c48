import { storageKeys } from '@/core/session/keys';
import { attribution } from '@/platform/attribution';
import { messaging } from '@/platform/messaging';
import { storage } from '@/platform/storage';

/** Stores the current push token. The messaging service may have changed it since the last start. */
async function storeToken(): Promise<void> {
  const known = await storage.get(storageKeys.PUSH_TOKEN);
  const token = (await messaging.getToken().catch(() => null)) || known;
  if (token && token !== known) await storage.set(storageKeys.PUSH_TOKEN, token);
  attribution.setUninstallToken(token);
}

async function prepare(): Promise<void> {
  if (!(await messaging.hasPermission())) await messaging.requestPermission();
  await storeToken();
}

/**
 * Asks for the permission to receive push messages and stores the push token. After a failure the next start retries.
 */
export function fcmNotficationsInit(): void {
  prepare().catch(() => {});
}
