import { AppConstants } from '@/core/AppConstants';
import { navigation, navigationRef } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import { sessionRestored } from '@/core/session/sessionRestore';
import { incomingLinks } from '@/platform/incomingLinks';
import { storage } from '@/platform/storage';
import { withTimeLimit } from '@/platform/withTimeLimit';
import { navigateSingularDLV2 } from '@/stores/links/attributionLinks';
import { holdLinks, linksFollowed, openingLinkTaken } from '@/stores/links/following';

const currentKey = () => navigationRef.getCurrentRoute()?.key;

/** Follows the campaign's link that waits for the end of the splash. Tells whether it has opened a screen. */
async function followWaitingLink(): Promise<boolean> {
  const link = AppConstants.SINGULAR_DDL;
  if (!link) return false;
  AppConstants.SINGULAR_DDL = null;
  const splash = currentKey();
  await navigateSingularDLV2(link);
  await linksFollowed();
  return currentKey() !== splash;
}

/** A busy phone hears of links late. Where none has started the app, there is nothing to wait for. */
async function openingLinkHandedOver(): Promise<void> {
  if (await incomingLinks.haveOpenedApp()) await openingLinkTaken;
}

/** To the sign-in, by way of the page that asks job seekers and employers apart until somebody has come to hire. */
async function goToSignIn(): Promise<void> {
  const splash = currentKey();
  const isCompleted = await storage.read(storageKeys.ONBOARDING_COMPLETED);
  if (currentKey() !== splash) return;
  navigation.replace(isCompleted === 'true' ? RouteNames.LoginV2 : RouteNames.PreloginPage);
}

/** Where a start leads after the splash. */
export async function navigateToFirstScreen(): Promise<void> {
  if (await followWaitingLink()) return;
  await holdLinks(LoginModel.data.userId ? navigation.navigateAndReset(RouteNames.HomeNew) : goToSignIn());
  // It may have come meanwhile.
  await followWaitingLink();
}

/**
 * Leads on from the splash, whose screen has the given key, once the stored sign-in is back. Links and
 * notifications go first: it stays as long as one is on its way, and leads on only when none has opened a screen.
 */
export async function leaveSplash(screenKey: string): Promise<void> {
  await sessionRestored;
  await withTimeLimit(openingLinkHandedOver()).catch(() => {});
  await linksFollowed();
  if (currentKey() === screenKey) await navigateToFirstScreen();
  // Another link was faster. A later start, maybe of another employer, must not find this one.
  else AppConstants.SINGULAR_DDL = null;
}
