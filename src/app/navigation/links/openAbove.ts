import { navigation } from '../navigation';
import { RouteNames } from '../RouteNames';
import type { StackParams, StackRoute } from '../routeParams';

const { SplashScreen, SplashScreenV2, PreloginPage, LoginV2 } = RouteNames;

const isShown = (...screens: string[]) => screens.includes(navigation.currentRoute() ?? '');

export const isSignInShown = (): boolean => isShown(PreloginPage, LoginV2);

/** Opens a screen above the one that is shown, or above the home when nobody who is signed in goes back to that one. */
export function openAbove<Name extends StackRoute>(name: Name, params?: StackParams[Name]): void {
  if (isSignInShown() || isShown(SplashScreen, SplashScreenV2)) navigation.signedInNavigateDLOnAppOpen(name, params);
  else navigation.navigate(name, params);
}
