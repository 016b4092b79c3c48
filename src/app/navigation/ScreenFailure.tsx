import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { LoginModel } from '@/core/session/LoginModel';
import { AppStrings } from '@/core/strings/AppStrings';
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
