import { StyleSheet, Text, type TextProps } from 'react-native';
import { clickOnKey } from '@/platform/clickOnKey';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';

/** Text in the app's font. It shrinks to the room that it has, so that long lines wrap, and words that are longer still. */
export function AppTextView({ style, ...rest }: TextProps) {
  return (
    <Text
      accessibilityRole={rest.onPress && 'button'}
      {...rest}
      {...(rest.accessibilityRole === 'link' && clickOnKey('Enter'))}
      style={[styles.text, style]}
    />
  );
}

const styles = StyleSheet.create({
  text: { flexShrink: 1, minWidth: 0, maxWidth: '100%', fontFamily: appFont, color: Colors.text },
});
