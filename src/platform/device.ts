/*
 * Describes the app from its configuration, and the browser from its user agent.
 */
import app from '../../app.json';
import type { Device } from './interfaces';

const browser = typeof navigator === 'undefined' ? '' : (navigator.userAgent ?? '');

export const device: Device = {
  appVersion: app.expo.version,
  buildNumber: String(app.expo.android.versionCode),
  packageId: app.expo.android.package,
  brand: 'browser',
  osVersion: /Chrome\/(\d+)/.exec(browser)?.[1] ?? '',
  apiLevel: 36,
  // Takes the text from the first bracket up to a semicolon or closing bracket: "(X11; Linux
  // x86_64)" gives "X11".
  getDeviceName: async () => /\(([^;)]+)/.exec(browser)?.[1] ?? 'browser',
};
