import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { homeParams } from '@/core/navigation/routeParams';
import { LoginModel } from '@/core/session/LoginModel';
import { pause } from '@/core/utility/pause';
import { isCheckoutRoute, navigateToCheckoutOrPaymentStatusFromSingularDLOrNotificationDL } from './checkoutLink';
import { follow } from './following';
import { loginViaUserHash } from './hashSignIn';
import { openAbove, openSignIn } from './openAbove';
import { showWait } from '@/core/navigation/showWait';

const { DEEPLINK_SCREEN_CONSTANTS } = AppConstants;

export type LinkParams = Record<string, unknown>;

/** A screen that links and notifications can open. */
export type LinkRoute = (typeof DEEPLINK_SCREEN_CONSTANTS)[keyof typeof DEEPLINK_SCREEN_CONSTANTS];

export interface Target {
  route: LinkRoute | typeof RouteNames.DatabasePage;
  params?: LinkParams;
}

/** Returns the screen for the activity in a link. The activity has to be in lower case. */
export const routeOf = (activity: string): LinkRoute | undefined =>
  Object.hasOwn(DEEPLINK_SCREEN_CONSTANTS, activity)
    ? DEEPLINK_SCREEN_CONSTANTS[activity as keyof typeof DEEPLINK_SCREEN_CONSTANTS]
    : undefined;

/** Delay (ms) before a link to the company profile opens the sign-in. */
const PROFILE_SIGN_IN_DELAY = 200;

/**
 * Opens the target of a link or a notification. If nobody is signed in, this first signs in with the hash, behind a
 * splash screen, or opens the sign-in if there is no hash. `delay` (ms) applies to screens that open above the current
 * one.
 */
export const leadTo = ({ route, params }: Target, hash: string | null | undefined, delay = 0): Promise<void> =>
  follow(async (isLatest) => {
    if (!LoginModel.data.userId) {
      if (!hash) {
        if (route === RouteNames.CompanyProfile) await pause(PROFILE_SIGN_IN_DELAY);
        return isLatest() ? openSignIn() : undefined;
      }
      navigation.signedOutNavigateToSplashScreenForLoading();
      return loginViaUserHash(hash, route, params);
    }
    if (route === RouteNames.HomeNew) return navigation.navigateAndReset(route, homeParams(params));
    if (isCheckoutRoute(route)) {
      return navigateToCheckoutOrPaymentStatusFromSingularDLOrNotificationDL(route, params ?? {});
    }
    if (delay) await showWait(pause(delay));
    if (isLatest() && LoginModel.data.userId) openAbove(route, params);
  });
