import * as Notifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';
import { appState } from './foreground';
import type { Messaging } from './interfaces';

const TASK = 'push-message';

/** A data message as the task receives it. `dataString` is the library's own addition. */
interface TaskMessage {
  data: { dataString?: string | null } & Record<string, string>;
  sentTime?: number;
}

let handle: Parameters<Messaging['onMessage']>[0] | undefined;

// Defined while the module loads: a message may start the app's code without any screen.
TaskManager.defineTask<Notifications.NotificationTaskPayload>(TASK, async ({ data: payload }) => {
  // What a person does with a notification comes here, too; localNotifications reports that.
  if ('actionIdentifier' in payload) return;
  const { data, sentTime = Date.now() } = payload as unknown as TaskMessage;
  const { dataString: _, ...values } = data;
  await handle?.({ data: values, sentTime }, appState());
});

export const messaging: Messaging = {
  hasPermission: async () => (await Notifications.getPermissionsAsync()).granted,
  // Only showing a notification takes a permission here, and the app asks for that in its own words.
  requestPermission: async () => {},
  getToken: async () => String((await Notifications.getDevicePushTokenAsync()).data),
  onMessage(handler) {
    handle = handler;
    Notifications.registerTaskAsync(TASK).catch(() => {});
  },
};
