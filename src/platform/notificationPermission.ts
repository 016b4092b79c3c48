/** `denied`: not given, but it can be asked for; `blocked`: refused for good. */
export type PermissionStatus = 'unavailable' | 'denied' | 'limited' | 'granted' | 'blocked';

/** The permission to show notifications. */
export interface NotificationPermissionAccess {
  check(): Promise<PermissionStatus>;
  /** Lets the system ask. */
  request(): Promise<PermissionStatus>;
  openSettings(): Promise<void>;
}

const statusOf = (permission: globalThis.NotificationPermission): PermissionStatus =>
  permission === 'default' ? 'denied' : permission === 'denied' ? 'blocked' : 'granted';

const request = async () => statusOf(await Notification.requestPermission());

export const notificationPermission: NotificationPermissionAccess = {
  check: async () => (typeof Notification === 'undefined' ? 'unavailable' : statusOf(Notification.permission)),
  request,
  // No page can open the browser's settings. While the permission is open, the browser's question does the same.
  openSettings: async () => void (await request()),
};
