import type { PermissionStatus } from '@/platform/interfaces';
import { notificationPermission } from '@/platform/notificationPermission';
import { storage } from '@/platform/storage';
import { AppAnalytics } from '../events/AppAnalytics';
import { FeatureAnalyticsEvents } from '../events/FeatureAnalyticsEvents';
import { storageKeys } from '../session/keys';
import { localMidnight } from '../utility/dates';

const {
  NOTIFICATIONS_ASKED_UNTIL: EXPIRY,
  NOTIFICATIONS_DENIED_ONCE: DENIED_ONCE,
  NOTIFICATIONS_BLOCKED: BLOCKED,
} = storageKeys;

const events = FeatureAnalyticsEvents.notifications_permission;

/** Whether the app can ask for the permission. `checkExpiry`: not before `setNotificationsRequestExpiry` allows it. */
export async function shouldRequestNotificationPermission(checkExpiry = false): Promise<boolean> {
  const status = await notificationPermission.check().catch(() => 'unavailable');
  if (status !== 'denied') return false;
  const expiry = checkExpiry && (await storage.read(EXPIRY));
  return !expiry || Date.now() >= Date.parse(expiry);
}

/** Call this after a request. It prevents another one until the second midnight from now. */
export function setNotificationsRequestExpiry(): void {
  storage.keep(EXPIRY, localMidnight(2).toISOString());
}

export const checkIfNotificationsPermissionBlocked = async (): Promise<boolean> =>
  (await storage.read(BLOCKED)) === 'true';

/**
 * Returns the action to report for an answer. After a second refusal the system no longer shows its question
 * (`blocked`), so from then on the app opens the settings instead.
 */
async function actionFor(answer: PermissionStatus): Promise<string | null> {
  if (answer === 'granted') return answer;
  if (answer !== 'denied' && answer !== 'blocked') return null;
  const wasDenied = Boolean(await storage.read(DENIED_ONCE));
  if (wasDenied !== (answer === 'blocked')) return 'skipped';
  storage.keep(wasDenied ? BLOCKED : DENIED_ONCE, 'true');
  return answer;
}

/** Asks for the permission, or opens the settings if it is blocked. Doesn't wait for the answer. `page`: for events. */
export async function requestNotificationsPermission(page: string, onAnswer = () => {}): Promise<void> {
  if (await checkIfNotificationsPermissionBlocked()) {
    notificationPermission.openSettings().then(onAnswer, () => {});
    AppAnalytics.logEvent(events.redirected_to_app_settings, { page });
    return;
  }
  notificationPermission
    .request()
    .then(actionFor)
    .then((action) => {
      AppAnalytics.logEvent(events.noitifications_permission_action, { action, page });
      onAnswer();
    })
    .catch(() => {});
}
