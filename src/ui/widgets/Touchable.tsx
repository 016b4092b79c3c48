import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { useTapArea } from '@/platform/tapArea';

interface TouchableProps {
  /** Label for screen readers, if the content isn't enough. */
  label?: string;
  /**
   * Description for screen readers, if a page has many buttons with this label. `id` is the `nativeID` of the element
   * that contains the text.
   */
  about?: { id: string; text: string };
  onPress?: () => void;
  disabled?: boolean;
  busy?: boolean;
  selected?: boolean;
  /** Whether the content that the button shows and hides is visible. */
  expanded?: boolean;
  /** `height` is the minimum height: a title that needs more, in another language or a larger font, gets it. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The base of all buttons, with a tap area that is large enough. */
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
  // Screen readers on the phone read `aria-selected`, those in a browser `aria-pressed`.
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
