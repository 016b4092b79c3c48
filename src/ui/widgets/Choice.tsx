/*
 * Wraps its children in a pressable area that reports a role, a label and a checked state. It
 * keeps no selection of its own: `selected` comes from the caller, whose `onPress` has to bring
 * about the change.
 */
import { type ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { clickOnKey } from '@/platform/clickOnKey';
import { useQuestion } from './Question';

interface ChoiceProps {
  role: 'radio' | 'checkbox';
  label: string;
  selected: boolean;
  disabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** An option that keyboard and screen reader treat as a radio button or checkbox, whatever it looks like. */
export function Choice({ role, label, selected, disabled = false, onPress, style, children }: ChoiceProps) {
  // The props from `clickOnKey` are separate from `disabled`, so they are left out explicitly for
  // a disabled option.
  return (
    <Pressable
      accessibilityRole={role}
      accessibilityLabel={label}
      accessibilityHint={useQuestion()}
      aria-checked={selected}
      disabled={disabled}
      hitSlop={5}
      style={({ pressed }) => [style, pressed && styles.pressed]}
      onPress={() => onPress()}
      {...(!disabled && clickOnKey(' '))}
    >
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.5 } });
