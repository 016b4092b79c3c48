import { execFile } from 'node:child_process';
import { rm, rename } from 'node:fs/promises';
import path from 'node:path';
import { promisify } from 'node:util';
import { buildSettings } from './buildSettings';

/** The web app that the flows go through and the benchmark measures. */
export const TESTED_BUILD = path.resolve('dist/e2e/web');

/** Stands in a tested build where the marketplace's address goes: each server of the build puts its own there. */
export const MARKETPLACE_PLACEHOLDER = 'http://marketplace.invalid';

const isOurs = (name: string) => !name.startsWith('EXPO_PUBLIC_');

/** Builds the app of a folder for a target and puts it into `folder`, complete or not at all. */
export async function exportApp(platform: 'web' | 'android', folder: string, project = '.'): Promise<void> {
  const output = path.resolve(folder);
  const partial = `${output}.${process.pid}`;
  const args = [require.resolve('expo/bin/cli'), 'export', '-p', platform, '--output-dir', partial];
  const env = {
    ...Object.fromEntries(Object.entries(process.env).filter(([name]) => isOurs(name))),
    ...buildSettings(),
    EXPO_PUBLIC_MARKETPLACE_URL: MARKETPLACE_PLACEHOLDER,
    NODE_ENV: 'production' as const,
    EXPO_NO_DOTENV: '1',
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
    CI: '1',
  };
  try {
    await promisify(execFile)(process.execPath, args, { cwd: project, env, maxBuffer: 2 ** 26 });
    await rm(output, { recursive: true, force: true });
    await rename(partial, output);
  } catch (error) {
    const { stdout = '', stderr = '' } = error as { stdout?: string; stderr?: string };
    throw new Error(`The app could not be built for ${platform}.\n${stdout}${stderr}`, { cause: error });
  } finally {
    await rm(partial, { recursive: true, force: true });
  }
}
