import { readdirSync, statSync } from 'node:fs';
import path from 'node:path';

/** Total size (bytes) of the files in a folder and its subfolders, or only of those with the given ending. */
export function sizeOf(folder: string, ending = ''): number {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((name) => name.endsWith(ending));
  const entries = files.map((name) => statSync(path.join(folder, name)));
  return entries.reduce((sum, entry) => sum + (entry.isFile() ? entry.size : 0), 0);
}
