import type { PermissionStatus } from '@/platform/interfaces';
import { notificationPermission } from '@/platform/notificationPermission';
import { storage } from '@/platform/storage';
import { AppAnalytics } from '../events/AppAnalytics';
import { FeatureAnalyticsEvents } from '../events/FeatureAnalyticsEvents';
import { storageKeys } from '../session/keys';
import { localMidnight } from '../utility/dates';

/** When and how the app asks for the permission to show notifications. */
const {
  NOTIFICATIONS_ASKED_UNTIL: EXPIRY,
  NOTIFICATIONS_DENIED_ONCE: DENIED_ONCE,
  NOTIFICATIONS_BLOCKED: BLOCKED,
} = storageKeys;

const events = FeatureAnalyticsEvents.notifications_permission;

/** Whether the permission can be asked for; with `checkExpiry`, also whether the last question is long enough ago. */
export async function shouldRequestNotificationPermission(checkExpiry = false): Promise<boolean> {
  const status = await notificationPermission.check().catch(() => 'unavailable');
  if (status !== 'denied') return false;
  const expiry = checkExpiry && (await storage.read(EXPIRY));
  return !expiry || Date.now() >= Date.parse(expiry);
}

/** The sheet may ask again from the second midnight on. */
export function setNotificationsRequestExpiry(): void {
  storage.keep(EXPIRY, localMidnight(2).toISOString());
}

export const checkIfNotificationsPermissionBlocked = async (): Promise<boolean> =>
  (await storage.read(BLOCKED)) === 'true';

/** What the answer means after the answers before it. A second refusal is for good: from then on the settings open. */
async function actionFor(answer: PermissionStatus): Promise<string | null> {
  if (answer === 'granted') return answer;
  if (answer !== 'denied' && answer !== 'blocked') return null;
  const wasDenied = Boolean(await storage.read(DENIED_ONCE));
  if (wasDenied !== (answer === 'blocked')) return 'skipped';
  storage.keep(wasDenied ? BLOCKED : DENIED_ONCE, 'true');
  return answer;
}

/** Begins to ask, or opens the settings, without waiting for the answer. `page` names the asking screen. */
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
