/*
 * Checks how Android's answers become the app's statuses, with the API level and the system's
 * replies replaced.
 */
import { PermissionsAndroid } from 'react-native';
import { device } from './device';
import { notificationPermission } from './notificationPermission.android';

// Level 32 lies just below the first one with this permission, so the mocked answer isn't even
// asked for there.
it.each([
  [32, false, 'unavailable'],
  [33, false, 'denied'],
  [33, true, 'granted'],
])('on API level %i, with the permission given: %s, the status is "%s"', async (apiLevel, has, status) => {
  jest.replaceProperty(device, 'apiLevel', apiLevel);
  jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(has);
  expect(await notificationPermission.check()).toBe(status);
});

it('reports a refusal for good as "blocked"', async () => {
  jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('never_ask_again');
  expect(await notificationPermission.request()).toBe('blocked');
});
