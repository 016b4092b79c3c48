import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { shouldRequestNotificationPermission } from '@/core/notifications/permission';
import type { AppStateText } from '@/platform/foreground';
import type { NotificationButton, NotificationEvent, PushMessage } from '@/platform/interfaces';
import { localNotifications } from '@/platform/localNotifications';
import { messaging } from '@/platform/messaging';
import { navigateNotificationDeeplink } from '@/stores/links/notificationLinks';
import { notificationHistory } from '@/stores/notifications/notificationHistory';
import { displayRecordOf, type PushMessageData, routingOf } from '@/stores/notifications/PushMessageData';
import { installIdReady } from '../startup/installFacts';

export {
  checkIfNotificationsPermissionBlocked,
  requestNotificationsPermission,
  setNotificationsRequestExpiry,
  shouldRequestNotificationPermission,
} from '@/core/notifications/permission';
export { fcmNotficationsInit } from './pushToken';

// Shows push messages as notifications of the phone, and opens their targets after a tap. The listeners are added when
// this module is loaded, since a message or a tap can start the app's code before there is any screen.

const CHANNEL = { id: 'default', name: 'Zentrovia Recruiter' };

/** Delay (ms) before a tap outside the app opens its target. The home has to be drawn first. */
const RETURN_DELAY = 500;

const factsOf = ({ notif_ref, notification }: PushMessageData = {}) => ({
  notificationReference: notif_ref,
  notification,
});

/** Parses the buttons of a message: the JSON text of an object whose values are JSON texts themselves. */
const buttonsOf = (ctas: string): NotificationButton[] =>
  Object.values(JSON.parse(ctas) as Record<string, string>).map((text) => {
    const { id, title } = JSON.parse(text) as NotificationButton;
    return { id: String(id), title };
  });

/** Resolves when the event has been sent: without a screen, Android may end the app once a message is handled. */
const report = (event: string, data: PushMessageData, appState: AppStateText): Promise<void> =>
  installIdReady.then(() => AppAnalytics.logAndWait(event, { ...factsOf(data), appState }));

/** Shows a push message as a notification and adds it to the history. A message with invalid data is dropped. */
export async function onDisplayNotification(message: PushMessage, appState: AppStateText): Promise<void> {
  const unfinished: Promise<void>[] = [];
  try {
    const shown = displayRecordOf(message.data);
    if (!shown) return;
    const display = { ...shown, formattedTime: message.sentTime };
    const data = { ...message.data, notification: JSON.stringify(display) };
    if (!(await shouldRequestNotificationPermission())) unfinished.push(notificationHistory.add(data).catch(() => {}));
    await localNotifications.display({
      channel: CHANNEL,
      icon: require('@/Assets/Images/ic_launcher_round.png'),
      title: display.title,
      body: display.body,
      image: display.image,
      buttons: display.ctas ? buttonsOf(display.ctas) : [],
      data,
    });
    unfinished.push(report(AnalyticsEvents.NOTIFICATION_SHOWN, data, appState));
  } catch {
    // There may be no screen that could show an error.
  }
  await Promise.all(unfinished);
}

/** Handles a message of the messaging service. Resolves when everything is done and the app may end. */
export async function onPushMessage(message: PushMessage, appState: AppStateText): Promise<void> {
  const received = report(AnalyticsEvents.NOTIFICATION_RECEIVED, message.data, appState);
  await onDisplayNotification(message, appState);
  await received;
}

function handleEvent({ type, detail }: NotificationEvent, appState: AppStateText): void {
  const { data } = detail.notification;
  const facts = { ...factsOf(data), appState };
  if (type === 'dismissed') {
    AppAnalytics.logEvent(AnalyticsEvents.NOTIFICATION_DISMISSED, facts);
    return;
  }
  const { activity, params } = routingOf(data);
  const open = () => void navigateNotificationDeeplink(activity, params, data.user_hash);
  if (type === 'press') AppAnalytics.logEvent(AnalyticsEvents.NOTIFICATION_CLICKED, facts);
  else {
    const { pressAction } = detail;
    AppAnalytics.logEvent(AnalyticsEvents.NOTIFICATION_CUSTOM_CTA_CLICKED, { ...facts, pressAction });
  }
  if (!activity) return;
  if (type === 'press' && appState === 'background') setTimeout(open, RETURN_DELAY);
  else open();
}

const handlerFor = (appState: AppStateText) => (event: NotificationEvent) => {
  try {
    handleEvent(event, appState);
  } catch {
    // If a notification has no valid target, a tap on it only opens the app.
  }
};

export const handleBackgroundNotificationEvent = handlerFor('background');
export const handleForegroundNotificationEvent = handlerFor('foreground');

messaging.onMessage(onPushMessage);
localNotifications.on('background', handleBackgroundNotificationEvent);
localNotifications.on('foreground', handleForegroundNotificationEvent);

/** Logs an event if a tap on a notification has started the app. */
export async function checkInitialNotification(): Promise<void> {
  const opened = await localNotifications.getInitialNotification().catch(() => null);
  if (opened?.data?.notification) {
    AppAnalytics.logEvent(AnalyticsEvents.APP_OPEN_USING_NOTIFICATION, factsOf(opened.data));
  }
}
