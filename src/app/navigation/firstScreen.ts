import { LoginModel } from '../session/LoginModel';
import { sessionRestored } from '../startup/sessionRestore';
import { navigation, navigationRef } from './navigation';
import { RouteNames } from './RouteNames';

/** Under this key the phone remembers that its owner has come to hire. */
export const ONBOARDING_COMPLETED = 'onboarding-completed';

/** Where a start leads after the splash. */
export async function navigateToFirstScreen(): Promise<void> {
  if (LoginModel.data.userId) await navigation.navigateAndReset(RouteNames.HomeNew);
  else navigation.replace(RouteNames.LoginV2);
}

/**
 * Leads on from the splash with the given route key, once the stored sign-in is back. A link or a
 * notification that has opened a screen by then goes first.
 */
export async function leaveSplash(routeKey: string): Promise<void> {
  await sessionRestored;
  if (navigationRef.getCurrentRoute()?.key === routeKey) await navigateToFirstScreen();
}
