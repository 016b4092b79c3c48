import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { ErrorNoData } from '@/ui/widgets/ErrorNoData';
import { FrameHeader, HeaderText } from './FrameHeader';
import { FrameLayers, type FrameStore } from './FrameLayers';

interface BaseViewProps {
  /** The store whose loading and error states are shown. */
  store?: FrameStore;
  showHeader?: boolean;
  title?: string;
  showBack?: boolean;
  onBackPress?: () => void;
  isLogOutVisible?: boolean;
  onLogoutPress?: () => void;
  /** Whether a tab bar follows the header, which then has no shadow. */
  hasTabs?: boolean;
  /** Whether the content keeps its layout under an error, which covers it. */
  showChildren?: boolean;
  errorMarginTop?: number;
  onErrorRetryPress?: () => void;
  children?: ReactNode;
}

/** Page frame that hides its content while an error is shown. New screens use `BaseViewNew` or `BaseViewV2`. */
export function BaseView({
  store,
  showHeader = true,
  title,
  showBack = true,
  onBackPress,
  isLogOutVisible = true,
  onLogoutPress,
  hasTabs = false,
  showChildren = false,
  errorMarginTop,
  onErrorRetryPress,
  children,
}: BaseViewProps) {
  return (
    <View style={styles.screen}>
      {showHeader && (
        <FrameHeader title={title} showBack={showBack} onBackPress={onBackPress} flat={hasTabs}>
          {isLogOutVisible && <HeaderText text="Logout" space={10} onPress={onLogoutPress} />}
        </FrameHeader>
      )}
      {store ? (
        <FrameLayers
          store={store}
          contentUnderError={showChildren ? styles.beneathError : styles.hidden}
          drawError={() => (
            <View style={styles.error}>
              <ErrorNoData
                type={store.showErrorValue}
                showRetry={store.showTryAgain}
                marginTop={errorMarginTop}
                onErrorRetryPress={onErrorRetryPress}
              />
            </View>
          )}
        >
          {children}
        </FrameLayers>
      ) : (
        children
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  error: { ...StyleSheet.absoluteFill, zIndex: 2 },
  beneathError: { width: '100%', height: '95%' },
  hidden: { display: 'none' },
});
