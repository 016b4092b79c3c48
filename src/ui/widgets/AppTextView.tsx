import { StyleSheet, Text, type TextProps } from 'react-native';
import { clickOnKey } from '@/platform/clickOnKey';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';

interface AppTextViewProps extends TextProps {
  /** The heading that names the page. All others stand below it. */
  isPageTitle?: boolean;
}

/** Text in the app's font. It shrinks to the room that it has, so that long lines wrap, and words that are longer still. */
export function AppTextView({ isPageTitle = false, style, ...rest }: AppTextViewProps) {
  const isHeading = isPageTitle || rest.accessibilityRole === 'header';
  return (
    <Text
      accessibilityRole={rest.onPress && 'button'}
      {...rest}
      {...(isHeading && { accessibilityRole: 'header', 'aria-level': isPageTitle ? 1 : 2 })}
      {...(rest.accessibilityRole === 'link' && clickOnKey('Enter'))}
      style={[styles.text, style]}
    />
  );
}

const styles = StyleSheet.create({
  text: { flexShrink: 1, minWidth: 0, maxWidth: '100%', fontFamily: appFont, color: Colors.text },
});
