/*
 * Draws a centred message with a Retry link and leaves room for more links below it. It keeps no
 * state: what Retry does, and when the message goes away, is up to the component that renders it.
 */
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { splash } from '@/platform/splash';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

export interface FailureProps {
  words: string;
  onRetry: () => void;
  /**
   * Drawn below the Retry link, for example the way home that ScreenFailure adds.
   */
  children?: ReactNode;
}

/** Shown instead of a page that can't be loaded or drawn. */
export function Failure({ words, onRetry, children }: FailureProps) {
  // A page that fails may never reach its own call that ends the splash, so the message does it
  // once it is mounted.
  useEffect(() => splash.end(), []);
  return (
    <View style={styles.page}>
      <AppTextView accessibilityLiveRegion="polite" style={styles.words}>
        {words}
      </AppTextView>
      <FailureLink text="Retry" onPress={onRetry} />
      {children}
    </View>
  );
}

export const FailureLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Touchable style={styles.link} onPress={onPress}>
    <AppTextView style={styles.linkText}>{text}</AppTextView>
  </Touchable>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 30, backgroundColor: Colors.white },
  words: { fontSize: 16, textAlign: 'center', marginBottom: 16 },
  link: { alignItems: 'center', justifyContent: 'center', height: 44, paddingHorizontal: 16 },
  linkText: { fontSize: 18, textDecorationLine: 'underline', color: Colors.primary },
});
