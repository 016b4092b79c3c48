import app from '../../app.json';

/** What the phone tells about itself and the installed app. */
export interface Device {
  appVersion: string;
  buildNumber: string;
  packageId: string;
  brand: string;
  osVersion: string;
  /** The Android API level; a browser counts as a current phone. */
  apiLevel: number;
  getDeviceName(): Promise<string>;
}

const browser = typeof navigator === 'undefined' ? '' : (navigator.userAgent ?? '');

export const device: Device = {
  appVersion: app.expo.version,
  buildNumber: String(app.expo.android.versionCode),
  packageId: app.expo.android.package,
  brand: 'browser',
  osVersion: /Chrome\/(\d+)/.exec(browser)?.[1] ?? '',
  apiLevel: 36,
  getDeviceName: async () => /\(([^;)]+)/.exec(browser)?.[1] ?? 'browser',
};
