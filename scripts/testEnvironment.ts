import { readFileSync } from 'node:fs';
import path from 'node:path';
import { parseEnv } from 'node:util';

const settingsFile = path.resolve(__dirname, '../.env');

/**
 * The environment with the settings of `.env` alone. What a developer has set for the own work may
 * point at services in use, which no test should reach.
 */
export function testEnvironment(): NodeJS.ProcessEnv {
  const others = Object.entries(process.env).filter(([name]) => !name.startsWith('EXPO_PUBLIC_'));
  const settings = parseEnv(readFileSync(settingsFile, 'utf8'));
  return { ...Object.fromEntries(others), ...settings } as NodeJS.ProcessEnv;
}
