/*
 * Checks that the Android root handles push messages without loading the app itself, and that the
 * app is loaded once, on the first drawing. Importing `Root.android` registers the background task
 * as a side effect, and the tests fetch its handler from the calls of the mocked `defineTask`. The
 * order of the tests matters: the first expects `mockStart` not to have been called yet, and the
 * second draws the root.
 */
import { render, screen } from '@testing-library/react-native';
import { scheduleNotificationAsync } from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { useMarketplace } from '@marketplace/testing';
import { Root } from './Root.android';

jest.mock('@/platform/messaging', () => jest.requireActual('@/platform/messaging.android'));
jest.mock('@/platform/localNotifications', () => jest.requireActual('@/platform/localNotifications.android'));
jest.mock('expo-task-manager', () => ({ defineTask: jest.fn() }));
jest.mock('expo-notifications', () => ({
  AndroidImportance: {},
  AndroidNotificationPriority: {},
  addNotificationResponseReceivedListener: jest.fn(),
  getLastNotificationResponse: () => null,
  registerTaskAsync: async () => null,
  scheduleNotificationAsync: jest.fn(),
  setNotificationChannelAsync: async () => null,
  setNotificationHandler: jest.fn(),
}));

const mockStart = jest.fn();
// The factory runs when the lazy import first asks for the module, so a call of `mockStart` stands
// for the app's start. Jest lets such a factory use an outer variable if its name begins with
// `mock`.
jest.mock('./AppEntry', () => {
  const { Text } = jest.requireActual('react-native');
  mockStart();
  return { __esModule: true, default: () => <Text>The first screen</Text> };
});

const marketplace = useMarketplace();
/** Runs the background task as Android does when a push message arrives. */
const runTask = (data: object) =>
  jest.mocked(defineTask).mock.calls[0]![1]({ data, error: null, executionInfo: { eventId: '1', taskName: 'push' } });

test('a push message is shown and reported before its task ends, and does not start the app', async () => {
  const data = { notif_ref: 'r1', notification: '{"title":"Hello"}', dataString: null };
  // Awaiting the task checks the order too: a report sent only after its end would be missing from
  // the requests below.
  await runTask({ data, sentTime: 1700000000000 });
  expect(scheduleNotificationAsync).toHaveBeenCalledTimes(1);
  expect(marketplace.requests.map(({ body }) => body)).toMatchObject([
    { event_name: 'notification_received', identifier: expect.stringMatching(/^\w{56}$/) },
    { event_name: 'notification_shown', attributes: { notificationReference: 'r1' } },
  ]);
  // A notification response carries no message, so the count stays at the two requests from
  // before.
  await runTask({ actionIdentifier: 'a', notification: {} });
  expect(marketplace.requests).toHaveLength(2);
  expect(mockStart).not.toHaveBeenCalled();
});

test('the app starts when its first screen is drawn, and not again when that is drawn anew', async () => {
  // Each pass mounts a new root, but the module registry keeps the entry module after its first
  // import.
  for (const _ of ['first drawing', 'second drawing']) {
    const { unmount } = render(<Root />);
    await screen.findByText('The first screen');
    unmount();
  }
  expect(mockStart).toHaveBeenCalledTimes(1);
});
