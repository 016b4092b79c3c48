import { navigation, navigationRef } from '@/core/navigation/navigation';
import { type RouteName, RouteNames } from '@/core/navigation/RouteNames';
import type { StackParams } from '@/core/navigation/routeParams';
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

/** Finds the web checkout from which this link comes: the one in front, or the only one below other screens. */
function webCheckoutOf(screen: RouteName, params: object) {
  if (screen !== RouteNames.PaymentStatusScreen || !navigationRef.isReady()) return undefined;
  const { routes = [] } = navigationRef.getRootState() ?? {};
  const checkouts = routes.filter(({ name }) => name === RouteNames.MwebCheckoutPage);
  const checkout = checkouts.at(-1);
  const isIt = checkout === routes.at(-1) || ('pgDataEncrypted' in params && checkouts.length === 1);
  return checkout && isIt
    ? { key: checkout.key, params: checkout.params as NonNullable<StackParams['MwebCheckoutPage']> }
    : undefined;
}

/**
 * Follows a link such as zentrovia-recruiter://pricing. Its query becomes the parameters of the screen. If nobody is
 * signed in, only "open" has an effect.
 */
export async function openSchemeLink(link: string): Promise<void> {
  const screen = screens.get(/^[^:]+:\/*([^/?#]*)/.exec(link)?.[1] ?? '');
  const names = Object.keys(getParamsFromURL(link));
  // If the screen is open already, a link changes something only with a query, such as another order.
  if (!screen || (screen === navigation.currentRoute() && !names.length)) return;
  await follow(() => {
    // "open" only brings the app to the front. It doesn't interrupt a sign-in or close other screens.
    if (screen === RouteNames.SplashScreenV2)
      return isSigningIn() || navigation.canGoBack() ? undefined : navigation.navigateAndReset(screen);
    if (!LoginModel.data.userId) return;
    const params = Object.fromEntries(names.map((name) => [name, getParameterByName(name, link)]));
    const checkout = webCheckoutOf(screen, params);
    if (!checkout) return openAbove(screen, params);
    // The checkout is finished, so the payment status replaces it and takes over its plan.
    const { mwebCheckoutUrl, ...purchase } = checkout.params;
    navigation.replace(screen, { ...purchase, ...params }, checkout.key);
  });
}
