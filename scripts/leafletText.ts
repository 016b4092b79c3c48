import { readFileSync } from 'node:fs';
import path from 'node:path';
import { writeIfChanged } from './writeIfChanged';

const library = path.dirname(require.resolve('leaflet/package.json'));
const made = path.resolve(__dirname, '../src/platform/made/leaflet.json');

/**
 * Writes the map library's script and style as texts into a JSON file. The map is a web page of its own, also on a
 * phone, and needs them as text, which the bundler can't provide. Every start and build runs this (metro.config.js).
 */
export function makeLeafletText(): void {
  const read = (name: string) => readFileSync(path.join(library, 'dist', name), 'utf8');
  const texts = { script: read('leaflet.js'), style: read('leaflet.css') };
  writeIfChanged(made, Buffer.from(JSON.stringify(texts)));
}
