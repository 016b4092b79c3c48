/*
 * Shows one of three fixed messages with its icon, around the middle of the screen. The two
 * failures also get a retry button if there is a handler; for "No data found" there is none even
 * with a handler.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';
import { ButtonV2 } from './ButtonV2';

/**
 * The order matters, because `errorType` is used as the index. A new entry also needs its number
 * in the type of that prop.
 */
const states = [
  { glyph: 'alert-box', text: 'Failed to load the page' },
  { glyph: 'wifi-alert', text: 'Internet connection seems missing, please try again later' },
  { glyph: 'database-remove', text: 'No data found' },
] as const;

interface ErrorStateProps {
  /** 0: the load has failed, 1: no internet, 2: no data. These aren't the values of `errorTypes`. */
  errorType: 0 | 1 | 2;
  onRetryPress?: () => void;
}

/** Shows an error or "No data found" in place of a whole page. */
export function ErrorState({ errorType, onRetryPress }: ErrorStateProps) {
  const screenHeight = useWindowDimensions().height;
  const { glyph, text } = states[errorType];
  // The box isn't positioned absolutely, so `top` shifts it down from its normal place: by 243 on
  // a screen 800 high.
  return (
    <View style={[styles.box, { top: screenHeight / 2 - 157 }]}>
      <MaterialCommunityIcons name={glyph} size={30} color={Colors.primaryNew} />
      <AppTextView accessibilityLiveRegion="polite" style={styles.text}>
        {text}
      </AppTextView>
      {errorType !== 2 && onRetryPress && (
        <ButtonV2 type="secondary" width={150} title="Retry" onPress={onRetryPress} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignSelf: 'center', alignItems: 'center', marginHorizontal: 20 },
  text: { marginVertical: 10, fontSize: 16, textAlign: 'center', color: Colors.primaryNew },
});
