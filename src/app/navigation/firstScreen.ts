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

/** Follows the campaign link that waits for the end of the splash screen. Returns whether it has opened a screen. */
async function followWaitingLink(): Promise<boolean> {
  const link = AppConstants.SINGULAR_DDL;
  if (!link) return false;
  AppConstants.SINGULAR_DDL = null;
  const splash = currentKey();
  await navigateSingularDLV2(link);
  await linksFollowed();
  return currentKey() !== splash;
}

/** Waits for the link that has started the app, if there is one. A busy phone delivers it late. */
async function openingLinkDelivered(): Promise<void> {
  if (await incomingLinks.haveOpenedApp()) await openingLinkTaken;
}

/** Opens the sign-in or, if nobody on this phone has said yet that they want to hire, the page that asks this. */
async function goToSignIn(): Promise<void> {
  const splash = currentKey();
  const isCompleted = await storage.read(storageKeys.ONBOARDING_COMPLETED);
  if (currentKey() !== splash) return;
  navigation.replace(isCompleted === 'true' ? RouteNames.LoginV2 : RouteNames.PreloginPage);
}

/** Replaces the splash screen by the target of a waiting campaign link, else by the home or the sign-in. */
export async function navigateToFirstScreen(): Promise<void> {
  if (await followWaitingLink()) return;
  await holdLinks(LoginModel.data.userId ? navigation.navigateAndReset(RouteNames.HomeNew) : goToSignIn());
  // A campaign link may have come meanwhile.
  await followWaitingLink();
}

/**
 * Replaces the splash screen that has this key by the first screen, once the stored sign-in is restored. Links and
 * tapped notifications come first: if one of them has opened a screen, that one stays.
 */
export async function leaveSplash(screenKey: string): Promise<void> {
  await sessionRestored;
  await withTimeLimit(openingLinkDelivered()).catch(() => {});
  await linksFollowed();
  if (currentKey() === screenKey) await navigateToFirstScreen();
  // Another screen has opened. The next splash screen, perhaps another employer's, must not follow the waiting link.
  else AppConstants.SINGULAR_DDL = null;
}
