import type { NotificationPermissionAccess, PermissionStatus } from './interfaces';

const statusOf = (permission: globalThis.NotificationPermission): PermissionStatus =>
  permission === 'default' ? 'denied' : permission === 'denied' ? 'blocked' : 'granted';

const request = async () => statusOf(await Notification.requestPermission());

export const notificationPermission: NotificationPermissionAccess = {
  check: async () => (typeof Notification === 'undefined' ? 'unavailable' : statusOf(Notification.permission)),
  request,
  // No page can open the browser's settings. While the permission is open, the browser's question does the same.
  openSettings: async () => void (await request()),
};
