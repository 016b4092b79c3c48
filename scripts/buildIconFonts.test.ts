/*
 * Builds each icon font again in memory and fails if its bytes differ from the stored file.
 */
import { readFileSync } from 'node:fs';
import { buildFont, fontFile, fonts } from './buildIconFonts';

it.each(Object.keys(fonts))('the font file %s is up to date with its drawings', (name) => {
  const isUpToDate = Buffer.from(buildFont(name)).equals(readFileSync(fontFile(name)));
  expect(isUpToDate || 'Run "npm run icons"').toBe(true);
});
