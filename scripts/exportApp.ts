import { execFile } from 'node:child_process';
import { rename, rm } from 'node:fs/promises';
import path from 'node:path';
import { promisify } from 'node:util';
import { divideSharedCode } from './sharedCode';
import { testEnvironment } from './testEnvironment';

interface ExportOptions {
  /** The folder of the app. */
  project?: string;
  env?: NodeJS.ProcessEnv;
}

/** Builds the app for a target and puts it into `folder`, complete or not at all. */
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
    if (platform === 'web') await divideSharedCode(partial);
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

/** The web app that the flows go through and the benchmark measures. */
export const TESTED_BUILD = path.resolve('dist/e2e/web');

/** Stands in a tested build where the marketplace's address goes: each server of the build puts its own there. */
export const MARKETPLACE_PLACEHOLDER = 'http://marketplace.invalid';

/** Where a tested build sends its crash reports. Nobody is there, unless a flow takes them. */
export const CRASH_REPORT_HOST = 'reports.invalid';

/** A build for tests: its settings are the same on every machine. */
export const exportTestedApp = (platform: 'web' | 'android', folder: string, project?: string) =>
  exportApp(platform, folder, {
    project,
    env: {
      ...testEnvironment(),
      EXPO_PUBLIC_MARKETPLACE_URL: MARKETPLACE_PLACEHOLDER,
      // As in a release, failures are reported.
      EXPO_PUBLIC_CRASH_REPORT_HOST: CRASH_REPORT_HOST,
      EXPO_NO_DOTENV: '1',
    },
  });
