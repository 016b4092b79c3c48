import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { StackParams, StackRoute } from '@/core/navigation/routeParams';
import { isSplashShown } from '@/core/navigation/showWait';

const splashes: string[] = [RouteNames.SplashScreen, RouteNames.SplashScreenV2];
const signIns: string[] = [RouteNames.LoginV2, RouteNames.EnterPasswordScreen];

/** One of these is the first screen of the stack while nobody is signed in. */
export const entrances = [...splashes, ...signIns, RouteNames.LanguageSelection, RouteNames.PreloginPage];

const beginsWith = (names: string[]) => names.includes(navigation.openScreens()[0] ?? '');

const isOutsideOfHome = () => beginsWith(entrances);

/** Whether the sign-in is open, possibly below other screens such as a new employer's first job post. */
export const isSigningIn = () => beginsWith(signIns);

/** Opens the sign-in. If it is open already, it stays as it is, with everything that was typed. */
export const openSignIn = async () => {
  if (!isSigningIn()) await navigation.navigateAndReset(RouteNames.Login);
};

export const isSignInShown = (): boolean => isOutsideOfHome() && !isSplashShown();

/** Opens a screen above the current one. If that is a splash or sign-in screen, the home takes its place. */
export function openAbove<Name extends StackRoute>(name: Name, params?: StackParams[Name]): void {
  if (isOutsideOfHome()) navigation.signedInNavigateDLOnAppOpen(name, params);
  else navigation.navigate(name, params);
}
