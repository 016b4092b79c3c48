import { AppConstants } from '@/core/AppConstants';
import { flagsSettled } from '@/core/flags/FlagSmithSetup';
import { navigationRef } from '@/core/navigation/navigation';
import { storageKeys } from '@/core/session/keys';
import { secureStorage } from '@/platform/secureStorage';
import { linksFollowed } from '@/stores/links/following';
import { navigateToFirstScreen } from '../navigation/firstScreen';
import { AppsNavigation } from './AppsNavigation';

/**
 * Replaces the splash screen that has this key by the target of the tapped notification. If a link is being followed,
 * its target comes first.
 */
export async function leaveSplashForNotification(screenKey: string): Promise<void> {
  const isShown = () => navigationRef.getCurrentRoute()?.key === screenKey;
  // Links come first, since they may sign somebody in.
  await linksFollowed();
  const appsNavigation = new AppsNavigation();
  const record = await secureStorage.get(storageKeys.LOGIN_DATA).catch(() => null);
  try {
    appsNavigation.setLoginData(record);
  } catch {
    // An unreadable record counts as none: nobody is signed in.
  }
  // If the employer's feature flags were missing, `setLoginData` has begun to load them.
  await flagsSettled();
  if (isShown()) await appsNavigation.navigateToNextPage();
  // The notification's target may be a link, which doesn't always open a screen.
  await linksFollowed();
  if (isShown()) await navigateToFirstScreen();
  else AppConstants.SINGULAR_DDL = null;
}
