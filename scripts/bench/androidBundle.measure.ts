/*
 * Exports the app for Android and reports what `sizeOf` finds for `.hbc`, divided by 1e6:
 * 5,000,000 bytes become 5 MB.
 */
import { exportTestedApp } from '../exportApp';
import { sizeOf } from '../sizeOf';
import type { Measure } from './bench';

const measureAndroidBundle: Measure = async () => {
  const folder = 'dist/bench/android';
  await exportTestedApp('android', folder);
  return [{ what: 'Android bundle', unit: 'MB', value: sizeOf(folder, '.hbc') / 1e6 }];
};

export default measureAndroidBundle;
