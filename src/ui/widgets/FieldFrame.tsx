import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/ui/theme/Colors';

interface FieldFrameProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * A border around an input and what belongs to it, such as a button. The border shows the focus, so give the input the
 * style `withoutOutline`.
 */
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
