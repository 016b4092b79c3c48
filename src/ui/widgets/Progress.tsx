import { ActivityIndicator, type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';
import { ModalWindow } from './ModalWindow';

interface ProgressProps {
  /** Blocks the whole app, including the back key, while the widget is rendered. */
  isIntrusive?: boolean;
  loadingMsg?: string;
  spinnerColor?: string;
  spinnerStyle?: StyleProp<ViewStyle>;
}

export function Progress({
  isIntrusive = false,
  loadingMsg = '',
  spinnerColor = Colors.primary,
  spinnerStyle,
}: ProgressProps) {
  const { width, height } = useWindowDimensions();
  if (!isIntrusive) {
    return (
      <View style={[styles.inline, { width, height }]}>
        <ActivityIndicator
          accessibilityLabel={AppStrings.loading}
          size="large"
          color={spinnerColor}
          style={spinnerStyle}
        />
      </View>
    );
  }
  return (
    <ModalWindow>
      <View style={styles.box}>
        <ActivityIndicator size="large" color={Colors.primary} />
        <AppTextView accessibilityLiveRegion="polite" style={styles.message}>
          {loadingMsg || AppStrings.please_wait}
        </AppTextView>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  // Shrinks to the size of a smaller parent, so that the spinner is in the middle of that.
  inline: { flexShrink: 1, maxWidth: '100%', alignItems: 'center', justifyContent: 'center' },
  box: { width: 150, padding: 10, borderRadius: 15, backgroundColor: Colors.white },
  message: { textAlign: 'center' },
});
