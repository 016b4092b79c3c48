/*
 * Draws a compact button of fixed width inside a wrapper that is slightly taller than the button
 * and centres it. The title serves as both label and text, and there is no loading state.
 */
import { type FlexAlignType, StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';
import { FilledButton } from './FilledButton';

interface AppButtonSmallProps {
  onPress?: () => void;
  title: string;
  marginTop?: number;
  marginRight?: number;
  side?: FlexAlignType;
  isDisabled?: boolean;
  textSize?: number;
  /** Makes the button green. */
  success?: boolean;
  /**
   * Minimum height of the wrapper. The button itself is 5 lower, so the default of 30 gives a
   * button of 25.
   */
  height?: number;
}

export function AppButtonSmall({
  onPress,
  title,
  marginTop = 20,
  marginRight = 30,
  side = 'flex-end',
  isDisabled = false,
  textSize = 12,
  success = false,
  height = 30,
}: AppButtonSmallProps) {
  // The green is left out while the button is disabled, because it would replace the background
  // that `FilledButton` sets for that state.
  return (
    <View style={{ alignSelf: side, justifyContent: 'center', marginTop, marginRight, minHeight: height }}>
      <FilledButton
        label={title}
        disabled={isDisabled}
        style={[styles.button, { height: height - 5 }, success && !isDisabled && styles.success]}
        onPress={onPress}
      >
        <AppTextView style={[styles.title, { fontSize: textSize }]}>{title}</AppTextView>
      </FilledButton>
    </View>
  );
}

const styles = StyleSheet.create({
  button: { width: 100 },
  success: { backgroundColor: Colors.successFill },
  title: { textAlign: 'center', color: Colors.white },
});
