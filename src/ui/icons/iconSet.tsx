import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { type ColorValue, Text, type TextProps } from 'react-native';
import { printLog } from '@/core/utility/printLog';
import type { FontFile } from '@/platform/interfaces';
import { IconFontFile } from './IconFontFile';

export interface IconProps<Name extends string> extends TextProps {
  name: Name;
  size?: number;
  color?: ColorValue;
}

/** The code point of an icon, with the ratio of width to height if the icon isn't square. */
export type Glyph = number | readonly [code: number, width: number];

/** A space that is as wide as a square icon, in every font. */
const EM_SPACE = '\u2003';

/**
 * Creates a component that shows icons of a font by name. While the font is loading, the icon is an empty space of the
 * same size, so that nothing moves later. Screen readers skip icons: the button around one has the label.
 */
export function iconSet<Name extends string>(glyphs: Partial<Record<Name, Glyph>>, font: IconFontFile) {
  return observer(function Icon({ name, size = 12, color = 'black', style, ...props }: IconProps<Name>) {
    useEffect(() => font.load(), []);
    const [code, width] = [glyphs[name] ?? 0].flat() as [number, number?];
    useEffect(() => {
      if (!code) printLog(`The icon "${name}" isn't in its font (see scripts/publishedIcons.ts).`);
    }, [code, name]);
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

/** The part of an exported IcoMoon selection that the app reads. */
export interface IcoMoonSelection<Name extends string = string> {
  IcoMoonType: 'selection';
  icons: readonly { properties: { name: Name; code: number } }[];
  height: number;
  preferences: { fontPref: { metadata: { fontFamily: string } } };
}

/** Creates the icon component for an IcoMoon selection. Each font needs its own `family`. */
export function selectionIconSet<Name extends string>(
  { icons, preferences }: IcoMoonSelection<Name>,
  file: FontFile,
  family = preferences.fontPref.metadata.fontFamily,
) {
  const glyphs = Object.fromEntries(icons.map(({ properties }) => [properties.name, properties.code]));
  return iconSet(glyphs as Record<Name, number>, new IconFontFile(family, file));
}
