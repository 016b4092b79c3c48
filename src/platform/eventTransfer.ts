import { createEmitter } from './emitter';
import { localNotifications } from './localNotifications';
import { localPhone } from './localPhone';
import { storage } from './storage';

export interface EventTransferEvents {
  /** "&"-joined key=value pairs */
  InstallReferrerCaptured: { installReferrer?: string };
  OnNotificationOpened: unknown;
  /** Unread messages of the support chat. */
  unreadCount: { count?: number };
  callPLaced: unknown;
  AutoOtpDetect: { otp: string | number };
}

/** An app that can pay by UPI; the icon is a PNG in Base64. */
export interface InstalledUpiApp {
  packageName: string;
  name: string;
  icon: string;
}

/** What the app asks of the phone beyond the usual facilities. */
export interface EventTransferModule {
  getNotificationToken(): Promise<{ notificationToken: string; gaid: string }>;
  /** Answered by the event "InstallReferrerCaptured". */
  getInstallReferrer(): void;
  sendEventToFirebase(name: string, attributes: object): void;
  clearDataBase(): void;
  clearAllNotifs(): void;
  logoutApplogic(): Promise<void>;
  /** The notification that opened the app, as JSON text. */
  passNotificationData(): Promise<{ notificationData?: string }>;
  resetNotificationData(): void;
  setUserIdentifer(userId: number): void;
  /** Answered by the event "AutoOtpDetect" when an SMS brings a code. */
  setOtpAutoReadListener(): void;
  openShareIntent(text: string): void;
  checkIfJobPosted(): Promise<{ jobPosted: boolean }>;
  passCampaignData(): Promise<{ campaignData: string | null }>;
  clearCampaignData(): void;
  getList(): Promise<InstalledUpiApp[]>;
  addListener: ReturnType<typeof createEmitter<EventTransferEvents>>['addListener'];
  removeAllListeners(name: keyof EventTransferEvents): void;
}

const { addListener, removeAllListeners, emit } = createEmitter<EventTransferEvents>();

let waitsForCode = false;
let notificationData: string | undefined;

localPhone.on('sms', ({ otp }) => {
  if (waitsForCode) emit('AutoOtpDetect', { otp });
  waitsForCode = false;
});
localPhone.on('event', ({ name, payload }) => {
  if (name === 'OnNotificationOpened') notificationData = JSON.stringify(payload);
  emit(name as keyof EventTransferEvents, payload as never);
});

/** An id that this browser keeps. */
async function keptId(name: string): Promise<string> {
  const known = await storage.get(name);
  if (known) return known;
  const id = crypto.randomUUID();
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
