import { StyleSheet, Text, type TextProps } from 'react-native';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';

/** Text in the app's font. It shrinks to the room that a row leaves it, so that long lines wrap. */
export function AppTextView({ style, ...rest }: TextProps) {
  return <Text accessibilityRole={rest.onPress && 'button'} {...rest} style={[styles.text, style]} />;
}

const styles = StyleSheet.create({
  text: { flexShrink: 1, fontFamily: appFont, color: Colors.text },
});
