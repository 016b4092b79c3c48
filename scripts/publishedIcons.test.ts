/*
 * Runs the search for icon names and the building of the font on four made-up files, with the
 * glyphs of the published sets.
 */
import { parse } from 'opentype.js';
import { buildPublishedIcons, possibleNames } from './publishedIcons';

/**
 * Menu draws from the set itself, while Dialog only passes a name to Line, whose type takes names
 * of Feather. The word 'no-such' matches no glyph and has to drop out.
 */
const code = new Map([
  [
    '/src/Menu',
    "import { Feather } from '@/ui/icons/vectorIcons'; <Feather name={isOpen ? 'x' : 'menu'} />; 'no-such'",
  ],
  ['/src/Line', "import { Feather } from './vectorIcons'; type Icon = ComponentProps<typeof Feather>['name']"],
  ['/src/Dialog', 'import { Line } from \'./Line\'; <Line icon="phone-call" />'],
  ['/src/Other', 'import { Ionicons } from \'@/ui/icons/vectorIcons\'; <Ionicons name="search" />'],
]);

it('finds icon names in files that use the set, or a component that takes names from it', () => {
  const words = possibleNames('Feather', code);
  expect(['x', 'menu', 'phone-call', 'search'].map((name) => words.has(name))).toEqual([true, true, true, false]);
});

it('makes a font of the named glyphs alone', () => {
  const { table, font } = buildPublishedIcons(code);
  expect(Object.keys(table.Feather!).sort()).toEqual(['menu', 'phone-call', 'x']);
  expect(Object.keys(table.Ionicons!)).toEqual(['search']);
  const made = parse(Uint8Array.from(font).buffer);
  // The missing glyph, three icons of Feather and one of Ionicons.
  expect(made.glyphs.length).toBe(5);
  const [menu] = table.Feather!.menu!;
  const box = made.charToGlyph(String.fromCodePoint(menu)).getBoundingBox();
  // The menu icon has three lines, which are centred in the square.
  expect(box.x1 + box.x2).toBeCloseTo(1024, -1);
  // The square reaches from -128 to 896. A precision of -1 allows a difference of less than 5
  // units.
  expect(box.y1 + box.y2).toBeCloseTo(896 - 128, -1);
});
