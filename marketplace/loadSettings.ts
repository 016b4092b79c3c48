import { existsSync } from 'node:fs';

/** Takes over the settings that the app is built with: the marketplace checks some of them. A variable that is set already stays. */
export function loadSettings(): void {
  for (const file of ['.env.local', '.env']) if (existsSync(file)) process.loadEnvFile(file);
}
