import createIconSet from '@expo/vector-icons/createIconSet';

/** Icons drawn by name from a font, which is loaded when the first of them is drawn. Each font needs a family name of its own. */
export function iconSet<Name extends string>(glyphs: Record<Name, number>, family: string, file: number) {
  const Icon = createIconSet(glyphs, family, file);
  // A glyph is a character of no language: the control that it stands on says what it means.
  Icon.defaultProps = { ...Icon.defaultProps, 'aria-hidden': true };
  return Icon;
}

/** What the app reads of a glyph table as the IcoMoon tool exports it. */
export interface IcoMoonSelection<Name extends string = string> {
  IcoMoonType: 'selection';
  icons: readonly { properties: { name: Name; code: number } }[];
  height: number;
  preferences: { fontPref: { metadata: { fontFamily: string } } };
}

export function selectionIconSet<Name extends string>(
  { icons, preferences }: IcoMoonSelection<Name>,
  file: number,
  family = preferences.fontPref.metadata.fontFamily,
) {
  const glyphs = Object.fromEntries(icons.map(({ properties }) => [properties.name, properties.code]));
  return iconSet(glyphs as Record<Name, number>, family, file);
}
