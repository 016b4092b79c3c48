import * as Notifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';
import { appState } from './foreground';
import type { Messaging } from './interfaces';

const TASK = 'push-message';

/** A data message as the task receives it. The library adds `dataString`. */
interface TaskMessage {
  data: { dataString?: string | null } & Record<string, string>;
  sentTime?: number;
}

let handle: Parameters<Messaging['onMessage']>[0] | undefined;

// Defined when the module loads, since a message may start the app's code without opening a screen.
TaskManager.defineTask<Notifications.NotificationTaskPayload>(TASK, async ({ data: payload }) => {
  // Taps on notifications arrive here, too. localNotifications.android.ts reports them.
  if ('actionIdentifier' in payload) return;
  const { data, sentTime = Date.now() } = payload as unknown as TaskMessage;
  const { dataString: _, ...values } = data;
  await handle?.({ data: values, sentTime }, appState());
});

export const messaging: Messaging = {
  hasPermission: async () => (await Notifications.getPermissionsAsync()).granted,
  // Receiving messages takes no permission on Android. For showing notifications the app asks separately.
  requestPermission: async () => {},
  getToken: async () => String((await Notifications.getDevicePushTokenAsync()).data),
  onMessage(handler) {
    handle = handler;
    Notifications.registerTaskAsync(TASK).catch(() => {});
  },
};
