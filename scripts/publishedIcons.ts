import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { parse } from 'opentype.js';
import svg2ttf from 'svg2ttf';
import svgPath from 'svgpath';
import { writeIfChanged } from './writeIfChanged';

/**
 * Builds one small font of those published icons that the code uses, with a table of its glyphs. Every start and build
 * runs this (see metro.config.js), so that a new icon only has to be named in the code.
 */

const source = path.resolve(__dirname, '../src');
const published = path.dirname(require.resolve('@expo/vector-icons/package.json'));
const vendor = path.join(published, 'build/vendor/react-native-vector-icons');

/** The icon sets of `ui/icons/vectorIcons.ts`, each with its published files. */
const sets = {
  MaterialCommunityIcons: { names: 'MaterialCommunityIcons', font: 'MaterialCommunityIcons' },
  Ionicons: { names: 'Ionicons', font: 'Ionicons' },
  Feather: { names: 'Feather', font: 'Feather' },
  FontAwesome5: { names: 'FontAwesome5Free', font: 'FontAwesome5_Solid' },
  FontAwesome: { names: 'FontAwesome', font: 'FontAwesome' },
  SimpleLineIcons: { names: 'SimpleLineIcons', font: 'SimpleLineIcons' },
  AntDesign: { names: 'AntDesign', font: 'AntDesign' },
};
type SetName = keyof typeof sets;
const setNames = Object.keys(sets) as SetName[];

/** The text of code files, by their paths without the extension, as in imports. */
export type Code = Map<string, string>;

function readCode(): Code {
  const files = readdirSync(source, { recursive: true, encoding: 'utf8' });
  const code = files.filter((file) => /(?<!\.test)\.tsx?$/.test(file)).map((file) => path.join(source, file));
  return new Map(code.map((file) => [file.replace(/\.tsx?$/, ''), readFileSync(file, 'utf8')]));
}

function importsOf(file: string, text: string): string[] {
  const names = [...text.matchAll(/ from '([@.][^']*)'/g)].map(([, name = '']) => name);
  return names.map((name) => (name.startsWith('@/') ? path.join(source, name.slice(2)) : path.join(file, '..', name)));
}

/**
 * The quoted words that may be names of icons in the set. Only those files are searched that import the set, or import
 * a component with a property for such a name (its type mentions `typeof Feather`, for example).
 */
export function possibleNames(set: string, code: Code): Set<string> {
  const draws = new RegExp(`import \\{[^}]*\\b${set}\\b[^}]*\\} from '[^']*/vectorIcons'`);
  const takesNames = new RegExp(`typeof ${set}\\b`);
  const words = new Set<string>();
  for (const [file, text] of code) {
    const isUsed = draws.test(text) || importsOf(file, text).some((name) => takesNames.test(code.get(name) ?? ''));
    if (isUsed) for (const [, word = ''] of text.matchAll(/["']([\w-]+)["']/g)) words.add(word);
  }
  return words;
}

/** The glyphs used in the code, by set, with their code points in the published fonts. */
function usedGlyphs(code: Code) {
  const glyphsOf = (set: SetName): [string, number][] => {
    const file = path.join(vendor, 'glyphmaps', `${sets[set].names}.json`);
    const all = JSON.parse(readFileSync(file, 'utf8')) as Record<string, number>;
    const words = possibleNames(set, code);
    return Object.entries(all).filter(([name]) => words.has(name));
  };
  return setNames.map((set) => ({ set, glyphs: glyphsOf(set) }));
}

/** Side of the square on which the published icons are drawn. An eighth of it lies below the baseline. */
const EM = 1024;
const ASCENT = (EM * 7) / 8;

function readFont(name: string) {
  const { buffer, byteOffset, length } = readFileSync(path.join(vendor, 'Fonts', `${name}.ttf`));
  return parse(buffer.slice(byteOffset, byteOffset + length));
}

/** A glyph's code point in the new font, and the ratio of its width to its height. */
type Glyph = [code: number, width: number];

export function buildPublishedIcons(code = readCode()) {
  const table: Record<string, Record<string, Glyph>> = {};
  const drawings: string[] = [];
  let next = 0xe000;
  for (const { set, glyphs } of usedGlyphs(code)) {
    table[set] = {};
    if (!glyphs.length) continue;
    const font = readFont(sets[set].font);
    for (const [name, published] of glyphs) {
      const glyph = font.charToGlyph(String.fromCodePoint(published));
      // The solid font lacks some icons of FontAwesome5.
      if (!glyph.index) continue;
      const width = Math.round(((glyph.advanceWidth ?? font.unitsPerEm) / font.unitsPerEm) * EM);
      const outline = svgPath(glyph.getPath(0, 0, EM).toPathData(2))
        .scale(1, -1)
        .round(0)
        .toString();
      drawings.push(`<glyph unicode="&#${next};" horiz-adv-x="${width}" d="${outline}"/>`);
      table[set][name] = [next++, width / EM];
    }
  }
  const font = `<svg xmlns="http://www.w3.org/2000/svg"><font id="icons" horiz-adv-x="${EM}">
    <font-face font-family="icons" units-per-em="${EM}" ascent="${ASCENT}" descent="${ASCENT - EM}"/>
    <missing-glyph/>${drawings.join('')}</font></svg>`;
  return { table, font: svg2ttf(font, { ts: 0 }).buffer };
}

const made = path.join(source, 'ui/icons/made');

export function makePublishedIcons(): void {
  const { table, font } = buildPublishedIcons();
  writeIfChanged(path.join(made, 'published.ttf'), font);
  writeIfChanged(path.join(made, 'published.json'), Buffer.from(JSON.stringify(table)));
}

if (require.main === module) makePublishedIcons();
