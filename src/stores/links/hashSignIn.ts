import { callAPIs } from '@/api/callAPIs';
import { callGetUserConfigAPI } from '@/api/employerConfiguration';
import { legacySignInUser } from '@/api/endpoints/account';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import type { StackRoute } from '@/core/navigation/routeParams';
import { askEmployer } from '@/core/question';
import { forgetAccountData } from '@/core/session/accountData';
import type { LoginData } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { forgetStoredAccount } from '@/core/session/StorageKeys';
import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { captureException } from '@/platform/crashReports';
import { EventTransfer } from '@/platform/eventTransfer';
import { checkAccountStatus } from '@/stores/restrictedAccess/checkAccountStatus';
import { productText } from '@/ui/language/languageAndContent';
import { isCheckoutRoute, navigateToCheckoutOrPaymentStatusFromSingularDLOrNotificationDL } from './checkoutLink';
import { follow, holdLinks, linksFollowed } from './following';
import { navigateDeeplinks } from './navigateDeeplinks';
import { isSignInShown } from './openAbove';
import { showWait } from '@/core/navigation/showWait';

const logOutcome = (status: 'successful' | 'failed') =>
  AppAnalytics.logEvent(FeatureAnalyticsEvents.hash_login_via_deeplink, { status });

const toastFailed = () => showToast(productText('Something went wrong'));

/** Removes the stored data and closes the screens of the former employer, before another one is signed in. */
async function leaveFormerAccount(): Promise<void> {
  forgetStoredAccount();
  EventTransfer.clearDataBase();
  EventTransfer.clearAllNotifs();
  await navigation.navigateAndReset(RouteNames.SplashScreenV2, { reload: true });
  forgetAccountData();
}

async function takeRecord(record: LoginData): Promise<void> {
  await LoginModel.setData(record);
  await LoginModel.saveToken();
  logOutcome('successful');
  await callGetUserConfigAPI();
}

/** Signs in with the hash of a link. Returns whether the employer of that link is signed in now. */
async function signIn(hash: string): Promise<boolean> {
  const former = LoginModel.data.userId;
  const answer = await showWait(callAPIs(legacySignInUser({ login_type: 'hash', hash })));
  // A sign-in or logout during the request is newer than the link, so it counts.
  if (LoginModel.data.userId !== former) return false;
  if (answer.status !== STATUS.SUCCESS || !answer.data.userId) {
    logOutcome('failed');
    toastFailed();
    return false;
  }
  if (former && former !== answer.data.userId) {
    if (!(await askEmployer(AppStrings.link_of_another_account)) || LoginModel.data.userId !== former) return false;
    await leaveFormerAccount();
  }
  if (!former) forgetStoredAccount();
  await showWait(takeRecord(answer.data));
  // If the configuration was refused, the employer has been signed out again.
  if (!LoginModel.data.userId) {
    toastFailed();
    return false;
  }
  AppConstants.DONT_SHOW_TOOL_TIP = true;
  void checkAccountStatus();
  return true;
}

async function openTarget(target: StackRoute | undefined, params: Record<string, unknown>): Promise<void> {
  if (!target && AppConstants.DEEPLINK_SCREEN) return navigateDeeplinks();
  if (!target || target === RouteNames.HomeNew) return navigation.navigateAndReset(RouteNames.HomeNew);
  if (isCheckoutRoute(target)) {
    return navigateToCheckoutOrPaymentStatusFromSingularDLOrNotificationDL(target, params);
  }
  navigation.signedInNavigateDLOnAppOpen(target, params);
}

/**
 * Signs in with the hash of a link and opens the target. Without a target, opens the screen of the last dynamic link.
 */
export async function loginViaUserHash(
  hash: string,
  target?: StackRoute,
  params: Record<string, unknown> = {},
): Promise<void> {
  await follow(async (isLatest) => {
    const signedIn = signIn(hash).catch((error: unknown) => {
      logOutcome('failed');
      captureException(error);
      return false;
    });
    if ((await holdLinks(signedIn)) && isLatest()) await openTarget(target, params);
  });
  // If no link has opened a screen, the home replaces the sign-in screen.
  await linksFollowed();
  if (LoginModel.data.userId && isSignInShown()) await navigation.navigateAndReset(RouteNames.HomeNew);
}
