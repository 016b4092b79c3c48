import { attribution } from '@/platform/attribution';
import { messaging } from '@/platform/messaging';
import { storage } from '@/platform/storage';

/** Under this key the phone keeps its address for push messages. */
export const PUSH_TOKEN = 'notificationToken';

/** Keeps the present token: the messaging service changes it now and then. */
async function getToken(): Promise<void> {
  const known = await storage.get(PUSH_TOKEN);
  const token = (await messaging.getToken().catch(() => null)) || known;
  if (token && token !== known) await storage.set(PUSH_TOKEN, token);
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
