import { Linking, PermissionsAndroid } from 'react-native';
import { device } from './device';
import type { NotificationPermissionAccess } from './interfaces';

const PERMISSION = PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS;

/** Android 13. Before it, an installed app may show notifications without asking. */
const FIRST_TO_ASK = 33;

export const notificationPermission: NotificationPermissionAccess = {
  async check() {
    if (device.apiLevel < FIRST_TO_ASK) return 'unavailable';
    // The system doesn't tell a refusal for good from a permission that was never asked for.
    return (await PermissionsAndroid.check(PERMISSION)) ? 'granted' : 'denied';
  },
  async request() {
    const result = await PermissionsAndroid.request(PERMISSION);
    return result === 'never_ask_again' ? 'blocked' : result;
  },
  openSettings: () => Linking.openSettings(),
};
