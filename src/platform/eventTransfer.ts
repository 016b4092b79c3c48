/*
 * Serves the app in a browser, where `localPhone` supplies the text messages and notification
 * events. These pass through the emitter to the app's listeners, while two variables hold what
 * must last between calls: whether a code is awaited, and the data of the last opened
 * notification. Calls without a counterpart here do nothing or give fixed answers.
 */
import { createEmitter } from './emitter';
import type { EventTransferEvents, EventTransferModule } from './interfaces';
import { localNotifications } from './localNotifications';
import { localPhone } from './localPhone';
import { storage } from './storage';
import { uuid } from './uuid';

const { addListener, removeAllListeners, emit } = createEmitter<EventTransferEvents>();

let waitsForCode = false;
let notificationData: string | undefined;

localPhone.on('sms', ({ otp }) => {
  // Each call of `setOtpAutoReadListener` is good for one message; one that comes unasked is
  // dropped.
  if (waitsForCode) emit('AutoOtpDetect', { otp });
  waitsForCode = false;
});
localPhone.on('event', ({ name, payload }) => {
  // Stored before the event goes out, so that a listener can fetch the data at once.
  if (name === 'OnNotificationOpened') notificationData = JSON.stringify(payload);
  emit(name as keyof EventTransferEvents, payload as never);
});

/** A random id that this browser keeps under the given name. */
async function keptId(name: string): Promise<string> {
  const known = await storage.get(name);
  if (known) return known;
  const id = uuid();
  await storage.set(name, id);
  return id;
}

export const EventTransfer: EventTransferModule = {
  addListener,
  removeAllListeners,
  getNotificationToken: async () => ({
    notificationToken: await keptId('browser-push-token'),
    gaid: await keptId('browser-advertising-id'),
  }),
  // Emits during the call, so listeners must be there already. The slice drops the question mark:
  // "?a=1" becomes "a=1".
  getInstallReferrer: () => emit('InstallReferrerCaptured', { installReferrer: globalThis.location?.search.slice(1) }),
  sendEventToFirebase: () => {},
  clearDataBase: () => {
    notificationData = undefined;
  },
  clearAllNotifs: localNotifications.clear,
  logoutApplogic: async () => {},
  passNotificationData: async () => ({ notificationData }),
  resetNotificationData: () => {
    notificationData = undefined;
  },
  setUserIdentifer: () => {},
  setOtpAutoReadListener: () => {
    waitsForCode = true;
  },
  openShareIntent(text) {
    if (navigator.share) navigator.share({ text }).catch(() => {});
    else window.open(`mailto:?body=${encodeURIComponent(text)}`);
  },
  checkIfJobPosted: async () => ({ jobPosted: false }),
  passCampaignData: async () => ({ campaignData: null }),
  clearCampaignData: () => {},
  getList: async () => (await import('./sampleUpiApps')).sampleUpiApps,
};
