import { readFileSync } from 'node:fs';
import path from 'node:path';
import { parseEnv } from 'node:util';

const projectRoot = path.resolve(__dirname, '..');

/**
 * The settings of `.env` alone. Tests use them in place of what a developer has set for the own
 * work, which may point at services in use.
 */
export const buildSettings = (): Record<string, string> =>
  parseEnv(readFileSync(path.join(projectRoot, '.env'), 'utf8')) as Record<string, string>;
