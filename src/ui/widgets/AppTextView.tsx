import { StyleSheet, Text, type TextProps } from 'react-native';
import { clickOnKey } from '@/platform/clickOnKey';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';

interface AppTextViewProps extends TextProps {
  /** Makes the text the page's heading of level 1. Other headings have level 2. */
  isPageTitle?: boolean;
}

/** Text in the app's font. It wraps where there isn't enough space, even inside a word that is too long. */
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
