import { navigation, navigationRef } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { StackParams, StackRoute } from '@/core/navigation/routeParams';

const splashes: string[] = [RouteNames.SplashScreen, RouteNames.SplashScreenV2];
/** With one of these begins the stack of somebody who isn't signed in. */
const entrances: string[] = [...splashes, RouteNames.LanguageSelection, RouteNames.PreloginPage, RouteNames.LoginV2];

const isOutsideOfHome = () =>
  navigationRef.isReady() && entrances.includes(navigationRef.getRootState()?.routes[0]?.name ?? '');

export const isSplashShown = (): boolean => splashes.includes(navigation.currentRoute() ?? '');

export const isSignInShown = (): boolean => isOutsideOfHome() && !isSplashShown();

/** Opens a screen above the one that is shown, or above the home when nobody who is signed in goes back to that one. */
export function openAbove<Name extends StackRoute>(name: Name, params?: StackParams[Name]): void {
  if (isOutsideOfHome()) navigation.signedInNavigateDLOnAppOpen(name, params);
  else navigation.navigate(name, params);
}
