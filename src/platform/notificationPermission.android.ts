import { Linking, PermissionsAndroid } from 'react-native';
import { device } from './device';
import type { NotificationPermissionAccess } from './interfaces';

const PERMISSION = PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS;

/** API level of Android 13, the first version in which showing notifications takes a permission. */
const FIRST_WITH_PERMISSION = 33;

export const notificationPermission: NotificationPermissionAccess = {
  async check() {
    if (device.apiLevel < FIRST_WITH_PERMISSION) return 'unavailable';
    // Android doesn't say whether the permission was refused for good or never asked for.
    return (await PermissionsAndroid.check(PERMISSION)) ? 'granted' : 'denied';
  },
  async request() {
    const result = await PermissionsAndroid.request(PERMISSION);
    return result === 'never_ask_again' ? 'blocked' : result;
  },
  openSettings: () => Linking.openSettings(),
};
