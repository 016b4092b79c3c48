import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { useTapArea } from '@/platform/tapArea';

interface TouchableProps {
  /** What a screen reader says, where the content doesn't tell it. */
  label?: string;
  /** What it belongs to, where a page has many of its name: a screen reader says the text, which stands there under the id. */
  about?: { id: string; text: string };
  onPress?: () => void;
  disabled?: boolean;
  busy?: boolean;
  selected?: boolean;
  /** Of a button that opens and closes something. */
  expanded?: boolean;
  /** A `height` is the least height: a title that needs more room, in another language or a larger font, gets it. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The tap area under all buttons. */
export function Touchable({
  label,
  about,
  onPress,
  disabled = false,
  busy,
  selected,
  expanded,
  style,
  children,
}: TouchableProps) {
  const { properties, area } = useTapArea();
  // What is chosen among buttons is selected on the phone, and pressed in a browser.
  const choice = { 'aria-selected': selected, 'aria-pressed': selected };
  const description = about && { 'aria-describedby': about.id, accessibilityHint: about.text };
  const { height, minHeight = height, ...box } = StyleSheet.flatten(style) ?? {};
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-busy={busy}
      aria-expanded={expanded}
      disabled={disabled}
      {...choice}
      {...description}
      {...properties}
      style={{ ...box, minHeight }}
      onPress={() => onPress?.()}
    >
      {area}
      {children}
    </TouchableOpacity>
  );
}
