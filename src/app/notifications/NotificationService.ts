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
import { installId } from '../startup/installFacts';

export {
  checkIfNotificationsPermissionBlocked,
  requestNotificationsPermission,
  setNotificationsRequestExpiry,
  shouldRequestNotificationPermission,
} from '@/core/notifications/permission';
export { fcmNotficationsInit } from './pushToken';

/**
 * Shows push messages as notifications of the phone, and follows the taps on them. It listens from the
 * moment it is loaded: a message or a tap can start the app's code before there is any screen.
 */
const CHANNEL = { id: 'default', name: 'Zentrovia Recruiter' };

/** The home has to be drawn before a tap from outside of the app opens a screen above it. */
const AFTER_RETURN = 500;

const factsOf = ({ notif_ref, notification }: PushMessageData = {}) => ({
  notificationReference: notif_ref,
  notification,
});

/** A record of JSON texts, as JSON text. */
const buttonsOf = (ctas: string): NotificationButton[] =>
  Object.values(JSON.parse(ctas) as Record<string, string>).map((text) => {
    const { id, title } = JSON.parse(text) as NotificationButton;
    return { id: String(id), title };
  });

/** Done when the event is out: without a screen, the system may end the app once a message is taken care of. */
const report = (event: string, data: PushMessageData, appState: AppStateText): Promise<void> =>
  installId.then(() => AppAnalytics.logAndWait(event, { ...factsOf(data), appState }));

/** Shows the message and keeps it in the history. One that can't be read is dropped. */
export async function onDisplayNotification(message: PushMessage, appState: AppStateText): Promise<void> {
  const ends: Promise<void>[] = [];
  try {
    const shown = displayRecordOf(message.data);
    if (!shown) return;
    const display = { ...shown, formattedTime: message.sentTime };
    const data = { ...message.data, notification: JSON.stringify(display) };
    if (!(await shouldRequestNotificationPermission())) ends.push(notificationHistory.add(data).catch(() => {}));
    await localNotifications.display({
      channel: CHANNEL,
      icon: require('@/Assets/Images/ic_launcher_round.png'),
      title: display.title,
      body: display.body,
      image: display.image,
      buttons: display.ctas ? buttonsOf(display.ctas) : [],
      data,
    });
    ends.push(report(AnalyticsEvents.NOTIFICATION_SHOWN, data, appState));
  } catch {
    // Nobody is there to be told.
  }
  await Promise.all(ends);
}

/** Takes a message from the messaging service. */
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
  if (type === 'press' && appState === 'background') setTimeout(open, AFTER_RETURN);
  else open();
}

const handlerFor = (appState: AppStateText) => (event: NotificationEvent) => {
  try {
    handleEvent(event, appState);
  } catch {
    // A notification that doesn't tell where it leads only opens the app.
  }
};

export const handleBackgroundNotificationEvent = handlerFor('background');
export const handleForegroundNotificationEvent = handlerFor('foreground');

messaging.onMessage(onPushMessage);
localNotifications.on('background', handleBackgroundNotificationEvent);
localNotifications.on('foreground', handleForegroundNotificationEvent);

/** Reports that a tap on a notification has started the app. */
export async function checkInitialNotification(): Promise<void> {
  const opened = await localNotifications.getInitialNotification().catch(() => null);
  if (opened?.data?.notification) {
    AppAnalytics.logEvent(AnalyticsEvents.APP_OPEN_USING_NOTIFICATION, factsOf(opened.data));
  }
}
