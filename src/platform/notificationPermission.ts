import type { NotificationPermissionAccess, PermissionStatus } from './interfaces';

const statusOf = (permission: globalThis.NotificationPermission): PermissionStatus =>
  permission === 'default' ? 'denied' : permission === 'denied' ? 'blocked' : 'granted';

const request = async () => statusOf(await Notification.requestPermission());

export const notificationPermission: NotificationPermissionAccess = {
  check: async () => (typeof Notification === 'undefined' ? 'unavailable' : statusOf(Notification.permission)),
  request,
  // A page can't open the browser's settings. It can only ask again, as long as the person hasn't decided.
  openSettings: async () => void (await request()),
};
