import { DeviceEventEmitter } from 'react-native';

// The native code of a phone with Android 14, as far as the walks need it. Each function answers as its Kotlin or Java
// source in `node_modules` does, and refuses what that would refuse.

interface Notification {
  identifier: string;
  content: { title: string; data: object };
}

/** What the phone stores, and what the app does outside itself. */
export const phone = {
  /** The encrypted storage. */
  secrets: new Map<string, string>(),
  storage: new Map<string, string>(),
  permissions: new Set<string>(),
  /** React Native's state of the app: "active", or "background" while none of its screens is visible. */
  appState: 'active',
  /** The link that has opened the app. */
  openingLink: null as string | null,
  /** Addresses that were opened in other apps, such as phone numbers. */
  opened: [] as string[],
  notifications: [] as Notification[],
  /** The last tap on a notification, as the notification library reports it. */
  lastTap: null as object | null,
  /** Whether the app has let a web view load the last address that it asked about. */
  mayLoad: true,
};

export function setAppState(app_state: 'active' | 'background'): void {
  phone.appState = app_state;
  DeviceEventEmitter.emit('appStateDidChange', { app_state });
}

/** Returns the value, or fails if it isn't a text, as native code does for a parameter of the type String. */
function text(value: unknown): string {
  if (typeof value !== 'string') throw new TypeError(`Expected a String, but got: ${value}`);
  return value;
}

/** A module that has to exist, but whose functions no walk needs. */
const unused = {};

const emitter = { addListener() {}, removeListeners() {} };

type Callback = (...results: unknown[]) => void;
/** Calls back later, as native code always does. */
const answer = (callback: Callback, ...results: unknown[]) => void setTimeout(callback, 0, ...results);

/** Sends a request by Node's `fetch`. React Native's XMLHttpRequest hears of the answer by events. */
async function sendRequest(
  method: string,
  url: string,
  id: number,
  headers: [name: string, value: string][],
  { string: body }: { string?: string },
): Promise<void> {
  const report = (event: string, ...details: unknown[]) => DeviceEventEmitter.emit(event, [id, ...details]);
  try {
    const names = headers.map(([name, value]) => text(value) && text(name).toLowerCase());
    if (body !== undefined && !names.includes('content-type'))
      throw new Error('Payload is set but no content-type header specified');
    const response = await fetch(url, { method, headers, body });
    const received = await response.text();
    report('didReceiveNetworkResponse', response.status, Object.fromEntries(response.headers), response.url);
    report('didReceiveNetworkData', received);
    report('didCompleteNetworkResponse', null);
  } catch (error) {
    report('didCompleteNetworkResponse', String(error));
  }
}

/** Modules of React Native, and of libraries for it. */
export const reactNativeModules = {
  AppState: {
    ...emitter,
    getConstants: () => ({ initialAppState: phone.appState }),
    getCurrentAppState: (done: Callback) => answer(done, { app_state: phone.appState }),
  },
  DeviceEventManager: {
    invokeDefaultBackPressHandler: () => setAppState('background'),
  },
  IntentAndroid: {
    getInitialURL: async () => phone.openingLink,
    async openURL(url: unknown) {
      if (!/^(https?|tel|upi):/.test(text(url))) throw new Error(`Could not open URL '${url}': No Activity found`);
      phone.opened.push(text(url));
    },
  },
  KeyboardController: { ...emitter, getConstants: () => ({ keyboardBorderRadius: 0 }), preload() {} },
  Networking: { ...emitter, sendRequest },
  PermissionsAndroid: {
    checkPermission: async (permission: unknown) => phone.permissions.has(text(permission)),
    async requestPermission(permission: unknown) {
      phone.permissions.add(text(permission));
      return 'granted';
    },
  },
  RNCAsyncStorage: {
    multiGet(keys: unknown[], done: Callback) {
      answer(
        done,
        null,
        keys.map((key) => [key, phone.storage.get(text(key)) ?? null]),
      );
    },
    multiSet(pairs: [key: unknown, value: unknown][], done: Callback) {
      for (const [key, value] of pairs) phone.storage.set(text(key), text(value));
      answer(done);
    },
    multiRemove(keys: unknown[], done: Callback) {
      for (const key of keys) phone.storage.delete(text(key));
      answer(done);
    },
  },
  RNCNetInfo: {
    ...emitter,
    getCurrentState: async () => ({ type: 'wifi', isConnected: true, isInternetReachable: true, details: {} }),
  },
  RNCWebViewModule: {
    shouldStartLoadWithLockIdentifier(mayLoad: boolean) {
      phone.mayLoad = mayLoad;
    },
  },
};

/** Modules of Expo. */
export const expoModules = {
  ExpoApplication: {
    applicationId: 'in.zentrovia.quenvar',
    nativeApplicationVersion: '5.2.0',
    nativeBuildVersion: '512',
    getInstallReferrerAsync: async () => 'utm_source=google-play&utm_medium=organic',
  },
  ExpoAsset: unused,
  ExpoDevice: { brand: 'google', deviceName: 'Pixel 7', osVersion: '14', platformApiLevel: 34 },
  ExpoFontLoader: {
    getLoadedFonts: () => [],
    loadAsync: async (family: unknown, file: unknown) => void [text(family), text(file)],
  },
  ExpoSecureStore: {
    getValueWithKeyAsync: async (key: unknown) => phone.secrets.get(text(key)) ?? null,
    setValueWithKeyAsync: async (value: unknown, key: unknown) => void phone.secrets.set(text(key), text(value)),
    deleteValueWithKeyAsync: async (key: unknown) => void phone.secrets.delete(text(key)),
  },
  ExpoTrackingTransparency: { getAdvertisingId: () => '7d5a9a5e-9a0c-4d59-8a44-1f1d9a1a6a3b' },
  ExpoUpdates: { isEnabled: false },
  ExpoWebBrowser: unused,
  ExponentConstants: unused,

  // Parts of the notification library.
  ExpoBackgroundNotificationTasksModule: { registerTaskAsync: async (task: unknown) => void text(task) },
  ExpoBadgeModule: unused,
  ExpoNotificationCategoriesModule: unused,
  ExpoNotificationChannelGroupManager: unused,
  ExpoNotificationChannelManager: {
    setNotificationChannelAsync: async (id: unknown, channel: object) => ({ id: text(id), ...channel }),
  },
  ExpoNotificationPermissionsModule: {
    getPermissionsAsync: async () => ({ granted: phone.permissions.has('android.permission.POST_NOTIFICATIONS') }),
  },
  ExpoNotificationPresenter: unused,
  ExpoNotificationScheduler: {
    scheduleNotificationAsync: async (identifier: unknown, content: Notification['content']) =>
      void phone.notifications.push({ identifier: text(identifier), content }),
  },
  ExpoNotificationsEmitter: {
    getLastNotificationResponse: () => phone.lastTap,
    clearLastNotificationResponse() {
      phone.lastTap = null;
    },
  },
  ExpoNotificationsHandlerModule: unused,
  ExpoPushTokenManager: { getDevicePushTokenAsync: async () => 'push-token' },
  ExpoTaskManager: { EVENT_NAME: 'TaskManager.executeTask', notifyTaskFinishedAsync: async () => {} },
  NotificationsServerRegistrationModule: { getRegistrationInfoAsync: async () => null },
};
