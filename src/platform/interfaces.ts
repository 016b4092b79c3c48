/**
 * What the modules with two files (NAME.ts for a browser, NAME.android.ts for a phone) promise to their callers.
 * A type that stood in one of them would be missing in the other.
 */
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
  /** The frames to play; all of them when absent. A new pair plays at once, also one with the same numbers. */
  segment?: readonly [from: number, to: number];
  /** Called at the end of what was played once: in the same time, too, when the animation can't be shown. */
  onFinish?: () => void;
  style?: StyleProp<ViewStyle>;
}

export interface SvgPictureProps {
  address: string;
  /** Width and height; "fill" stretches it over its container. */
  size: number | 'fill';
}

export interface WebPageHandle {
  /** Hands a text to the page, which gets it as the `data` of a "message" event of its window. */
  post: (text: string) => void;
}

export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  /** The page's text. Its scripts run apart from the app and reach none of its data. */
  html: string;
  /** What a screen reader calls it. */
  title: string;
  /** On a phone, a finger on the page doesn't scroll what lies around it: something in the page is being dragged. */
  holdsFinger?: boolean;
  /** Called with each text that the page posts to `window.ReactNativeWebView`, or to its parent window. */
  onMessage: (text: string) => void;
}

export interface WebSiteProps {
  address: string;
  /** What a screen reader calls it. */
  title: string;
  /** False while another screen lies above it: the keys are that one's then. */
  isInFront: boolean;
  /** Back leads from page to page, and from the first one here. Without it, Back isn't the site's. */
  onLeave?: () => void;
  /** Lies over the site until its first page is there. */
  loading?: ReactElement;
  /** Draws what takes the place of a page when there is no network. */
  drawFailure?: (retry: () => void) => ReactElement;
  /** Called when the site can't be reached, or answers with something else than its page. */
  onFailure?: () => void;
  /**
   * Called with each text that a page of the address's own site posts to `window.ReactNativeWebView`, or to its
   * parent window. Links may lead to others' pages, which have nothing to say here.
   */
  onMessage?: (text: string) => void;
  /** The phone keeps nothing of it: the address tells who reads. */
  isPrivate?: boolean;
}

export type UpdateStatus = 'downloading' | 'installed' | 'failed';

export interface CodeUpdates {
  /** The name of the running update; null while the app runs the code that it was installed with. */
  getLabel(): Promise<string | null>;
  /**
   * Looks for new script code once. It runs from the next start on; an update that is marked as
   * mandatory restarts the app for it. `asksFirst` lets the person decide about the download; with `waitsForScreens`
   * there is no restart until it is allowed, also by who has opened a screen before.
   */
  sync(
    options: { asksFirst: boolean; waitsForScreens: boolean },
    onStatus: (status: UpdateStatus) => void,
  ): Promise<void>;
  allowRestart(): void;
  disallowRestart(): void;
}

/** A person in the phone's list of contacts. */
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

/** Files for the employer to keep. */
export interface Downloads {
  /** Whether the phone's storage may be written to. */
  askForStorage(question: { title: string; message: string }): Promise<boolean>;
  /** Gets a file into the Downloads folder. Ends with the download, and fails when that does. */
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
  addListener: AddListener<EventTransferEvents>;
  removeAllListeners(name: keyof EventTransferEvents): void;
}

/** A font file of the app, as `require` gives it. */
export type FontFile = string | number;

/** Receive the links that open the app: of the web site and its messages, and of the app's own address scheme. */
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
  /** Comes back with every event of the notification. */
  data: Record<string, string>;
}

/** What a person did with a notification: threw it away, tapped on it, or on one of its buttons. */
export interface NotificationEvent {
  type: 'dismissed' | 'press' | 'actionPress';
  detail: { notification: Pick<LocalNotification, 'data'>; pressAction?: { id: string } };
}

export interface LocalNotifications {
  display(notification: LocalNotification): Promise<void>;
  /** Takes all that is shown away. */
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
  /** The address of this device for push messages. It can change from one start to the next. */
  getToken(): Promise<string>;
  /** Takes every message from now on. The system may end the app once the promise settles. */
  onMessage(handler: (message: PushMessage, state: AppStateText) => Promise<void>): void;
}

/** `denied`: not given, but it can be asked for; `blocked`: refused for good. */
export type PermissionStatus = 'unavailable' | 'denied' | 'limited' | 'granted' | 'blocked';

/** The permission to show notifications. */
export interface NotificationPermissionAccess {
  check(): Promise<PermissionStatus>;
  /** Lets the system ask. */
  request(): Promise<PermissionStatus>;
  openSettings(): Promise<void>;
}

export interface Position {
  latitude: number;
  longitude: number;
}

/** Why the position is asked for, where the phone lets the app say it. */
export interface PositionQuestion {
  title: string;
  message: string;
}

/** The picture that every start begins with, where the app opens its first screen behind it. */
export interface Splash {
  /** For how many milliseconds it must still be seen. */
  remaining: () => number;
  /** For so many milliseconds at least: a second, without a number. */
  show: (atLeast?: number) => void;
  /** Takes it away as soon as it has been seen for its time. */
  end: () => void;
  liesOverApp: () => boolean;
  /** Tells when it comes and goes. */
  subscribe: (onChange: () => void) => () => void;
}

/**
 * The secure key-value store. Reading an absent key fails.
 *
 * A browser has no keychain: there the values lie encrypted in the page's storage, under a key that
 * the browser keeps in its database and never hands out.
 */
export interface SecureStorage {
  get(key: string): Promise<string>;
  set(key: string, value: string): Promise<void>;
  has(key: string): Promise<boolean>;
  remove(key: string): Promise<void>;
}

/** A file as the body of a request: a browser's own, or the address from which React Native reads a phone's. */
export type PickedFile = Blob | { uri: string };

export interface HttpRequest {
  method: 'GET' | 'POST' | 'PUT';
  address: string;
  headers: Record<string, string>;
  body?: string | PickedFile;
  /** After so many milliseconds nobody waits any longer. In a browser they begin when the request can leave. */
  timeout?: number;
  /** For what nobody waits for: a browser sends the others first. */
  priority?: 'low';
}

export interface HttpAnswer {
  status: number;
  text: string;
}

/** Completes with every answer, whatever its status. Fails with `NoAnswer`. */
export type SendHttp = (request: HttpRequest) => Promise<HttpAnswer>;

export interface PickedImage {
  /** The file's name, perhaps with the folders before it. */
  path: string;
  /** With which it can be shown before it is anywhere else. */
  uri: string;
  file: PickedFile;
  /** Whether the device can show it: name and type don't tell. */
  isDrawable(): Promise<boolean>;
}
