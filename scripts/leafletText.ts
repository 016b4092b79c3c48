import { readFileSync } from 'node:fs';
import path from 'node:path';
import { writeIfChanged } from './writeIfChanged';

const library = path.dirname(require.resolve('leaflet/package.json'));
const made = path.resolve(__dirname, '../src/platform/made/leaflet.json');

/**
 * Puts the map library into a file of texts. The map is a web page of its own, on a phone too, and the bundler hands
 * out code only as code. Every start and every build does it (see metro.config.js).
 */
export function makeLeafletText(): void {
  const read = (name: string) => readFileSync(path.join(library, 'dist', name), 'utf8');
  const texts = { script: read('leaflet.js'), style: read('leaflet.css') };
  writeIfChanged(made, Buffer.from(JSON.stringify(texts)));
}
