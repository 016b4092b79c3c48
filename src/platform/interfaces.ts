/** The types that the two files of a module share: NAME.ts for browsers and NAME.android.ts for phones. */
import type { AnimationObject } from 'lottie-react-native';
import type { ReactElement, Ref } from 'react';
import type { ImageSourcePropType, StyleProp, ViewStyle } from 'react-native';
import type { AddListener } from './emitter';
import type { AppStateText } from './foreground';

export interface LottieAnimationProps {
  /** A Lottie document. */
  source: AnimationObject;
  speed?: number;
  loop?: boolean;
  /** The frames to play, by default all. Another array starts the animation again, even with the same numbers. */
  segment?: readonly [from: number, to: number];
  /** Called at the end of an animation without `loop`, or after its playing time if it can't be shown. */
  onFinish?: () => void;
  style?: StyleProp<ViewStyle>;
}

export interface SvgPictureProps {
  address: string;
  /** Width and height (px). "fill" stretches the picture over its container. */
  size: number | 'fill';
}

export interface WebPageHandle {
  /** Sends a text to the page, where it arrives as the `data` of a "message" event of the window. */
  post: (text: string) => void;
}

export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  /** The page's source. Its scripts can't reach the app's data. */
  html: string;
  /** Label for screen readers. */
  title: string;
  /** True while a finger drags something in the page, and so mustn't scroll the screen around it. */
  holdsFinger?: boolean;
  /** Called with each text that the page posts to `window.ReactNativeWebView`, or to its parent window. */
  onMessage: (text: string) => void;
}

export interface WebSiteProps {
  address: string;
  /** Label for screen readers. */
  title: string;
  /** False while another screen lies above the site. That screen then handles the back key. */
  isInFront: boolean;
  /** Called for Back on the site's first page; on others Back goes one page back. If absent, the site ignores Back. */
  onLeave?: () => void;
  /**
   * Called when the person goes on from the site's first page, or into another app. A page that leads on by itself
   * doesn't count. A browser doesn't tell that a frame leads on until its next page has loaded, which may never happen,
   * so there any tap in the site counts.
   */
  onProceed?: () => void;
  /** Shown over the site until its first page has loaded. */
  loading?: ReactElement;
  /** Draws what is shown instead of the site when there is no network. */
  drawFailure?: (retry: () => void) => ReactElement;
  /** Called when the site can't be reached, or answers with something other than its page. */
  onFailure?: () => void;
  /**
   * Called with each text that a page of the address's own site posts to `window.ReactNativeWebView`, or to its parent
   * window. Pages of other sites, to which links may lead, are ignored.
   */
  onMessage?: (text: string) => void;
  /** The device stores nothing of the site, since its address contains the employer's access token. */
  isPrivate?: boolean;
}

export type UpdateStatus = 'downloading' | 'installed' | 'failed';

export interface CodeUpdates {
  /** The name of the running update; null while the app runs the code that it was installed with. */
  getLabel(): Promise<string | null>;
  /**
   * Looks once for newer script code and installs it for the next start. A mandatory update restarts the app at once.
   * `asksFirst`: the person is asked before the download. `waitsForScreens`: there is no restart while a screen forbids
   * it by `disallowRestart`.
   */
  sync(
    options: { asksFirst: boolean; waitsForScreens: boolean },
    onStatus: (status: UpdateStatus) => void,
  ): Promise<void>;
  allowRestart(): void;
  disallowRestart(): void;
}

export interface PhoneContact {
  displayName?: string | null;
  /** As they were stored, with blanks and prefixes. */
  phoneNumbers: { number?: string | null }[];
}

/** What the phone tells about itself and the installed app. */
export interface Device {
  appVersion: string;
  buildNumber: string;
  packageId: string;
  brand: string;
  osVersion: string;
  /** The Android API level; a browser counts as a current phone. */
  apiLevel: number;
  getDeviceName(): Promise<string>;
}

/** Saves files for the employer to keep. */
export interface Downloads {
  /** Asks for the permission to write to the phone's storage. Yields whether the app has it. */
  askForStorage(question: { title: string; message: string }): Promise<boolean>;
  /** Saves a file into the Downloads folder. Resolves when the download is complete. */
  start(address: string, name: string): Promise<void>;
}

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

/** What the phone tells the app about notifications, the install campaign, SMS codes and payment apps. */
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
  addListener: AddListener<EventTransferEvents>;
  removeAllListeners(name: keyof EventTransferEvents): void;
}

/** A font file of the app, as `require` gives it. */
export type FontFile = string | number;

/** Handlers of the links that open the app: `dynamic` for web addresses, `scheme` for the app's own URL scheme. */
export interface LinkHandlers {
  dynamic(url: string): void;
  scheme(url: string): void;
}

