import { existsSync } from 'node:fs';

/**
 * Loads the settings that the app is built with into the environment, because the marketplace checks some API keys.
 * Variables that are already set keep their values.
 */
export function loadSettings(): void {
  for (const file of ['.env.local', '.env']) if (existsSync(file)) process.loadEnvFile(file);
}
