import { type ReactElement, type ReactNode } from 'react';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { LoginModel } from '@/core/session/LoginModel';
import { AppStrings } from '@/core/strings/AppStrings';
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

/** The layout of every screen: one that fails while it is drawn says so and leaves the others alone. */
export const withScreenBoundary = ({ children }: { children: ReactNode }): ReactElement => (
  <ErrorBoundary drawFailure={(retry) => <ScreenFailure words={AppStrings.something_went_wrong} onRetry={retry} />}>
    {children}
  </ErrorBoundary>
);
