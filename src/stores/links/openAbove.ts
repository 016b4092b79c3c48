import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { StackParams, StackRoute } from '@/core/navigation/routeParams';
import { isSplashShown } from '@/core/navigation/showWait';

const splashes: string[] = [RouteNames.SplashScreen, RouteNames.SplashScreenV2];
const signIns: string[] = [RouteNames.LoginV2, RouteNames.EnterPasswordScreen];

/** With one of these begins the stack of somebody who isn't signed in. */
const entrances = [...splashes, ...signIns, RouteNames.LanguageSelection, RouteNames.PreloginPage];

const beginsWith = (names: string[]) => names.includes(navigation.openScreens()[0] ?? '');

const isOutsideOfHome = () => beginsWith(entrances);

/** Also somewhere above the sign-in page: at the first job post of a new employer, say. */
export const isSigningIn = () => beginsWith(signIns);

/** For a link that asks for a sign-in. Whoever is at it stays there, with what is typed. */
export const openSignIn = async () => {
  if (!isSigningIn()) await navigation.navigateAndReset(RouteNames.Login);
};

export const isSignInShown = (): boolean => isOutsideOfHome() && !isSplashShown();

/** Opens a screen above the one that is shown, or above the home when nobody who is signed in goes back to that one. */
export function openAbove<Name extends StackRoute>(name: Name, params?: StackParams[Name]): void {
  if (isOutsideOfHome()) navigation.signedInNavigateDLOnAppOpen(name, params);
  else navigation.navigate(name, params);
}
