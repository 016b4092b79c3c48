import { useIsFocused } from '@react-navigation/native';
import { type ReactElement, type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useVisitOf, VisitProvider } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { coveredScreen } from '@/platform/coveredScreen';
import { focusNewScreen } from '@/platform/focus';
import { inertRef } from '@/platform/inertRef';
import { useIsInFront } from '@/ui/useIsInFront';
import { ErrorBoundary } from '@/ui/widgets/ErrorBoundary';
import { AskedQuestion } from './AskedQuestion';
import { ScreenFailure } from './ScreenFailure';

interface ScreenProps {
  route: { key: string; params?: object };
  children: ReactNode;
}

function Screen({ route, children }: ScreenProps) {
  const isInFront = useIsInFront();
  const isCovered = !useIsFocused();
  const visit = useVisitOf(route);
  useEffect(() => {
    if (isInFront) focusNewScreen();
  }, [isInFront]);
  return (
    <View ref={inertRef(!isInFront)} style={[styles.screen, isCovered && coveredScreen]}>
      <ErrorBoundary drawFailure={(retry) => <ScreenFailure words={AppStrings.something_went_wrong} onRetry={retry} />}>
        <VisitProvider value={visit}>{children}</VisitProvider>
      </ErrorBoundary>
      <AskedQuestion screenKey={route.key} />
    </View>
  );
}

/**
 * The layout of every screen. An error while a screen is drawn leaves the others working, a screen that isn't in front
 * can't have the keyboard focus, and stores with `isOfVisit` belong to their screen.
 */
export const withScreenBoundary = ({ route, children }: ScreenProps): ReactElement => (
  <Screen route={route}>{children}</Screen>
);

const styles = StyleSheet.create({ screen: { flex: 1 } });
