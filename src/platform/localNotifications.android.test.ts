/*
 * Checks how taps on notifications are reported, with `expo-notifications` mocked. Each test loads
 * the module through `start` and then plays the library's listener through `tell`.
 */
import type { NotificationResponse } from 'expo-notifications';

jest.mock('expo-notifications', () => ({
  DEFAULT_ACTION_IDENTIFIER: 'tap',
  addNotificationResponseReceivedListener: jest.fn(),
  dismissNotificationAsync: jest.fn(async () => {}),
  getLastNotificationResponse: jest.fn(() => null),
  setNotificationHandler: jest.fn(),
}));

const responseTo = (identifier: string, actionIdentifier = 'tap') =>
  ({
    actionIdentifier,
    notification: { request: { identifier, content: { data: { notif_ref: identifier } } } },
  }) as unknown as NotificationResponse;

/** Loads the module anew, as a start of the app does. `tap`: the tap on a notification that caused it, if any. */
async function start(tap: NotificationResponse | null) {
  jest.resetModules();
  // Imported after the reset, so that the module gets this same mock.
  const phone = jest.mocked(await import('expo-notifications'));
  // Must come before the next import, since the module asks for the starting tap while it loads.
  phone.getLastNotificationResponse.mockReturnValue(tap);
  const { localNotifications } = await import('./localNotifications.android');
  const reported = jest.fn();
  // Listens in both states, so that a second report would be noticed whichever state it came with.
  localNotifications.on('background', reported);
  localNotifications.on('foreground', reported);
  const tell = phone.addNotificationResponseReceivedListener.mock.lastCall![0];
  return { phone, localNotifications, reported, tell };
}

test('the tap that starts the app is reported once, though the library reports it twice', async () => {
  const { reported, tell } = await start(responseTo('r1'));
  tell(responseTo('r1'));
  // The module reports the starting tap from a timer set earlier, which therefore runs before this
  // one. By then `tell` has reported `r1`, so the timer's report is dropped as a repetition.
  await new Promise((resolve) => setTimeout(resolve));
  expect(reported.mock.calls).toEqual([[{ type: 'press', detail: { notification: { data: { notif_ref: 'r1' } } } }]]);
});

test('a notification’s button counts as the start of the app when only background code ran before', async () => {
  const { phone, localNotifications, reported, tell } = await start(null);
  phone.getLastNotificationResponse.mockReturnValue(responseTo('r2', 'see'));
  tell(responseTo('r2', 'see'));
  const notification = { data: { notif_ref: 'r2' } };
  expect(reported.mock.calls).toEqual([
    [{ type: 'actionPress', detail: { notification, pressAction: { id: 'see' } } }],
  ]);
  expect(phone.dismissNotificationAsync).toHaveBeenCalledWith('r2');
  // The module asks the library again at this call, so it finds `r2` although there was no tap at
  // loading.
  expect(await localNotifications.getInitialNotification()).toEqual(notification);
});
