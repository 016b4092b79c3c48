/*
 * Describes the phone and the installed app. What the system doesn't tell becomes an empty text,
 * or 0 for the API level.
 */
import * as Application from 'expo-application';
import * as ExpoDevice from 'expo-device';
import type { Device } from './interfaces';

export const device: Device = {
  appVersion: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  packageId: Application.applicationId ?? '',
  brand: ExpoDevice.brand ?? '',
  osVersion: ExpoDevice.osVersion ?? '',
  apiLevel: ExpoDevice.platformApiLevel ?? 0,
  getDeviceName: async () => ExpoDevice.deviceName ?? '',
};
