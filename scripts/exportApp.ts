import { execFile } from 'node:child_process';
import { readFile, rename, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { promisify } from 'node:util';
import { divideSharedCode } from './sharedCode';
import { testEnvironment } from './testEnvironment';

interface ExportOptions {
  /** The folder of the app. */
  project?: string;
  env?: NodeJS.ProcessEnv;
}

/** Makes the page connect to the services while the app's code is still loading, which saves time on a slow line. */
async function connectEarly(folder: string, marketplace?: string): Promise<void> {
  if (!marketplace) return;
  const page = path.join(folder, 'index.html');
  const link = `<link rel="preconnect" href="${new URL(marketplace).origin}" crossorigin />`;
  await writeFile(page, (await readFile(page, 'utf8')).replace('<title>', `${link}\n    <title>`));
}

/** Builds the app for a platform into `folder`. If that fails, the folder stays as it was. */
export async function exportApp(
  platform: 'web' | 'android',
  folder: string,
  { project = '.', env = process.env }: ExportOptions = {},
): Promise<void> {
  const output = path.resolve(folder);
  const partial = `${output}.${process.pid}`;
  const args = [require.resolve('expo/bin/cli'), 'export', '-p', platform, '--output-dir', partial];
  const quiet = { NODE_ENV: 'production' as const, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' };
  try {
    await promisify(execFile)(process.execPath, args, { cwd: project, env: { ...env, ...quiet }, maxBuffer: 2 ** 26 });
    if (platform === 'web') {
      await divideSharedCode(partial);
      await connectEarly(partial, env.EXPO_PUBLIC_API_URL || env.EXPO_PUBLIC_MARKETPLACE_URL);
    }
    await rm(output, { recursive: true, force: true });
    await rename(partial, output);
  } catch (error) {
    const { stdout, stderr } = error as { stdout?: string; stderr?: string };
    const reason = stdout === undefined ? String(error) : `${stdout}${stderr}`;
    throw new Error(`The app could not be built for ${platform}.\n${reason}`, { cause: error });
  } finally {
    await rm(partial, { recursive: true, force: true });
  }
}

/** Folder of the web app that the flows use. */
export const TESTED_BUILD = path.resolve('dist/e2e/web');

/** Placeholder for the marketplace's address in a tested build. The server of the build replaces it by the real one. */
export const MARKETPLACE_PLACEHOLDER = 'http://marketplace.invalid';

/** Where a tested build sends its crash reports. This host doesn't exist; a flow can intercept the reports. */
export const CRASH_REPORT_HOST = 'reports.invalid';

/** Builds the app for tests, with the same settings on every machine. */
export const exportTestedApp = (platform: 'web' | 'android', folder: string, project?: string) =>
  exportApp(platform, folder, {
    project,
    env: {
      ...testEnvironment(),
      EXPO_PUBLIC_MARKETPLACE_URL: MARKETPLACE_PLACEHOLDER,
      // Crash reporting is off without a host.
      EXPO_PUBLIC_CRASH_REPORT_HOST: CRASH_REPORT_HOST,
      EXPO_NO_DOTENV: '1',
    },
  });
