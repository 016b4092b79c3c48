/*
 * Draws a filled button inside a `View` that carries the outer placement, while size and colour
 * are passed on to `FilledButton`. The title is used twice, as the label and as the visible text,
 * so the label stays the same while a spinner replaces the text. `showLoader` only swaps the
 * content. It doesn't disable the button, so a caller that wants to block presses has to set
 * `isDisabled` as well.
 */
import { ActivityIndicator, type FlexAlignType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';
import { FilledButton } from './FilledButton';

interface AppButtonProps {
  onPress?: () => void;
  title: string;
  marginTop?: number;
  marginRight?: number;
  /**
   * Becomes `alignSelf` of the wrapper, so it places the button across the direction in which the
   * parent lays out its children.
   */
  side?: FlexAlignType;
  isDisabled?: boolean;
  width?: ViewStyle['width'];
  height?: ViewStyle['height'];
  textSize?: number;
  uppercase?: boolean;
  /** Uses the look of `FilledButton`, which is grey while disabled. */
  disableUI?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  showLoader?: boolean;
  spinnerStyle?: StyleProp<ViewStyle>;
  viewStyle?: StyleProp<ViewStyle>;
}

/** The older button. New screens use `ButtonV2`. */
export function AppButton({
  onPress,
  title,
  marginTop = 20,
  marginRight = 30,
  side = 'flex-end',
  isDisabled = false,
  width = 120,
  height = 50,
  textSize = 14,
  uppercase = true,
  disableUI = false,
  buttonStyle,
  showLoader = false,
  spinnerStyle,
  viewStyle,
}: AppButtonProps) {
  // Later styles win: `buttonStyle` can override the size and the primary colour, and `viewStyle`
  // the margins.
  return (
    <View style={[{ alignSelf: side, marginTop, marginRight }, viewStyle]}>
      <FilledButton
        label={title}
        disabled={isDisabled}
        style={[{ width, height }, !disableUI && styles.filled, buttonStyle]}
        onPress={onPress}
      >
        {showLoader ? (
          <ActivityIndicator color={Colors.white} style={spinnerStyle} />
        ) : (
          <AppTextView style={[styles.title, { fontSize: textSize }, uppercase && styles.capitals]}>
            {title}
          </AppTextView>
        )}
      </FilledButton>
    </View>
  );
}

const styles = StyleSheet.create({
  filled: { backgroundColor: Colors.primary },
  title: { textAlign: 'center', color: Colors.white },
  capitals: { textTransform: 'uppercase' },
});
