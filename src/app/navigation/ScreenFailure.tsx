import { type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { LoginModel } from '@/core/session/LoginModel';
import { AppStrings } from '@/core/strings/AppStrings';
import { outOfReach } from '@/platform/outOfReach';
import { useIsInFront } from '@/ui/useIsInFront';
import { ErrorBoundary } from '@/ui/widgets/ErrorBoundary';
import { Failure, type FailureProps, WayOn } from './Failure';

/** For when a second try fails, too. */
const WayOut = () =>
  LoginModel.data.userId ? (
    <WayOn text={AppStrings.back_to_dashboard} onPress={() => void navigation.navigateAndReset(RouteNames.HomeNew)} />
  ) : (
    <WayOn text="Login" onPress={() => void navigation.navigateAndReset(RouteNames.Login)} />
  );

export const ScreenFailure = (props: FailureProps) => (
  <Failure {...props}>
    <WayOut />
  </Failure>
);

function Screen({ children }: { children: ReactNode }) {
  const isInFront = useIsInFront();
  return (
    <View ref={outOfReach(!isInFront)} style={styles.screen}>
      <ErrorBoundary drawFailure={(retry) => <ScreenFailure words={AppStrings.something_went_wrong} onRetry={retry} />}>
        {children}
      </ErrorBoundary>
    </View>
  );
}

/**
 * The layout of every screen: one that fails while it is drawn says so and leaves the others alone, and one that isn't
 * in front takes no focus.
 */
export const withScreenBoundary = ({ children }: { children: ReactNode }): ReactElement => <Screen>{children}</Screen>;

const styles = StyleSheet.create({ screen: { flex: 1 } });
