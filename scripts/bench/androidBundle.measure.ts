import { readdirSync, statSync } from 'node:fs';
import path from 'node:path';
import { exportTestedApp } from '../exportApp';
import type { Measure } from './bench';

const measureAndroidBundle: Measure = async () => {
  const folder = 'dist/bench/android';
  await exportTestedApp('android', folder);
  const code = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((name) => name.endsWith('.hbc'));
  const bytes = code.reduce((sum, name) => sum + statSync(path.join(folder, name)).size, 0);
  return [{ what: 'Android bundle', unit: 'MB', value: bytes / 1e6 }];
};

export default measureAndroidBundle;
