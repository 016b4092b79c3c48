import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { LoginModel } from '@/core/session/LoginModel';
import { getParameterByName, getParamsFromURL } from '@/core/utility/linkParameters';
import { follow } from './following';
import { isSigningIn, openAbove } from './openAbove';

/** Screens by the paths of the app's own address scheme. */
const screens = new Map([
  ['open', RouteNames.SplashScreenV2],
  ['pricing', RouteNames.PackageList],
  ['payment-status', RouteNames.PaymentStatusScreen],
]);

/**
 * Follows an address such as zentrovia-recruiter://pricing. Its query becomes the parameters of the screen.
 * Who is signed out has nothing to see on these screens and goes on with the sign-in.
 */
export async function openSchemeLink(link: string): Promise<void> {
  const screen = screens.get(/^[^:]+:\/*([^/?#]*)/.exec(link)?.[1] ?? '');
  const names = Object.keys(getParamsFromURL(link));
  // Only a query can ask more of the screen that is open already: the status of another payment.
  if (!screen || (screen === navigation.currentRoute() && !names.length)) return;
  await follow(() => {
    if (screen === RouteNames.SplashScreenV2) return isSigningIn() ? undefined : navigation.navigateAndReset(screen);
    if (!LoginModel.data.userId) return;
    if (screen === RouteNames.PackageList) AppConstants.PAYMENT_SOURCE = '';
    const params = Object.fromEntries(names.map((name) => [name, getParameterByName(name, link)]));
    // The web checkout is over: nobody goes back to it.
    if (navigation.currentRoute() === RouteNames.MwebCheckoutPage) navigation.replace(screen, params);
    else openAbove(screen, params);
  });
}
