import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/ui/theme/Colors';

interface FieldFrameProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The frame around an input and what belongs to it. All of it shows the focus: the input draws none. */
export function FieldFrame({ style, children }: FieldFrameProps) {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View
      style={[styles.frame, style, isFocused && styles.focused]}
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
    >
      {children}
    </View>
  );
}

export const withoutOutline = { outlineStyle: 'solid', outlineWidth: 0 } as const;

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: Colors.borderLightGrey,
    borderRadius: 5,
    overflow: 'hidden',
  },
  focused: { borderColor: Colors.primaryNew, boxShadow: `0 0 0 1px ${Colors.primaryNew}` },
});
