import { AppConstants } from '@/core/AppConstants';
import { flagsSettled } from '@/core/flags/FlagSmithSetup';
import { navigationRef } from '@/core/navigation/navigation';
import { storageKeys } from '@/core/session/keys';
import { secureStorage } from '@/platform/secureStorage';
import { linksFollowed } from '@/stores/links/following';
import { navigateToFirstScreen } from '../navigation/firstScreen';
import { AppsNavigation } from './AppsNavigation';

/**
 * Leads on from the splash, whose screen has the given key, to what the phone's opened notification asks for. A link
 * that is on its way goes first.
 */
export async function leaveSplashForNotification(screenKey: string): Promise<void> {
  const isShown = () => navigationRef.getCurrentRoute()?.key === screenKey;
  // It may sign somebody in.
  await linksFollowed();
  const ways = new AppsNavigation();
  const record = await secureStorage.get(storageKeys.LOGIN_DATA).catch(() => null);
  try {
    ways.setLoginData(record);
  } catch {
    // An unreadable record is none.
  }
  // The record has sent for the employer's flags.
  await flagsSettled();
  if (isShown()) await ways.navigateToNextPage();
  // What was asked for may lead nowhere.
  await linksFollowed();
  if (isShown()) await navigateToFirstScreen();
  else AppConstants.SINGULAR_DDL = null;
}
