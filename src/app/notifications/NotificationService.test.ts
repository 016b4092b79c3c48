/*
 * Sends messages and tap events through the notification service and checks what is shown, stored,
 * logged and opened. Display, permission, logging and link navigation are spies, while the history
 * and the storage beneath it do their real work. The first tests cover incoming messages and the
 * history, and the last group covers events on notifications, with fake timers for the delayed
 * opening.
 */
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { LoginModel } from '@/core/session/LoginModel';
import { localNotifications } from '@/platform/localNotifications';
import { notificationPermission } from '@/platform/notificationPermission';
import { storage } from '@/platform/storage';
import * as notificationLinks from '@/stores/links/notificationLinks';
import { notificationHistory } from '@/stores/notifications/notificationHistory';
import {
  handleBackgroundNotificationEvent,
  handleForegroundNotificationEvent,
  onDisplayNotification,
} from './NotificationService';

const display = jest.spyOn(localNotifications, 'display').mockResolvedValue();
const check = jest.spyOn(notificationPermission, 'check');
/**
 * The spy is on `logAndWait`, although the tap handlers call `AppAnalytics.logEvent`: the tests
 * expect those events to arrive here as well.
 */
const logEvent = jest.spyOn(AppAnalytics, 'logAndWait').mockResolvedValue();
const navigate = jest.spyOn(notificationLinks, 'navigateNotificationDeeplink').mockResolvedValue();

/**
 * The visible part travels as JSON text within `data`, and `more` adds fields beside it or
 * overrides them.
 */
const message = (notification: unknown = { title: 'Hello', body: 'You' }, more: Record<string, string> = {}) => ({
  sentTime: 1700000000000,
  data: { notif_ref: 'r1', notification: JSON.stringify(notification), activity_params: '{}', ...more },
});

const loggedNames = () => logEvent.mock.calls.map(([name]) => name);

// Clearing the mocks forgets their calls but keeps their results. The permission has to be set
// again, because one case below changes it to "denied".
beforeEach(() => {
  jest.clearAllMocks();
  localStorage.clear();
  check.mockResolvedValue('granted');
});

it('shows a message with its text, picture and buttons', async () => {
  // The buttons are JSON texts within a JSON text. Key "1" is written first, but integer keys are
  // enumerated in ascending order, so "See" comes before "Later".
  const ctas = '{"1":"{\\"title\\":\\"Later\\",\\"id\\":\\"b\\"}","0":"{\\"title\\":\\"See\\",\\"id\\":\\"a\\"}"}';
  await onDisplayNotification(
    message({ title: 'Hello', formattedTime: 0, body: 'You', image: 'i.png', ctas }),
    'foreground',
  );
  const [shown] = display.mock.lastCall!;
  expect(shown).toMatchObject({ channel: { id: 'default' }, title: 'Hello', body: 'You', image: 'i.png' });
  expect(shown.buttons).toEqual([
    { id: 'a', title: 'See' },
    { id: 'b', title: 'Later' },
  ]);
  // The time of sending replaces the 0 of the message. An overwritten key keeps its place, so the
  // time still stands between title and body.
  expect(shown.data.notification).toContain('"title":"Hello","formattedTime":1700000000000,"body":"You"');
  expect(logEvent).toHaveBeenCalledWith('notification_shown', {
    notificationReference: 'r1',
    notification: shown.data.notification,
    appState: 'foreground',
  });
});

it('stores all messages that come at the same time, without the hashes that could sign somebody in', async () => {
  const hashes: Record<string, string>[] = [{}, { user_hash: '' }, { user_hash: 's3cret' }];
  void onDisplayNotification(message('cleared'), 'background');
  void notificationHistory.clear();
  // All three start before any is stored. An addition that read the list too early would overwrite
  // the entry of another one.
  await Promise.all(hashes.map((hash, i) => onDisplayNotification(message({ title: `${i}` }, hash), 'background')));
  const stored = await notificationHistory.read();
  expect(stored.map(({ notification }) => (JSON.parse(notification!) as { title: string }).title)).toEqual([
    '2',
    '1',
    '0',
  ]);
  // The newest is first: "s3cret" has been removed, the empty hash has stayed, and the oldest
  // message never had one.
  expect(stored.map(({ user_hash }) => user_hash)).toEqual([undefined, '', undefined]);
  // The notification itself keeps the hash, since a tap passes it on when it opens the target.
  expect(display.mock.lastCall![0].data.user_hash).toBe('s3cret');
});

