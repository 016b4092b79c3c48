import { PermissionsAndroid } from 'react-native';
import { device } from './device';
import { notificationPermission } from './notificationPermission.android';

it.each([
  [32, false, 'unavailable'],
  [33, false, 'denied'],
  [33, true, 'granted'],
])('Android %i asks for notifications only where it has a permission for them', async (apiLevel, has, status) => {
  jest.replaceProperty(device, 'apiLevel', apiLevel);
  jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(has);
  expect(await notificationPermission.check()).toBe(status);
});

it('tells a refusal for good, after which only the settings help', async () => {
  jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('never_ask_again');
  expect(await notificationPermission.request()).toBe('blocked');
});
