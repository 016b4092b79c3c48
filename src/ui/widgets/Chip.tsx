/*
 * Draws a short text on a coloured, rounded background, with no reaction to taps. The caller's
 * `style` is applied last, so it can override the colour and the scaled size.
 */
import { type StyleProp, StyleSheet, type TextStyle, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { AppTextView } from './AppTextView';

interface ChipProps {
  text?: string;
  color?: string;
  textColor?: string;
  fontSize?: number;
  fontWeight?: TextStyle['fontWeight'];
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
}

/** A small rounded label, whose size follows the phone's font size. */
export function Chip({
  text,
  color = 'rgb(16, 169, 66)',
  textColor = '#FFFFFF',
  fontSize = 10,
  fontWeight = 'normal',
  width = 55,
  height = 18,
  style,
}: ChipProps) {
  const { fontScale } = useWindowDimensions();
  // At a font scale of 1.5 the default chip is 82.5 wide and at least 27 high. The height is only
  // a minimum, so text that wraps makes the chip taller.
  return (
    <View
      style={[styles.chip, { backgroundColor: color, width: width * fontScale, minHeight: height * fontScale }, style]}
    >
      <AppTextView style={[styles.text, { color: textColor, fontSize, fontWeight }]}>{text}</AppTextView>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { paddingHorizontal: 2, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center' },
});
