/*
 * Shows notifications through the service worker and, if any step of that fails, draws them into
 * the page instead. Events come back by two paths, as messages from the worker or as callbacks
 * from the drawn cards, and both end in the same emitter, under an app state. Clearing covers both
 * places.
 */
import { createEmitter } from './emitter';
import { appState, type AppStateText } from './foreground';
import type { LocalNotification, LocalNotifications, NotificationEvent } from './interfaces';

const { addListener, emit } = createEmitter<Record<AppStateText, NotificationEvent>>();

const WORKER = '/notifications.js';

/** A message from the service worker (public/notifications.js). */
interface WorkerMessage {
  notificationEvent?: NotificationEvent;
  state: AppStateText;
  startedPage: boolean;
}

let tellStart: (notification: Pick<LocalNotification, 'data'>) => void;
/**
 * The executor runs at once, so `tellStart` is set before a message can arrive.
 */
const start = new Promise<Pick<LocalNotification, 'data'>>((resolve) => {
  tellStart = resolve;
});

globalThis.navigator?.serviceWorker?.addEventListener('message', ({ data }: MessageEvent<WorkerMessage>) => {
  if (!data.notificationEvent) return;
  // Only the first call settles the promise, later ones change nothing.
  if (data.startedPage) tellStart(data.notificationEvent.detail.notification);
  emit(data.state, data.notificationEvent);
});

/** Uses a service worker, since only its notifications can have buttons. Fails without the person's permission. */
async function showInBrowser({ title = '', body, icon, image, buttons, data }: LocalNotification): Promise<void> {
  if (Notification.permission !== 'granted') throw new Error('Notifications are not allowed');
  await navigator.serviceWorker.register(WORKER);
  // Registration may resolve before the worker is active, and showing a notification needs an
  // active one.
  const worker = await navigator.serviceWorker.ready;
  const actions = buttons.map(({ id, title }) => ({ action: id, title }));
  // Converted to text, an imported image is its address.
  const options = { body, icon: String(icon), image, actions, data };
  await worker.showNotification(title, options);
}

const loadPage = () => import('./pageNotifications');
/**
 * Stays undefined until a notification falls back to the page, so clearing doesn't load the module
 * for nothing.
 */
let page: ReturnType<typeof loadPage> | undefined;

async function showInPage(notification: LocalNotification): Promise<void> {
  page = loadPage();
  const { pageNotifications } = await page;
  // The state is read when the event happens, not when the notification is shown.
  pageNotifications.show(notification, (event) => emit(appState(), event));
}

async function clear(): Promise<void> {
  (await page)?.pageNotifications.clear();
  const worker = await navigator.serviceWorker?.getRegistration();
  for (const notification of (await worker?.getNotifications()) ?? []) notification.close();
}

export const localNotifications: LocalNotifications = {
  display: (notification) => showInBrowser(notification).catch(() => showInPage(notification)),
  clear: () => void clear().catch(() => {}),
  // Never resolves if no notification has opened the page.
  getInitialNotification: () => start,
  on: addListener,
};
