import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';

/** Writes a file, unless it has the same content already: the bundler would build it again after each write. */
export function writeIfChanged(file: string, content: Uint8Array): void {
  try {
    if (readFileSync(file).equals(content)) return;
  } catch {
    mkdirSync(path.dirname(file), { recursive: true });
  }
  writeFileSync(file, content);
}
