import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { splash } from '@/platform/splash';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

export interface FailureProps {
  words: string;
  onRetry: () => void;
  children?: ReactNode;
}

/** Stands in for a page that can't be shown. */
export function Failure({ words, onRetry, children }: FailureProps) {
  useEffect(() => splash.end(), []);
  return (
    <View style={styles.page}>
      <AppTextView accessibilityLiveRegion="polite" style={styles.words}>
        {words}
      </AppTextView>
      <WayOn text="Retry" onPress={onRetry} />
      {children}
    </View>
  );
}

export const WayOn = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Touchable style={styles.way} onPress={onPress}>
    <AppTextView style={styles.link}>{text}</AppTextView>
  </Touchable>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 30, backgroundColor: Colors.white },
  words: { fontSize: 16, textAlign: 'center', marginBottom: 16 },
  way: { alignItems: 'center', justifyContent: 'center', height: 44, paddingHorizontal: 16 },
  link: { fontSize: 18, textDecorationLine: 'underline', color: Colors.primary },
});
