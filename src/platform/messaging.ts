/*
 * Passes push messages from the local phone to the app's handler, together with the app state at
 * the moment each one arrives.
 */
import { EventTransfer } from './eventTransfer';
import { appState } from './foreground';
import type { Messaging } from './interfaces';
import { localPhone } from './localPhone';

export const messaging: Messaging = {
  hasPermission: async () => true,
  requestPermission: async () => {},
  getToken: async () => (await EventTransfer.getNotificationToken()).notificationToken,
  onMessage(handler) {
    localPhone.on('push', ({ message }) => void handler(message, appState()));
  },
};
