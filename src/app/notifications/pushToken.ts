import { storageKeys } from '@/core/session/keys';
import { attribution } from '@/platform/attribution';
import { messaging } from '@/platform/messaging';
import { storage } from '@/platform/storage';

/** Keeps the present token: the messaging service changes it now and then. */
async function getToken(): Promise<void> {
  const known = await storage.get(storageKeys.PUSH_TOKEN);
  const token = (await messaging.getToken().catch(() => null)) || known;
  if (token && token !== known) await storage.set(storageKeys.PUSH_TOKEN, token);
  attribution.setUninstallToken(token);
}

async function checkPermission(): Promise<void> {
  if (!(await messaging.hasPermission())) await messaging.requestPermission();
  await getToken();
}

/** Gets the phone ready for push messages. What fails is tried again at the next start. */
export function fcmNotficationsInit(): void {
  checkPermission().catch(() => {});
}
