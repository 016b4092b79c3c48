import { readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import svg2ttf from 'svg2ttf';
import svgPath from 'svgpath';
import { IconFontGlyphs } from '@/ui/icons/IconFontGlyphs';
import type { IcoMoonSelection } from '@/ui/icons/iconSet';
import { ProfileIconGlyphs } from '@/ui/icons/ProfileIconGlyphs';
import { SvgIconSelection } from '@/ui/icons/SvgIconSelection';
import { VcIconSelection } from '@/ui/icons/VcIconSelection';

/**
 * Builds the fonts of the app's own icons. Each glyph of a selection is drawn in svg/FONT/GLYPH.svg, on a square canvas
 * of any size. To add one: draw it, name it in the selection with the next free code point, and run `npm run icons`.
 */

const icons = path.resolve(__dirname, '../src/ui/icons');

export const fonts: Record<string, IcoMoonSelection> = {
  icomoon: SvgIconSelection,
  icomoon_2: IconFontGlyphs,
  icomoon_vc: VcIconSelection,
  icomoon_profile: ProfileIconGlyphs,
};

/** A sixteenth of each glyph lies below the baseline, which centres it beside text. */
const EM = 1024;
const DESCENT = EM / 16;

function outline(file: string): string {
  const drawing = readFileSync(path.join(icons, 'svg', file), 'utf8');
  const size = /viewBox="0 0 (\S+) \1"/.exec(drawing)?.[1];
  const shapes = [...drawing.matchAll(/<path d="([^"]+)"\s*\/>/g)];
  if (!size || drawing.match(/<\w+/g)?.length !== shapes.length + 1) {
    throw new Error(`${file}: a glyph is one or more filled paths on a square canvas, without strokes or transforms`);
  }
  const scale = EM / Number(size);
  return svgPath(shapes.map(([, d]) => d).join(''))
    .scale(scale, -scale)
    .translate(0, EM - DESCENT)
    .round(1)
    .toString();
}

export function buildFont(name: string): Uint8Array {
  const glyphs = fonts[name]!.icons.map(
    ({ properties }) =>
      `<glyph glyph-name="${properties.name}" unicode="&#${properties.code};" d="${outline(`${name}/${properties.name}.svg`)}"/>`,
  );
  const font = `<svg xmlns="http://www.w3.org/2000/svg"><font id="${name}" horiz-adv-x="${EM}">
    <font-face font-family="${name}" units-per-em="${EM}" ascent="${EM - DESCENT}" descent="-${DESCENT}"/>
    <missing-glyph/>${glyphs.join('')}</font></svg>`;
  // A fixed time stamp, so that the same drawings always give the same file.
  return svg2ttf(font, { ts: 0 }).buffer;
}

export const fontFile = (name: string) => path.join(icons, 'fonts', `${name}.ttf`);

if (require.main === module) for (const name of Object.keys(fonts)) writeFileSync(fontFile(name), buildFont(name));
