import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';

interface TouchableProps {
  /** What a screen reader says, where the content doesn't tell it. */
  label?: string;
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
  onPress,
  disabled = false,
  busy,
  selected,
  expanded,
  style,
  children,
}: TouchableProps) {
  const { height, minHeight = height, ...box } = StyleSheet.flatten(style) ?? {};
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-busy={busy}
      aria-selected={selected}
      aria-expanded={expanded}
      disabled={disabled}
      hitSlop={5}
      style={{ ...box, minHeight }}
      onPress={() => onPress?.()}
    >
      {children}
    </TouchableOpacity>
  );
}
