import { readFileSync } from 'node:fs';
import path from 'node:path';
import { parseEnv } from 'node:util';

const settingsFile = path.resolve(__dirname, '../.env');

/**
 * The environment with the app's settings from `.env` alone. A developer's own settings may point to real services,
 * which no test may reach.
 */
export function testEnvironment(): NodeJS.ProcessEnv {
  const others = Object.entries(process.env).filter(([name]) => !name.startsWith('EXPO_PUBLIC_'));
  const settings = parseEnv(readFileSync(settingsFile, 'utf8'));
  return { ...Object.fromEntries(others), ...settings } as NodeJS.ProcessEnv;
}