it('shows the stored messages to their employer only, also after others have signed in', async () => {
  const signIn = (userId: number) => LoginModel.setDataWithoutFlagSmith({ userId });
  signIn(4211);
  await notificationHistory.add({ notif_ref: 'for 4211' });
  // Signing out must not delete the history: the same employer finds the entry again.
  LoginModel.resetLogindata();
  signIn(4211);
  expect(await notificationHistory.read()).toHaveLength(1);
  LoginModel.resetLogindata();
  signIn(4213);
  expect(await notificationHistory.read()).toEqual([]);
  signIn(4211);
  expect(await notificationHistory.read()).toHaveLength(1);
  // The login data is shared by all tests of the file, so the next one should start signed out.
  LoginModel.resetLogindata();
});

it('stores only as many of the newest messages as the phone can read back', async () => {
  // Two such entries, about 240,000 characters, still fit, but three with about 360,000 don't, so
  // the oldest is dropped.
  const notification = 'x'.repeat(120_000);
  for (const notif_ref of ['1', '2', '3']) await notificationHistory.add({ notif_ref, notification });
  expect((await notificationHistory.read()).map(({ notif_ref }) => notif_ref)).toEqual(['3', '2']);
});

// Columns: name, preparation, message, number of notifications shown, and the raw text of the
// history afterwards. While the permission can still be requested, a message is shown but not
// stored. Invalid buttons fail only after storing has begun, so there is a history without a
// notification. An unreadable history stays as it is and doesn't stop the display.
it.each([
  ['that comes while the permission can be requested', () => check.mockResolvedValue('denied'), message(), 1, null],
  ['without a visible part', () => {}, { sentTime: 1, data: {} }, 0, null],
  ['with invalid buttons', () => {}, message({ title: 'a', ctas: '{"0":"{"}' }), 0, expect.any(String)],
  ['that finds an invalid history', () => storage.set('notificationHistory', '[{'), message(), 1, '[{'],
])('handles a message %s', async (_, prepare, received, shown, history) => {
  await prepare();
  await onDisplayNotification(received, 'background');
  expect(display).toHaveBeenCalledTimes(shown);
  // The event is logged only after the display has succeeded.
  expect(loggedNames()).toEqual(shown ? ['notification_shown'] : []);
  expect(await storage.get('notificationHistory')).toEqual(history);
});

describe('notification events', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  // Without a hash the key is left out entirely, because a missing hash and an empty one are
  // different cases.
  const on = (activity_params: string, user_hash?: string) => ({
    notification: { data: { notif_ref: 'r1', activity_params, ...(user_hash !== undefined && { user_hash }) } },
  });
  const pricing = '{"activity":"Pricing","params":{"id":7}}';

  it('opens the target of a tap at once in the foreground, and after a delay from the background', () => {
    handleForegroundNotificationEvent({ type: 'press', detail: on(pricing) });
    expect(navigate.mock.calls).toEqual([['pricing', { id: 7 }, undefined]]);
    handleBackgroundNotificationEvent({ type: 'press', detail: on(pricing, 'h1') });
    // At 499 ms the only call is still the one from the foreground; the delay of 500 ms ends with
    // the next step.
    jest.advanceTimersByTime(499);
    expect(navigate).toHaveBeenCalledTimes(1);
    jest.advanceTimersByTime(1);
    expect(navigate).toHaveBeenLastCalledWith('pricing', { id: 7 }, 'h1');
  });

  it('opens the same target for a button', () => {
    handleBackgroundNotificationEvent({
      type: 'actionPress',
      detail: { ...on(pricing, ''), pressAction: { id: 'a' } },
    });
    // No timer has been advanced, so a button opens its target without the delay, even from the
    // background.
    expect(navigate).toHaveBeenCalledWith('pricing', { id: 7 }, '');
    expect(logEvent).toHaveBeenCalledWith(
      'notification_custom_cta_clicked',
      expect.objectContaining({ notificationReference: 'r1', pressAction: { id: 'a' }, appState: 'background' }),
    );
  });

  // A dismissal returns before the parameters are parsed, so invalid ones do no harm. With "{}"
  // the tap is logged, but there is no activity to open. Unreadable parameters throw before the
  // logging, and the handler swallows the error.
  it.each([
    ['dismissed', 'not read', ['notification_dismissed']],
    ['press', '{}', ['notification_clicked']],
    ['press', 'unreadable', []],
  ] as const)('opens nothing after the event "%s" with the parameters "%s"', (type, params, events) => {
    handleForegroundNotificationEvent({ type, detail: on(params) });
    expect(loggedNames()).toEqual(events);
    expect(navigate).not.toHaveBeenCalled();
  });
});
