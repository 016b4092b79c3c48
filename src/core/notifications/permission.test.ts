/*
 * Checks when the app may ask for the notification permission, and what it reports after asking.
 * Spies replace the platform's calls, and the storage that holds the expiry is cleared before each
 * test.
 */
import type { PermissionStatus } from '@/platform/interfaces';
import { notificationPermission } from '@/platform/notificationPermission';
import { storage } from '@/platform/storage';
import { AppAnalytics } from '../events/AppAnalytics';
import {
  requestNotificationsPermission,
  setNotificationsRequestExpiry,
  shouldRequestNotificationPermission,
} from './permission';

const check = jest.spyOn(notificationPermission, 'check');
const request = jest.spyOn(notificationPermission, 'request');
/**
 * Opening the settings fails here, yet the call in the last test must still resolve and report the
 * redirection.
 */
const openSettings = jest.spyOn(notificationPermission, 'openSettings').mockRejectedValue(new Error('No settings'));
const logEvent = jest.spyOn(AppAnalytics, 'logEvent').mockReturnValue();

beforeEach(() => {
  jest.clearAllMocks();
  localStorage.clear();
  check.mockResolvedValue('denied');
});
// The last test waits for `setImmediate`, which a faked clock would hold back.
afterEach(() => jest.useRealTimers());

it('can ask again from the second midnight after a request', async () => {
  jest.useFakeTimers({ now: new Date(2026, 1, 27, 23, 59), doNotFake: ['nextTick'] });
  expect(await shouldRequestNotificationPermission(true)).toBe(true);
  setNotificationsRequestExpiry();
  // Months count from 0, so the request was made on 27 February at 23:59. At 23:59:59 the next day
  // more than 24 hours have passed, yet asking has to wait for midnight on 1 March.
  for (const [moment, isDue] of [
    [new Date(2026, 1, 28, 23, 59, 59), false],
    [new Date(2026, 2, 1), true],
  ] as const) {
    jest.setSystemTime(moment);
    expect(await shouldRequestNotificationPermission(true)).toBe(isDue);
  }
  // Without the argument `true` the stored expiry is ignored: on this day the answer with it would
  // still be false.
  jest.setSystemTime(new Date(2026, 1, 28));
  expect(await shouldRequestNotificationPermission()).toBe(true);
});

it.each([
  ['', true],
  ['no date', false],
])('with the stored expiry "%s", can ask: %p', async (stored, isDue) => {
  await storage.set('notification-permission-request-expiry', stored);
  expect(await shouldRequestNotificationPermission(true)).toBe(isDue);
});

it('does not ask if the permission is granted, blocked or unavailable', async () => {
  for (const status of ['granted', 'limited', 'blocked', 'unavailable'] as const) {
    check.mockResolvedValue(status);
    expect(await shouldRequestNotificationPermission()).toBe(false);
  }
  check.mockRejectedValue(new Error('No answer'));
  expect(await shouldRequestNotificationPermission()).toBe(false);
});

it('reports the answers, and opens the settings after a second refusal', async () => {
  // The order matters, since the reported action depends on earlier answers: `blocked` counts as
  // `skipped` at first, but as `blocked` once there was a `denied`, and a second `denied` in a row
  // counts as `skipped`.
  const answers: [PermissionStatus, string | null][] = [
    ['granted', 'granted'],
    ['unavailable', null],
    ['blocked', 'skipped'],
    ['denied', 'denied'],
    ['denied', 'skipped'],
    ['blocked', 'blocked'],
  ];
  for (const [answer, action] of answers) {
    request.mockResolvedValueOnce(answer);
    await requestNotificationsPermission('dashboard');
    await new Promise(setImmediate);
    expect(logEvent).toHaveBeenLastCalledWith('noitifications_permission_action', { action, page: 'dashboard' });
  }
  // After the final `blocked`, the seventh call doesn't ask any more: the number of requests stays
  // at six.
  await requestNotificationsPermission('dashboard');
  expect(request).toHaveBeenCalledTimes(answers.length);
  expect(openSettings).toHaveBeenCalledTimes(1);
  expect(logEvent).toHaveBeenLastCalledWith('redirected_to_app_settings', { page: 'dashboard' });
});
