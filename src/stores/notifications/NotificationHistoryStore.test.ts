/*
 * Checks the notification list from stored text to the view it leads to: which messages are
 * listed, what a tap opens and which error value is set. Each case writes a history to the storage
 * and loads it with a new store. The permission check and both ways of navigating are replaced by
 * spies, so a tap only leaves a recorded call.
 */
import { navigation } from '@/core/navigation/navigation';
import { notificationPermission } from '@/platform/notificationPermission';
import { storage } from '@/platform/storage';
import * as notificationLinks from '@/stores/links/notificationLinks';
import { NotificationHistoryStore } from './NotificationHistoryStore';

const check = jest.spyOn(notificationPermission, 'check').mockResolvedValue('granted');
const follow = jest.spyOn(notificationLinks, 'navigateNotificationDeeplink').mockResolvedValue();
const reset = jest.spyOn(navigation, 'navigateAndReset').mockResolvedValue();

const HOUR = 3_600_000;

/**
 * A string is stored as it is, which lets a case supply text that isn't JSON. Anything else is
 * serialized first.
 */
async function load(stored: unknown) {
  await storage.set('notificationHistory', typeof stored === 'string' ? stored : JSON.stringify(stored));
  const store = new NotificationHistoryStore();
  await store.getNotifications();
  return store;
}

it('lists the received messages, and opens the same screen as their notification', async () => {
  const notification = JSON.stringify({ title: 'New', is_open: 'false', formattedTime: Date.now() - 5 * HOUR });
  const { data, ...store } = await load([
    { notification, activity_params: '{"activity":"PostJob","params":{"id":1}}', user_hash: '' },
    { notification, activity_params: '{}' },
    { notification },
  ]);
  expect(data[0]).toMatchObject({ title: 'New', is_open: 'false', formattedTime: '5 hours ago' });

  // This store loads only one message, yet taps on the first store's items work, as a tap uses
  // nothing but the item it is given.
  const opened = await load([{ notification }]);
  data.slice(0, 2).forEach((item, index) => opened.handleNotifClick(item, index));
  // "PostJob" arrives in lower case. The second item has no activity, so it opens the home
  // instead.
  expect(follow.mock.calls).toEqual([['postjob', { id: 1 }, '']]);
  expect(reset.mock.calls).toEqual([['Drawer']]);
  expect(store.showErrorValue).toBe(0);
  // Without activity_params there is no JSON to parse, so the tap ends in error 3.
  opened.handleNotifClick(data[2]!, 2);
  expect(opened.showErrorValue).toBe(3);
});

it('leaves out messages with invalid data, and lists the others', async () => {
  // A title that isn't text counts as missing: the first message has nothing left to show, while
  // the second stays because of its body.
  const shown = [{ title: { text: 'Hi' } }, { title: ['Hi'], body: 'Come back' }, null, { title: 'New' }];
  const { data, showErrorValue } = await load([
    ...shown.map((notification) => ({ notification: JSON.stringify(notification) })),
    { notification: 'x' },
    {},
  ]);
  expect([data.map(({ title, body }) => [title, body]), showErrorValue]).toEqual([
    [
      [undefined, 'Come back'],
      ['New', undefined],
    ],
    0,
  ]);
});

it.each([
  ['an empty history', [], 'granted', false, 1],
  ['an empty history without permission', [], 'denied', true, 0],
  ['an invalid history', '[{', 'denied', false, 3],
  ['only invalid messages', [{ notification: 'x' }], 'granted', false, 1],
] as const)('shows the right view for %s', async (_, stored, permission, asks, error) => {
  // The broken history expects no permission request even with "denied", since reading fails
  // before the permission is looked up.
  check.mockResolvedValue(permission);
  const store = await load(stored);
  expect(store).toMatchObject({ data: [], shouldRequestNotificationPermission: asks, showErrorValue: error });
});
