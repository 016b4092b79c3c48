import * as Notifications from 'expo-notifications';
import { AppState } from 'react-native';
import { createEmitter } from './emitter';
import { appState, type AppStateText } from './foreground';
import type { LocalNotification, LocalNotifications, NotificationButton, NotificationEvent } from './interfaces';

const { addListener, emit } = createEmitter<Record<AppStateText, NotificationEvent>>();

// Without a handler no notification would be shown while the app is in the foreground.
Notifications.setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: true,
    shouldSetBadge: false,
  }),
});

const notificationOf = ({ notification }: Notifications.NotificationResponse) => ({
  data: notification.request.content.data as LocalNotification['data'],
});

let lastReported: string | undefined;

/** Reports what a person did with a notification. The tap that starts the app arrives twice but is reported once. */
function report(response: Notifications.NotificationResponse, state: AppStateText): void {
  const { actionIdentifier, notification } = response;
  const { identifier } = notification.request;
  if (identifier === lastReported) return;
  lastReported = identifier;
  const isTap = actionIdentifier === Notifications.DEFAULT_ACTION_IDENTIFIER;
  // Android removes a notification after a tap on it, but not after one on its buttons.
  if (!isTap) Notifications.dismissNotificationAsync(identifier).catch(() => {});
  emit(state, {
    type: isTap ? 'press' : 'actionPress',
    detail: { notification: notificationOf(response), pressAction: isTap ? undefined : { id: actionIdentifier } },
  });
}

const tapAtStart = Notifications.getLastNotificationResponse();
// Reported a moment later, since the modules that listen load after this one.
if (tapAtStart) setTimeout(() => report(tapAtStart, 'background'));
Notifications.addNotificationResponseReceivedListener((response) => report(response, appState()));

/** The last tap before the person left the app. It can't be what has opened the app since then. */
let tapBeforeLeaving: string | undefined;
AppState.addEventListener('change', (state) => {
  if (state === 'background') tapBeforeLeaving = lastReported;
});

/** Registers the buttons as a category, as the library wants it. Notifications with the same buttons share one. */
async function categoryOf(buttons: NotificationButton[]): Promise<string | undefined> {
  if (!buttons.length) return undefined;
  const name = encodeURIComponent(JSON.stringify(buttons)).replaceAll('-', '%2D');
  const actions = buttons.map(({ id, title }) => ({ identifier: id, buttonTitle: title }));
  await Notifications.setNotificationCategoryAsync(name, actions);
  return name;
}

export const localNotifications: LocalNotifications = {
  /** Leaves the `image` out: the library can't show one from the web. Nor does it report a dismissed notification. */
  async display({ channel, title, body, buttons, data }) {
    const created = await Notifications.setNotificationChannelAsync(channel.id, {
      name: channel.name,
      importance: Notifications.AndroidImportance.HIGH,
    });
    await Notifications.scheduleNotificationAsync({
      content: {
        title,
        body,
        data,
        priority: Notifications.AndroidNotificationPriority.HIGH,
        categoryIdentifier: await categoryOf(buttons),
      },
      trigger: { channelId: created?.id ?? channel.id },
    });
  },
  clear: () => void Notifications.dismissAllNotificationsAsync().catch(() => {}),
  // Not `tapAtStart`: a push message may have started the code before the tap.
  async getInitialNotification() {
    const opened = Notifications.getLastNotificationResponse();
    return opened && opened.notification.request.identifier !== tapBeforeLeaving ? notificationOf(opened) : null;
  },
  on: addListener,
};
