import { EventTransfer } from './eventTransfer';
import { type AppStateText, appState } from './foreground';
import { localPhone, type PushMessage } from './localPhone';

/** The push messaging service. In a browser the local marketplace takes its place. */
export interface Messaging {
  hasPermission(): Promise<boolean>;
  requestPermission(): Promise<void>;
  /** The address of this device for push messages. It can change from one start to the next. */
  getToken(): Promise<string>;
  /** Takes every message from now on. The system may end the app once the promise settles. */
  onMessage(handler: (message: PushMessage, state: AppStateText) => Promise<void>): void;
}

export const messaging: Messaging = {
  hasPermission: async () => true,
  requestPermission: async () => {},
  getToken: async () => (await EventTransfer.getNotificationToken()).notificationToken,
  onMessage(handler) {
    localPhone.on('push', ({ message }) => void handler(message, appState()));
  },
};
