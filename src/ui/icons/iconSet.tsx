import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { type ColorValue, Text, type TextProps } from 'react-native';
import type { FontFile } from '@/platform/interfaces';
import { IconFontFile } from './IconFontFile';

export interface IconProps<Name extends string> extends TextProps {
  name: Name;
  size?: number;
  color?: ColorValue;
}

/** A code point; with its width by its height where the glyph is no square. */
export type Glyph = number | readonly [code: number, width: number];

/** As wide as a square glyph, in every font. */
const EM_SPACE = '\u2003';

/**
 * Icons drawn by name from a font. Until that has come, an icon keeps its place empty, so that nothing moves then.
 * A glyph is a character of no language: the control that it stands on says what it means.
 */
export function iconSet<Name extends string>(glyphs: Partial<Record<Name, Glyph>>, font: IconFontFile) {
  return observer(function Icon({ name, size = 12, color = 'black', style, ...props }: IconProps<Name>) {
    useEffect(() => font.load(), []);
    const [code, width] = [glyphs[name] ?? 0].flat() as [number, number?];
    const look = font.isLoaded
      ? ({ fontFamily: font.family, fontWeight: 'normal', fontStyle: 'normal' } as const)
      : { letterSpacing: ((width ?? 1) - 1) * size };
    return (
      <Text
        aria-hidden
        selectable={false}
        allowFontScaling={false}
        {...props}
        style={[{ fontSize: size, lineHeight: size, color }, style, look]}
      >
        {font.isLoaded && code ? String.fromCodePoint(code) : EM_SPACE}
      </Text>
    );
  });
}

/** What the app reads of a glyph table as the IcoMoon tool exports it. */
export interface IcoMoonSelection<Name extends string = string> {
  IcoMoonType: 'selection';
  icons: readonly { properties: { name: Name; code: number } }[];
  height: number;
  preferences: { fontPref: { metadata: { fontFamily: string } } };
}

/** Each font needs a family name of its own. */
export function selectionIconSet<Name extends string>(
  { icons, preferences }: IcoMoonSelection<Name>,
  file: FontFile,
  family = preferences.fontPref.metadata.fontFamily,
) {
  const glyphs = Object.fromEntries(icons.map(({ properties }) => [properties.name, properties.code]));
  return iconSet(glyphs as Record<Name, number>, new IconFontFile(family, file));
}
