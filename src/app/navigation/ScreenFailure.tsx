/*
 * Adds a way out to the failure page: the home if there is a user id, else the sign-in.
 */
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { LoginModel } from '@/core/session/LoginModel';
import { AppStrings } from '@/core/strings/AppStrings';
import { Failure, FailureLink, type FailureProps } from './Failure';

/** Leads to a screen that works, in case Retry doesn't help. */
const HomeLink = () =>
  LoginModel.data.userId ? (
    <FailureLink
      text={AppStrings.back_to_dashboard}
      onPress={() => void navigation.navigateAndReset(RouteNames.HomeNew)}
    />
  ) : (
    <FailureLink text="Login" onPress={() => void navigation.navigateAndReset(RouteNames.Login)} />
  );

/**
 * HomeLink is given as a child, which takes precedence over the spread props, so `children` from a
 * caller would not be drawn.
 */
export const ScreenFailure = (props: FailureProps) => (
  <Failure {...props}>
    <HomeLink />
  </Failure>
);
