import { observer } from 'mobx-react-lite';
import { type ComponentType, type ReactNode, useLayoutEffect, useState } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { IconFont } from '@/ui/icons/IconFont';
import { Colors } from '@/ui/theme/Colors';
import { ErrorNoData } from '@/ui/widgets/ErrorNoData';
import { Touchable } from '@/ui/widgets/Touchable';
import { FrameHeader, HeaderText } from './FrameHeader';
import { FrameLayers, type FrameStore } from './FrameLayers';

interface ScreenStore extends FrameStore {
  errorText?: string | null;
  errorMarginTop?: number;
  isFilterDisplay?: boolean;
  isFilterApplied?: boolean;
  /** Stores with `isOfVisit` don't need it: each visit has a new store. */
  resetValues?(): void;
}

interface BaseViewNewProps {
  storeObject: ScreenStore;
  width?: DimensionValue;
  height?: DimensionValue;
  showHeader?: boolean;
  /** The title, or a function that renders something in its place. */
  title?: string | (() => ReactNode);
  showBack?: boolean;
  onBackPress?: () => void;
  showHamburger?: boolean;
  rightJsx?: () => ReactNode;
  isLogOutVisible?: boolean;
  rightText?: string;
  onLogoutPress?: () => void;
  onFilterClicked?: () => void;
  onErrorRetryPress?: () => void;
  /** Replaces the spinner. */
  Loader?: ComponentType;
  children?: ReactNode;
}

/** Page frame for a screen with a store. It shows the store's loading and error states. */
export function BaseViewNew({
  storeObject: store,
  width = '100%',
  height = '100%',
  showHeader = true,
  title,
  showBack = true,
  onBackPress,
  showHamburger = false,
  rightJsx,
  isLogOutVisible = true,
  rightText,
  onLogoutPress,
  onFilterClicked,
  onErrorRetryPress,
  Loader,
  children,
}: BaseViewNewProps) {
  // The store still has the state from the last time that the screen was open. A layout effect clears it before the
  // first paint, and before the effects in which the screen starts to load.
  useLayoutEffect(() => {
    store.resetValues?.();
  }, [store]);

  // Renders the content only after the screen's effects. Most screens start to load in these, so the spinner is shown
  // first. A layout effect avoids an empty page in between.
  const [isOpen, setIsOpen] = useState(false);
  useLayoutEffect(() => setIsOpen(true), []);

  return (
    <View style={styles.screen}>
      <View style={{ width, height }}>
        {showHeader && (
          <FrameHeader title={title} showBack={showBack} onBackPress={onBackPress} showHamburger={showHamburger}>
            {rightJsx?.()}
            {isLogOutVisible && rightText && (
              <HeaderText text={rightJsx ? `| ${rightText}` : rightText} space={4} onPress={onLogoutPress} />
            )}
            <FilterButton store={store} onPress={onFilterClicked} />
          </FrameHeader>
        )}
        <FrameLayers
          store={store}
          Loader={Loader}
          contentUnderError={styles.contentOverError}
          drawError={(contentHeight) => {
            const top = store.errorMarginTop || 60;
            return (
              <View style={[styles.error, { top }]}>
                <ErrorNoData
                  type={store.showErrorValue}
                  errorMsg={store.errorText}
                  showRetry={store.showTryAgain}
                  covered={contentHeight - top + 10}
                  onErrorRetryPress={onErrorRetryPress}
                />
              </View>
            );
          }}
        >
          {isOpen && children}
        </FrameLayers>
      </View>
    </View>
  );
}

const FilterButton = observer(function FilterButton({ store, onPress }: { store: ScreenStore; onPress?: () => void }) {
  return (
    store.isFilterDisplay && (
      <Touchable
        label={store.isFilterApplied ? `${AppStrings.filter}, ${AppStrings.applied}` : AppStrings.filter}
        style={styles.filter}
        onPress={onPress}
      >
        <IconFont name="ic_filter" size={20} color={Colors.white} style={styles.filterGlyph} />
        {store.isFilterApplied && <View style={styles.dot} />}
      </Touchable>
    )
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  // Only as high as its content, so that the error is visible below it.
  contentOverError: { zIndex: 3, flexShrink: 1, width: '100%' },
  error: { position: 'absolute', zIndex: 2, bottom: 0, width: '100%' },
  filter: { marginLeft: 10 },
  filterGlyph: { marginRight: 10 },
  dot: {
    position: 'absolute',
    zIndex: 1,
    left: 18,
    top: 0,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: '#f9ae04',
  },
});