export interface NotificationButton {
  id: string;
  title: string;
}

export interface LocalNotification {
  channel: { id: string; name: string };
  icon: ImageSourcePropType;
  title?: string;
  body?: string;
  /** The address of a picture. */
  image?: string;
  buttons: NotificationButton[];
  /** Passed on with every event of the notification. */
  data: Record<string, string>;
}

/** What a person did with a notification: threw it away, tapped on it, or on one of its buttons. */
export interface NotificationEvent {
  type: 'dismissed' | 'press' | 'actionPress';
  detail: { notification: Pick<LocalNotification, 'data'>; pressAction?: { id: string } };
}

export interface LocalNotifications {
  display(notification: LocalNotification): Promise<void>;
  /** Removes all notifications that are shown. */
  clear(): void;
  /** The notification whose tap started the app. */
  getInitialNotification(): Promise<Pick<LocalNotification, 'data'> | null>;
  /** Listens to events that come while the app is in that state. */
  on(state: AppStateText, handler: (event: NotificationEvent) => void): () => void;
}

/** A push message as the messaging service delivers it; every value of `data` is text. */
export interface PushMessage {
  data: Record<string, string>;
  sentTime: number;
}

export interface PhoneEvents {
  sms: { otp: string };
  push: { message: PushMessage };
  link: { kind: 'dynamic' | 'attribution' | 'scheme'; url: string; isDeferred?: boolean };
  event: { name: string; payload: unknown };
}

export interface LocalPhone {
  on: AddListener<PhoneEvents>;
  connect(marketplaceUrl: string): void;
}

/** The push messaging service. In a browser the local marketplace takes its place. */
export interface Messaging {
  hasPermission(): Promise<boolean>;
  requestPermission(): Promise<void>;
  /** The push token, by which messages reach this device. It can change from one start to the next. */
  getToken(): Promise<string>;
  /** Sets the handler of all messages. Android may end the app once the handler's promise settles. */
  onMessage(handler: (message: PushMessage, state: AppStateText) => Promise<void>): void;
}

/** `denied`: not given yet, but the app can ask for it; `blocked`: refused for good. */
export type PermissionStatus = 'unavailable' | 'denied' | 'limited' | 'granted' | 'blocked';

export interface NotificationPermissionAccess {
  check(): Promise<PermissionStatus>;
  /** Shows the system's question. */
  request(): Promise<PermissionStatus>;
  openSettings(): Promise<void>;
}

export interface Position {
  latitude: number;
  longitude: number;
}

/** Explains why the app asks for the position. Only a phone can show it. */
export interface PositionQuestion {
  title: string;
  message: string;
}

/** The splash picture of a start. In a browser the app opens its first screen behind it. */
export interface Splash {
  /** Time (ms) until the splash may be hidden. */
  remaining: () => number;
  /** Shows the splash for at least this time (ms), by default a second. */
  show: (atLeast?: number) => void;
  /** Hides the splash as soon as its minimum time is over. */
  end: () => void;
  liesOverApp: () => boolean;
  /** Calls `onChange` when the splash appears or disappears. Returns the function that ends this. */
  subscribe: (onChange: () => void) => () => void;
}

/**
 * The secure key-value store. Reading an absent key fails.
 *
 * A browser has no keychain. There the values are encrypted in the page's storage, and the browser's database holds the
 * key, which scripts can use but not read.
 */
export interface SecureStorage {
  get(key: string): Promise<string>;
  set(key: string, value: string): Promise<void>;
  has(key: string): Promise<boolean>;
  remove(key: string): Promise<void>;
}

/** A file as the body of a request: a browser's file object, or the address of a file on a phone. */
export type PickedFile = Blob | { uri: string };

export interface HttpRequest {
  method: 'GET' | 'POST' | 'PUT';
  address: string;
  headers: Record<string, string>;
  body?: string | PickedFile;
  /** Time limit (ms) for the answer. In a browser it begins once a connection is free for the request. */
  timeout?: number;
  /** For a request that nobody waits for: a browser sends all others first. */
  priority?: 'low';
}

export interface HttpAnswer {
  status: number;
  text: string;
}

/** Resolves with any answer, also one with an error status. Rejects with `NoAnswer`. */
export type SendHttp = (request: HttpRequest) => Promise<HttpAnswer>;

export interface PickedImage {
  /** The file's name, perhaps with the folders before it. */
  path: string;
  /** The address by which the device itself can show it, before any upload. */
  uri: string;
  file: PickedFile;
  /** Whether the device can show it, which the file's name and type don't tell. */
  isDrawable(): Promise<boolean>;
}
