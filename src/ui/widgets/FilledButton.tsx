/*
 * Gives a touchable a filled background and centred content, and passes the label, the press
 * handler and the children on unchanged.
 */
import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { Touchable } from './Touchable';

interface FilledButtonProps {
  label: string;
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A plain filled button, which is grey while disabled. */
export function FilledButton({ disabled, style, ...rest }: FilledButtonProps) {
  // The caller's `style` comes last, so a background colour in it also replaces the grey of the
  // disabled state.
  return <Touchable disabled={disabled} style={[styles.button, disabled && styles.disabled, style]} {...rest} />;
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: 2,
    borderRadius: 4,
    backgroundColor: Colors.primary,
  },
  disabled: { backgroundColor: Colors.unlock_bg },
});
