/*
 * Offers the published icon sets as components that share one generated font. The glyph maps are
 * imported as types, so they check icon names without adding their data to the app. At run time,
 * the codes come from `published.json`, and the first mounted icon of one set loads the font for
 * the others too.
 */
import type ant from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/AntDesign.json';
import type feather from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Feather.json';
import type awesome from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/FontAwesome.json';
import type awesome5 from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/FontAwesome5Free.json';
import type ion from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json';
import type material from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialCommunityIcons.json';
import type simple from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/SimpleLineIcons.json';
import { IconFontFile } from './IconFontFile';
import { type Glyph, iconSet } from './iconSet';

/**
 * Icons of published sets. Every name of a set can be used: each start and build creates one font with the icons that
 * the code uses (`scripts/publishedIcons.ts`).
 */
const font = new IconFontFile('published-icons', require('./made/published.ttf'));
/**
 * Maps a set to its icon names, and each name to a code or to a code with its width ratio.
 */
const glyphs: Record<string, Record<string, Glyph>> = require('./made/published.json');

/**
 * `Partial` because the table can lack a name that the type allows. Such an icon stays an empty
 * space and is reported by `iconSet`.
 */
const published = <Names>(set: string) =>
  iconSet(glyphs[set] as Partial<Record<Extract<keyof Names, string>, Glyph>>, font);

/**
 * The type and the string must name the same set: the string is the key in `published.json`, and
 * the compiler doesn't compare the two.
 */
export const MaterialCommunityIcons = published<typeof material>('MaterialCommunityIcons');
export const Ionicons = published<typeof ion>('Ionicons');
export const Feather = published<typeof feather>('Feather');
/** Only the solid icons of this set. */
export const FontAwesome5 = published<typeof awesome5>('FontAwesome5');
export const FontAwesome = published<typeof awesome>('FontAwesome');
export const SimpleLineIcons = published<typeof simple>('SimpleLineIcons');
export const AntDesign = published<typeof ant>('AntDesign');
