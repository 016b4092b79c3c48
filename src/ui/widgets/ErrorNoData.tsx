/*
 * Fills the place of missing content with an icon, a message and, on request, a retry link. The
 * type selects the icon and the default text; an `errorMsg` replaces the text but leaves the icon.
 * A spacer above the message pushes it down by a share of the screen height. The exported
 * component carries some of the error types as properties, so callers can name a type without
 * importing `errorTypes`.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { FontAwesome5 } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';
import { errorTypes } from './errorTypes';
import { Touchable } from './Touchable';

interface ErrorNoDataProps {
  type?: number | null;
  /** Replaces the message of the type. */
  errorMsg?: string | null;
  /**
   * This alone decides whether the link appears, so pass `onErrorRetryPress` along with it.
   */
  showRetry?: boolean;
  onErrorRetryPress?: () => void;
  marginTop?: number;
  /** Height (px) at the top that other content covers. The message is placed below it if there is enough space. */
  covered?: number;
}

/**
 * A type that is null, undefined or without a case of its own gets the general error.
 */
function describe(type?: number | null) {
  switch (type) {
    case errorTypes.NO_DATA_FOUND:
      return { glyph: 'database', message: 'No Data Found' } as const;
    case errorTypes.NO_INTERNET_CONNECTION:
      return { glyph: 'wifi', message: errorTypes.NO_NET_TEXT } as const;
    default:
      return { glyph: 'times-circle', message: errorTypes.DEFAULT_ERROR_TEXT } as const;
  }
}

/** Shows an error or "No Data Found" in place of content. */
function ErrorPlaceholder({
  type,
  errorMsg,
  showRetry = false,
  onErrorRetryPress,
  marginTop,
  covered = 0,
}: ErrorNoDataProps) {
  const screenHeight = useWindowDimensions().height;
  // A `marginTop` of 0 counts as not given. On a screen 800 high the offset is then about 217.
  const offset = marginTop || screenHeight / 3.68;
  const { glyph, message } = describe(type);
  // The spacer takes the larger of the two heights but can shrink to `offset` when space is short.
  // With an offset of 217 and 300 covered, it is between 217 and 300 high; with 100 covered, it
  // stays at 217.
  return (
    <View style={styles.area}>
      <View style={{ flexShrink: 1, height: Math.max(offset, covered), minHeight: offset }} />
      <View style={styles.column}>
        <View style={styles.glyph}>
          <FontAwesome5 name={glyph} size={60} color={Colors.text} />
        </View>
        <View style={styles.message}>
          <AppTextView accessibilityLiveRegion="polite" style={styles.text}>
            {errorMsg || message}
          </AppTextView>
        </View>
        {showRetry && (
          <Touchable style={styles.retry} onPress={onErrorRetryPress}>
            <AppTextView style={styles.link}>Retry</AppTextView>
          </Touchable>
        )}
      </View>
    </View>
  );
}

const { NO_DATA_FOUND, NO_INTERNET_CONNECTION, SOMETHING_WENT_WRONG } = errorTypes;

/**
 * `Object.assign` adds the constants to the component function itself and returns that same
 * function, so it still renders as usual.
 */
export const ErrorNoData = Object.assign(ErrorPlaceholder, {
  NO_DATA_FOUND,
  NO_INTERNET_CONNECTION,
  SOMETHING_WENT_WRONG,
});

const styles = StyleSheet.create({
  area: { flex: 1, width: '100%', backgroundColor: Colors.white },
  column: { alignItems: 'center', justifyContent: 'center' },
  glyph: { height: 70 },
  message: { minHeight: 40, paddingHorizontal: 20 },
  text: { fontSize: 16, textAlign: 'center' },
  retry: { alignItems: 'center', justifyContent: 'center', height: 45, paddingHorizontal: 16 },
  link: { fontSize: 18, textDecorationLine: 'underline', color: Colors.primary },
});
